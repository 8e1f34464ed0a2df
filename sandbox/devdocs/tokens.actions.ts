/*
 * Answers the pages where a partner gets API tokens, coupon tokens and bookmark codes, and holds
 * the two happenings that change them from outside. The keys are computed from channel codes by
 * `sampleKey`; only the state of the coupon applications is stored, by channel code. An
 * application moves a channel to pending, and `approve_coupon_tokens` moves it on to approved,
 * after which the list shows a token.
 */
import type { listBookmarkChannels } from '@/devdocs/bookmark/bookmark.api'
import type { listCategories } from '@/devdocs/partnerApi/categories.api'
import type { getTokenMap, listCouponTokens } from '@/devdocs/tokens/tokens.api'
import {
  actions,
  backToStart,
  channels,
  checkRight,
  open,
  partner,
  type PartnerCall,
  records,
  refuse,
  saying,
} from '~sandbox/core'
import { categories } from '~sandbox/core/lists'
import { approvedChannels, sampleKey } from './tokens'

/**
 * The partner whose channels `add_channels` multiplies.
 */
const MARTA = 51176
const [PENDING, APPROVED, REJECTED] = [0, 1, 2]

/** By channel; the others have the state of their place in the list. */
const applications = records('couponApplications', () => new Map<string, number>())

/**
 * Gives each approved channel its state and, once approved, its token. Reading also stores the
 * seeded states, so both the list and `apply_coupon` see the same ones, whichever comes first.
 */
function couponTokens(call: PartnerCall) {
  checkRight(call, 'tools.api')
  const known = call.world.get(applications)
  return approvedChannels(call).map(({ medium_id }, place) => {
    // The first four channels show the four cases: not applied, approved, rejected, pending; the
    // fifth starts over. A stored state wins over the place, and "not applied" is left out of the
    // map and comes back as null.
    const seeded = [undefined, APPROVED, REJECTED, PENDING][place % 4]
    if (!known.has(medium_id) && seeded !== undefined) known.set(medium_id, seeded)
    const status = known.get(medium_id) ?? null
    return { medium_id, status, token: status === APPROVED ? sampleKey(`coupon ${medium_id}`) : '' }
  })
}

export default actions({
  'maketool/select_info': partner<typeof getTokenMap>((call) => {
    checkRight(call, 'tools.api')
    // "All Channels" gets a key of its own beside the channels. The uid is part of the seed, so
    // this key differs between partners.
    const keys = [...approvedChannels(call).map(({ medium_id }) => medium_id), 'All Channels']
    return {
      siteTokenMap: Object.fromEntries(keys.map((key) => [key, sampleKey(`${call.partner.uid} ${key}`)])),
    }
  }),
  'maketool/coupon_api': partner<typeof listCouponTokens>((call) => ({ list: couponTokens(call) })),
  'maketool/apply_coupon': partner((call) => {
    const own = couponTokens(call).find(({ medium_id }) => medium_id === call.input.text('medium_id'))
    if (!own) refuse(1, 'This is none of your approved channels')
    // PENDING is 0, so it has to be compared and not tested for truth. Channels that have not
    // applied or were rejected have no token and may apply.
    if (own.status === PENDING || own.token) refuse(1, 'You have applied for this channel already')
    call.world.get(applications).set(own.medium_id, PENDING)
    return saying('Your application was sent')
  }),
  'maketool/categories': partner<typeof listCategories>(() => ({
    type_list: categories.map(({ en_title }) => ({ en_title })),
  })),
  'maketool/bookmark_select': partner<typeof listBookmarkChannels>((call) => ({
    arr_show: approvedChannels(call).map(({ medium_id }, place) => ({
      lhid: medium_id,
      // The second would break a script that wrote it in as it is.
      track: sampleKey(medium_id, 12) + (place === 1 ? `'"%22` : ''),
    })),
  })),

  'outside/approve_coupon_tokens': open(({ world }) => {
    // Covers the applications of all partners, as far as their state is stored. Setting a key that
    // exists while looping over a Map does not visit it again.
    const known = world.get(applications)
    for (const [channel, status] of known) if (status === PENDING) known.set(channel, APPROVED)
    return backToStart()
  }),
  'outside/add_channels': open(({ world }) => {
    const all = world.get(channels)
    // Serves as the pattern for the copies, which keep its owner and status. They are listed as
    // approved just when it is.
    const first = all.find(({ uid }) => uid === MARTA)!
    // Taken once before the loop, so the new ids run on without gaps: a highest id of 40 gives 41
    // to 52. The tokens need no step of their own, as they follow from the id.
    const last = Math.max(...all.map(({ id }) => id))
    for (let count = 1; count <= 12; count++)
      all.push({ ...first, id: last + count, title: `${first.title} ${count}`, isdefault: 0 })
    return backToStart()
  }),
})
