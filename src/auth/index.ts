/*
 * Gives other areas the phone-code call directly and the components through dynamic imports, so
 * that importing from here does not load the component files at once.
 */
import { lazy } from '@/core/lazy'

/** What other areas use of signing in and up. */
export { type PhoneInfo, sendPhoneCode } from './auth.api'
export const EnterFrame = lazy(() => import('./frame/EnterFrame.vue'))
export const TwoFactorDialog = lazy(() => import('./login/TwoFactorDialog.vue'))
export const DigitBoxes = lazy(() => import('./phone/DigitBoxes.vue'))
export const PhoneInput = lazy(() => import('./phone/PhoneInput.vue'))
export const PhoneVerifyCode = lazy(() => import('./phone/PhoneVerifyCode.vue'))
