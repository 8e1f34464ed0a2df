/*
 * Looks after the ways a brand user signs in: the WeChat binding, the e-mail address and the
 * password. Bindings live as a uname on the entries of wechatTokens, and a new address takes
 * effect through a mailed ticket.
 */
import type { fetchWechatBinding } from '@/brand/account/login/login.api'
import { actions, brand, brandUsers, checkScope, refuse, type BrandCall } from '~sandbox/core'
import { soundPassword } from '~sandbox/world/account/users'
import { newTicket } from '~sandbox/world/auth/tickets'
import { wechatTokens } from '~sandbox/world/auth/wechat.records'

/**
 * Returns the stored entries themselves, so deleting uname from one unbinds it while its token
 * stays in the map.
 */
const bindings = ({ world, me }: BrandCall) =>
  [...world.get(wechatTokens).values()].filter(({ uname }) => uname === me.uname)

function checkPassword(call: BrandCall, field: string) {
  checkScope(call, 'view_login_info')
  if (call.input.text(field) !== call.me.password) refuse(1, 'This password is wrong')
}

export default actions({
  'user/wechat_binding_info': brand<typeof fetchWechatBinding>((call) => ({
    wx_open_id: bindings(call).length ? `oWx-${call.me.uid}` : '',
  })),
  'user/del_wechat_binding': brand((call) => bindings(call).forEach((binding) => delete binding.uname)),

  'user/updateEmail': brand((call) => {
    checkScope(call, 'view_login_info')
    const { world, me, input } = call
    const email = input.text('email')
    // Tests only the rough shape: no white space, an @, and a dot after it with text on both
    // sides.
    if (!/^\S+@\S+\.\S+$/.test(email)) refuse(1, 'This is not an e-mail address')
    if (world.get(brandUsers).some((user) => user.email === email))
      refuse(1, 'This e-mail address has an account')
    // The mail goes to the new address, and the user's record is left as it is here.
    world.mail(email, {
      subject: 'Confirm your new address',
      body: `Open this link to make it the address of ${me.uname}.`,
      link: `/brand/change_email?mod=user&op=confirm_email&hash=${newTicket(world, me.uname, email)}`,
    })
  }),

  'user/checkOldPassword': brand((call) => checkPassword(call, 'password')),
  'user/updatePassword': brand((call) => {
    // Must come first: a refusal here leaves the old password standing.
    checkPassword(call, 'old_password')
    call.me.password = soundPassword(call.input.text('new_password'))
  }),
})
