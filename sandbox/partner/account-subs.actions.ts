/*
 * Lets the main user of a partner account list, create, change and delete its sub-accounts. They
 * are ordinary partnerUsers records with the same uid and a sub part. Creating and editing share
 * fill, which makes its checks first and then changes the record. Changes and deletion also end
 * the sub-user's open sessions.
 */
import type { PartnerRight } from '@/core/session/partnerRights'
import type { listSubAccounts } from '@/partner/account/subAccounts/subAccounts.api'
import {
  actions,
  checkRight,
  checkTfa,
  partner,
  partnerUsers,
  refuse,
  type PartnerCall,
  type PartnerUser,
} from '~sandbox/core'
import { checkedPassword, checkLoginFree, mailConfirmation } from '~sandbox/world/catalogue/account-logins'

type SubUser = PartnerUser & Required<Pick<PartnerUser, 'sub'>>

function subUsers(call: PartnerCall) {
  // Since askedUser searches this list, editing and deleting need the main right too, and reach no
  // user of another partner.
  checkRight(call, 'main')
  return call.world
    .get(partnerUsers)
    .filter((user): user is SubUser => user.uid === call.partner.uid && Boolean(user.sub))
}

const askedUser = (call: PartnerCall) =>
  subUsers(call).find(({ sub }) => sub.id === call.input.number('id')) ??
  refuse(1, 'This sub-account does not exist')

function endSessions({ world }: PartnerCall, { uname }: PartnerUser) {
  // Sessions refer to a user by name, and the mode is compared as well, because another mode may
  // have a user of the same name.
  for (const [token, { mode, user }] of world.sessions)
    if (mode === 'partner' && user === uname) world.sessions.delete(token)
}

function fill(call: PartnerCall, user: SubUser) {
  const { world, input } = call
  checkTfa(call)
  const [uname, email] = [input.text('username'), input.text('email')]
  if (!uname || !email) refuse(1, 'A username and an e-mail address are needed')
  checkLoginFree(world, uname, email, user)
  const password = checkedPassword(input.text('password'), input.text('password_confirmation'))
  // Must come before the new name is assigned, as the sessions are still stored under the old one.
  endSessions(call, user)
  Object.assign(user, { uname, password })
  user.sub.permissions = input.list('permissions') as PartnerRight[]
  // An unchanged address keeps its email_check. A new one starts at 0 and gets a confirmation
  // mail, which includes a newly created user, whose address was empty until now.
  if (email === user.sub.email) return
  Object.assign(user.sub, { email, email_check: 0 })
  mailConfirmation(world, user, email)
}

export default actions({
  'sub_account/list': partner<typeof listSubAccounts>((call) => ({
    data: subUsers(call).map(({ uname, sub }) => ({ ...sub, uname })),
  })),

  'sub_account/create': partner((call) => {
    checkRight(call, 'main')
    const { world, partner } = call
    const user: SubUser = {
      uid: partner.uid,
      uname: '',
      password: '',
      sub: { id: world.newId(), email: '', email_check: 0, permissions: [] },
      about: 'Sub-user made here',
    }
    // Stored only after fill has passed, so a refused form leaves no half-made user with an empty
    // name.
    fill(call, user)
    world.get(partnerUsers).push(user)
  }),

  'sub_account/edit': partner((call) => fill(call, askedUser(call))),

  'sub_account/delete': partner((call) => {
    const user = askedUser(call)
    checkTfa(call)
    endSessions(call, user)
    const all = call.world.get(partnerUsers)
    all.splice(all.indexOf(user), 1)
  }),
})
