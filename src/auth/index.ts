/** What other areas use of signing in and up. */
export type { PhoneInfo } from './auth.api'
export { default as EnterFrame } from './frame/EnterFrame.vue'
export { default as TwoFactorDialog } from './login/TwoFactorDialog.vue'
export { default as PhoneInput } from './phone/PhoneInput.vue'
export { default as PhoneVerifyCode } from './phone/PhoneVerifyCode.vue'
