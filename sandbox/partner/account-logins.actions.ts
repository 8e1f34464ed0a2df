/*
 * Handles a partner user's own login: e-mail, password and two-factor authentication. Password
 * actions come in two sets, one for the main right and one for sub-accounts, which share the same
 * helpers. Two-factor authentication is turned on in two calls: the first offers a secret, the
 * second proves with a code that it was taken over. Until then the secret waits in offered, and
 * the user record is unchanged.
 */
import { renderSVG } from 'uqr'
import type { getTfaSecret, getTfaStatus } from '@/partner/account/login/login.api'
import {
  actions,
  checkRight,
  checkTfaCode,
  newSecret,
  partner,
  records,
  refuse,
  type PartnerCall,
} from '~sandbox/core'
import { checkedPassword, checkLoginFree, mailConfirmation } from '~sandbox/world/catalogue/account-logins'

/** Secrets that were shown and wait for their first code, by username. */
const offered = records('offeredSecrets', () => new Map<string, string>())

function checkCurrent({ me, input }: PartnerCall, field: string) {
  if (input.text(field) !== me.password) refuse(1, 'This is not your current password')
}

function changePassword(call: PartnerCall, field: string, repetition: string) {
  // The old password is checked first, so a wrong one refuses before the new one is looked at.
  checkCurrent(call, 'oldpw')
  call.me.password = checkedPassword(call.input.text(field), call.input.text(repetition))
}

const checkSubUser = ({ me }: PartnerCall) => void (me.sub ?? refuse(1003, 'This is for sub-accounts'))

export default actions({
  'user/update_email': partner(({ world, me, input }) => {
    const email = input.text('email')
    if (email !== input.text('confirm_email')) refuse(1, 'The two addresses differ')
    // The username is passed as an empty text, since only the address changes here.
    checkLoginFree(world, '', email)
    mailConfirmation(world, me, email)
  }),

  'user/check_current_login_pwd': partner((call) => {
    checkRight(call, 'main')
    checkCurrent(call, 'pwd')
  }),
  'user/save_account_password': partner((call) => {
    checkRight(call, 'main')
    changePassword(call, 'newpw', 'renewpw')
  }),
  'sub_account/validate_password': partner((call) => {
    checkSubUser(call)
    checkCurrent(call, 'password')
  }),
  'sub_account/edit_from_sub_account': partner((call) => {
    checkSubUser(call)
    changePassword(call, 'password', 'password_confirmation')
  }),

  'user/tfa_status': partner<typeof getTfaStatus>(({ me }) => ({ tfa_enabled: me.tfa ? 1 : 0 })),

  'user/get_tfa_secret': partner<typeof getTfaSecret>(({ world, me }) => {
    if (me.tfa) refuse(1, 'Two-factor authentication is on already')
    const secret = newSecret()
    // Asking again replaces the waiting secret, so codes must come from the picture shown last.
    world.get(offered).set(me.uname, secret)
    const picture = renderSVG(
      `otpauth://totp/Quillanderix:${encodeURIComponent(me.uname)}?secret=${secret}`,
      { border: 4 },
    )
    return { secret, qr_data_uri: `data:image/svg+xml;base64,${btoa(picture)}` }
  }),

  'user/bind_tfa': partner(({ world, me, input }) => {
    const tfa = { secret: world.get(offered).get(me.uname) ?? refuse(1, 'Ask for a secret first') }
    // Checked before the secret is dropped, so after a refused code the user can try again with
    // the same one.
    checkTfaCode(tfa, input.text('code'))
    world.get(offered).delete(me.uname)
    me.tfa = tfa
  }),

  'user/disable_tfa': partner(({ me, input }) => {
    checkTfaCode(me.tfa ?? refuse(1, 'Two-factor authentication is off'), input.text('code'))
    // The other actions test whether tfa is there, so removing the field is what turns it off.
    delete me.tfa
  }),
})
