/*
 * Sends codes to phones and checks the codes that come back from a phone or a mail. `verify_type`
 * or `type` says what a right code is for: going on with a brand's sign-up, binding a phone, or
 * choosing a new password. The handlers mostly pick the helper for that purpose, and a refusal
 * inside it ends the request.
 */
import type { listAreaCodes, SignInResult } from '@/auth/auth.api'
import type { checkMailCode, checkPhoneCode } from '@/auth/reset/reset.api'
import { actions, brandUsers, open, refuse, type Call } from '~sandbox/core'
import { bindPhone } from '~sandbox/world/account/phone'
import { areaCodes } from '~sandbox/world/auth/area-codes'
import { byPhone, checkCode, newCode, numberOf } from '~sandbox/world/auth/codes'
import { checkCaptcha } from './captcha.actions'
import { allowByPhone, allowNewPassword } from './newPasswords'
import { checkNewPhone, finishSignUp } from './signup-brand'

/** Only who passed the captcha before may ask again without one. */
function sendResetCode(call: Call) {
  const { world, input } = call
  const user = byPhone(world, input.text('phone'))
  // A repeat needs three things: no `sid_client` in the request, a user with this phone, and a
  // letter that already went to the number. For an unknown phone the captcha is therefore checked
  // before USER_NOT_FOUND is given.
  const isAgain = !input.has('sid_client') && user && world.letters.some(({ to }) => to === numberOf(user))
  if (!isAgain) checkCaptcha(call)
  return user ? numberOf(user) : refuse(1004, 'USER_NOT_FOUND')
}

export default actions({
  'common/mobile_area_code': open<typeof listAreaCodes>(() => areaCodes),

  'user/send_phone_code': open((call) => {
    const { world, input } = call
    const isReset = input.text('verify_type') === 'reset_pwd'
    // For a reset the number is put together from the stored user, otherwise from the area code
    // and phone of the request.
    const to = isReset
      ? sendResetCode(call)
      : numberOf({ area_code: input.text('area_code'), phone: input.text('phone') })
    const code = newCode(world, 4)
    world.text(to, { body: `${code} is your Quillanderix code. It is good for ten minutes.`, code })
  }),

  'user/verify_phone': open<typeof checkPhoneCode | null>((call) => {
    const { world, input } = call
    // Sign-up leaves before the lookup below, which would refuse a number that no account has yet.
    if (input.text('verify_type') === 'reg') return checkNewPhone(call)
    if (input.text('verify_type').startsWith('bind_')) return bindPhone.run(call) as null
    const user = byPhone(world, input.text('phone')) ?? refuse(1004, 'USER_NOT_FOUND')
    checkCode(world, numberOf(user), input.text('code'))
    // The right to a new password is noted under the user, so the page gets null and later sends
    // the phone again. A reset by mail gets a `track` instead.
    if (input.text('verify_type') === 'reset_pwd') allowByPhone(world, user)
    return null
  }),

  'user/verifyEmailCode': open<typeof checkMailCode | SignInResult | null>((call) => {
    const { world, input } = call
    if (input.text('type') === 'register') return finishSignUp(call)
    const user =
      world.get(brandUsers).find(({ email }) => email === input.text('email')) ??
      refuse(1004, 'USER_NOT_FOUND')
    checkCode(world, user.email, input.text('code'))
    return input.text('type') === 'reset_password' ? allowNewPassword(world, user) : null
  }),
})
