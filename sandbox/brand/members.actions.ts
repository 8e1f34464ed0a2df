/*
 * Feeds the pickers of a brand's channels and publishers. Both routes take their entries from
 * members and narrow them by keyword; one answers with channels, the other with each partner once.
 */
import type { listApprovedChannels } from '@/brand/creatives/library/creatives.api'
import { actions, brand, page, type BrandCall } from '~sandbox/core'
import { listPeople } from '~sandbox/world/influencers/lists'
import { everyone } from '~sandbox/world/partners/partners'
import { channelCode } from '~sandbox/world/reports/pricing'

/** The channels, also those of influencers, that have one of the statuses asked for; otherwise the members. */
function members(call: BrandCall) {
  const statuses = call.input.has('status') ? call.input.list('status') : ['adopt']
  return everyone(call).filter(({ relation }) => relation && statuses.includes(relation.status))
}

/** Some pickers ask once and for everything. */
const ALL = 10_000

export default actions({
  'medium/list': brand<typeof listApprovedChannels>((call) => {
    const model = call.input.number('business_type')
    // Model 3 is open only to AMAZON brands and model 5 only to those that pay per click. A closed
    // model gives an empty list, not a refusal.
    const isClosed =
      (model === 3 && call.brand.special_type !== 'AMAZON') || (model === 5 && !call.brand.paysPerClick)
    const rows = (isClosed ? [] : members(call)).map(({ channel, partner }) => ({
      site_id: channel.id,
      medium_id: channelCode(channel.id),
      title: channel.title,
      uid: partner.uid,
      nickname: partner.name,
      atype: partner.kind === 'influencer' ? '2' : '1',
    }))
    const found = rows.filter(({ title, nickname, site_id, medium_id }) =>
      call.input.finds('keyword', title, nickname, site_id, medium_id),
    )
    return page(found, call.input, ALL)
  }),

  'medium/publisher_list': brand<unknown>((call) => {
    // With a list_type, listPeople answers alone, and the status and keyword steps below are not
    // run.
    if (call.input.has('list_type')) return listPeople(call, false)
    // The Set compares by identity, so a partner with several channels is listed once only if its
    // entries share one partner object.
    const found = [...new Set(members(call).map(({ partner }) => partner))]
      .filter(({ name, uid }) => call.input.finds('keyword', name, uid))
      .map(({ uid, name }) => ({ uid, nickname: name }))
    return page(found, call.input, ALL)
  }),
})
