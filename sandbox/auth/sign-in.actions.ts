/*
 * Signs in both sides through one action, where `type` 1 means a brand and anything else a
 * partner. A brand's user gives a phone with a code, or a name with a password; a partner gives
 * name and password and must then pass checkTfa. If the request brings an identity from a
 * provider, it is tied to the account on the way.
 */
import type { signIn } from '@/auth/auth.api'
import { actions, brandUsers, checkTfa, open, partnerUsers, refuse, type Call } from '~sandbox/core'
import { brandAccount } from '~sandbox/world/account/account'
import { checkCode } from '~sandbox/world/auth/codes'
import { connectIdentity } from './identities'
import { newRegistration } from './signup-brand'

function brandBy({ world, input }: Call) {
  const users = world.get(brandUsers)
  const phone = input.text('phone')
  if (phone) {
    const area = input.text('area_code')
    checkCode(world, `+${area} ${phone}`, input.text('code'))
    // The area code has to match too, since the same number can exist in two countries.
    return users.find((user) => user.phone === phone && user.area_code === area)
  }
  const name = input.text('uname')
  // The name may be the username or the e-mail address.
  return users.find(
    ({ uname, email, password }) => [uname, email].includes(name) && password === input.text('password'),
  )
}

function signInBrand(call: Call) {
  const { world } = call
  const user = brandBy(call) ?? refuse(1001, 'Username or password is wrong')
  // Credentials were right, but the address isn't confirmed. The new registration token lets the
  // page go on with the sign-up where it stopped.
  if (user.unfinished) refuse(1009, 'Please finish signing up', { token: newRegistration(world, user.uname) })
  const token = world.signIn({ mode: 'brand', user: user.uname })
  connectIdentity(call, 'brand', user.uname)
  return { auth_token: token, userInfo: brandAccount(world, user, user.brands[0]!) }
}

function signInPartner(call: Call) {
  const { world, input } = call
  const user = world.get(partnerUsers).find(({ uname }) => uname === input.text('uname'))
  if (!user || user.password !== input.text('password')) refuse(1001, 'Username or password is wrong')
  // Runs before the identity is tied and the session made, so a failed check leaves neither
  // behind.
  checkTfa({ me: user, input })
  connectIdentity(call, 'partner', user.uname)
  return { token: world.signIn({ mode: 'partner', user: user.uname }) }
}

export default actions({
  'user/login': open<typeof signIn>((call) =>
    call.input.text('type') === '1' ? signInBrand(call) : signInPartner(call),
  ),
})
