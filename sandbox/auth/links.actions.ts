/*
 * Serves links that carry a ticket: one signs a brand's user in, the other puts a new e-mail
 * address in place. useTicket turns the token into a username, and for the second link an address
 * as well; the records are then searched for that name. A ticket that leads to nobody gets the
 * same answer as one that has run out.
 */
import type { signInFromKestrom } from '@/auth/landing/landing.api'
import { actions, brandUsers, open, partners, partnerUsers, refuse, type World } from '~sandbox/core'
import { brandAccount } from '~sandbox/world/account/account'
import { useTicket } from '~sandbox/world/auth/tickets'

/** The record that holds somebody's address: a brand's user, a partner's sub-user, or the partner. */
function addressHolder(world: World, name?: string) {
  const login = world.get(partnerUsers).find(({ uname }) => uname === name)
  if (!login) return world.get(brandUsers).find(({ uname }) => uname === name)
  // A login with `sub` has its address there. For one without, the address is on the partner with
  // the same uid.
  return login.sub ?? world.get(partners).find(({ uid }) => uid === login.uid)
}

export default actions({
  'user/kestrom_login': open<typeof signInFromKestrom>(({ world, input }) => {
    const name = useTicket(world, input.text('token'))?.user
    const user = world.get(brandUsers).find(({ uname }) => uname === name)
    if (!user) refuse(1011, 'This link has run out')
    const auth_token = world.signIn({ mode: 'brand', user: user.uname })
    return { auth_token, userInfo: brandAccount(world, user, user.brands[0]!) }
  }),

  'index.php?mod=user&op=confirm_email': open(({ world, input }) => {
    const ticket = useTicket(world, input.text('hash'))
    const user = addressHolder(world, ticket?.user)
    if (!user || !ticket?.email)
      return Response.json({ info: 'This link has run out. Your address is as it was.' })
    user.email = ticket.email
    // Not every kind of holder has this field, so it is set just where it exists.
    if ('email_check' in user) user.email_check = 1
    return Response.json({ info: `Your e-mail address is now ${ticket.email}.` })
  }),
})
