/*
 * Lets somebody who forgot a password choose a new one. A brand's user gets a code by mail or
 * proves a phone number; a partner gets a link that already holds the `track`. These ways end in
 * `user/reset_password`, which finds the user by track or by verified phone and stores the
 * password.
 */
import type { resetPassword } from '@/auth/reset/reset.api'
import { actions, brandUsers, open, partners, partnerUsers, refuse, type World } from '~sandbox/core'
import { byPhone, mailCode } from '~sandbox/world/auth/codes'
import { checkCaptcha } from './captcha.actions'
import { allowed, allowNewPassword, takeVerified } from './newPasswords'

/**
 * No `track` is made yet: `user/verifyEmailCode` gives one when the mailed code is right.
 */
function mailBrand(world: World, email: string) {
  if (!world.get(brandUsers).some((user) => user.email === email)) refuse(1004, 'USER_NOT_FOUND')
  mailCode(world, email, 'Your code for a new password')
}

function mailPartner(world: World, email: string) {
  const partner = world.get(partners).find((one) => one.email === email)
  // Looks for the partner's main login, the one without `sub`.
  const user = world.get(partnerUsers).find(({ uid, sub }) => uid === partner?.uid && !sub)
  if (!user) refuse(1004, 'Nobody has this e-mail address')
  const { track } = allowNewPassword(world, user)
  world.mail(email, {
    subject: 'Choose a new password',
    body: 'Somebody asked for a new password for your account. Was it you? Then open this link.',
    link: `/partner/reset/update?track=${track}`,
  })
}

export default actions({
  'user/send_rest_password_mail': open((call) => {
    const { world, input, mode } = call
    const email = input.text('email')
    // The `resend` flag counts only if a letter already went to this address; otherwise the
    // captcha is checked as for a first request.
    const isAgain = input.flag('resend') && world.letters.some(({ to }) => to === email)
    if (!isAgain) checkCaptcha(call)
    if (mode === 'partner') mailPartner(world, email)
    else mailBrand(world, email)
  }),

  'user/reset_password': open<typeof resetPassword>(({ world, input }) => {
    const users = world.get(allowed)
    const track = input.text('track')
    const password = input.text('password')
    // Compared before the right is used up, so a mistyped repeat costs neither the link nor the
    // verified phone.
    if (!password || password !== input.text('repassword')) refuse(1007, 'The two passwords differ')
    const user = input.has('phone')
      ? takeVerified(world, byPhone(world, input.text('phone')))
      : (users[track] ?? refuse(1006, 'This link has run out. Ask for a new one.'))
    delete users[track]
    user.password = password
    // Tells the page the kind of account: 1 for a user with `brands`, 0 for a partner's.
    return 'brands' in user ? 1 : 0
  }),
})
