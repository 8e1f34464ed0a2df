/*
 * Lists the invitations and placement offers that wait for a partner, and lets the partner accept
 * or reject invitations. An open invitation is a relation still in 'verifing' that is marked as
 * invited. Accepting changes its status to 'adopt', rejecting removes it from the world, and
 * either way it no longer counts as open. Accepting also works with a key alone, which then
 * supplies the brand and the user.
 */
import type { listInvites } from '@/partner/catalogue/invites/invites.api'
import { actions, partner, refuse, relations, type Data, type PartnerCall, type World } from '~sandbox/core'
import { catalogue, listRow, type Sent } from '~sandbox/world/catalogue/catalogue'
import { placements } from '~sandbox/world/catalogue/placements.records'
import { invitationKeys } from '~sandbox/world/recruiting/invitation-keys'
import { invitationsOf } from './invites'

/**
 * filter keeps the stored objects themselves. join changes them directly, and rejecting looks them
 * up by identity, so copies would break both.
 */
const openOnes = (world: World, brand: number, uid: number) =>
  world
    .get(relations)
    .filter((one) => one.brand === brand && one.uid === uid && one.status === 'verifing' && one.invited)

/** The open invitations of the channels that the partner answers for. */
function asked(call: PartnerCall) {
  const { world, partner, input } = call
  const entry = catalogue(call).find(({ brand }) => brand.m_id === input.number('mid'))
  const named = input.list('site_id').map(Number)
  // An unknown brand gives an empty list and so ends in the same refusal as an answered
  // invitation.
  const open = entry ? openOnes(world, entry.brand.id, partner.uid) : []
  // Named channels without an open invitation are passed over; the refusal comes only when none is
  // left.
  const chosen = open.filter(({ channel }) => named.includes(channel))
  return chosen.length ? chosen : refuse(1, 'You have answered this invitation already')
}

const join = (invited: ReturnType<typeof openOnes>) => {
  // Times are kept in whole seconds, so the milliseconds are divided by 1000 and rounded down.
  for (const relation of invited)
    Object.assign(relation, { status: 'adopt', updated: Math.floor(Date.now() / 1000) })
}

export default actions({
  'brand/invite_list': partner<Sent<Data<typeof listInvites>[number]>[]>((call) => {
    const offers = call.world
      .get(placements)
      .filter(({ uid, status }) => uid === call.partner.uid && status === 'pending')
    const waiting = catalogue(call).flatMap((entry) => {
      // invitationsOf puts the newest first, so this takes the latest one, or undefined when none
      // is open.
      const [latest] = invitationsOf(call, entry)
      const offer = offers.find(({ brand }) => brand === entry.brand.id)
      // Past this line at least one of the two exists, which is what offer! relies on wherever
      // latest is missing.
      if (!latest && !offer) return []
      // An invitation comes before an offer when the brand has both. An offer alone is dated five
      // days, or 432,000 seconds, before its start.
      return {
        ...listRow(call, entry),
        userid: entry.brand.m_id,
        created_time: latest?.created_time ?? offer!.from - 5 * 86_400,
        apply_reason:
          latest?.apply_reason ?? `<p>We would like a place on your site: ${offer!.campaign_name}.</p>`,
      }
    })
    return waiting.sort((one, other) => other.created_time - one.created_time)
  }),

  /** The link of a mail names the invitation by its key and needs no sign-in. */
  'brand/accept_invite': {
    modes: ['partner', 'brand'],
    run(call) {
      // Without a key the partner must be known, so the same call is run again through partner(),
      // and site_id chooses the channels.
      if (!call.input.has('key')) return partner((known) => join(asked(known))).run(call)
      const invitation = call.world.get(invitationKeys)[call.input.text('key')]
      // With a key no channels are named: every open invitation of that brand to that user is
      // accepted at once.
      const open = invitation ? openOnes(call.world, invitation.brand, invitation.uid) : []
      // An unknown key and an invitation already answered both lead here.
      if (!open.length) refuse(1, 'This invitation has been answered, or has run out')
      join(open)
    },
  },

  'brand/reject_invite': partner((call) => {
    const all = call.world.get(relations)
    // asked() returns a separate array, so removing from the stored one does not upset the loop.
    // It also refuses before the first removal.
    for (const relation of asked(call)) all.splice(all.indexOf(relation), 1)
  }),
})
