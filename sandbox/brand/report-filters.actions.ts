/*
 * Lists the partners and channels by which a brand can filter its reports. Both come from the
 * brand's relations with the status 'adopt', and one handler serves several report addresses.
 */
import type { listPartners } from '@/brand/reports/filters/filters.api'
import type { listChannels, listPublishers } from '@/shared/reports/filters.api'
import { actions, brand, channels, partners, relations, type BrandCall } from '~sandbox/core'

const joined = ({ world, brand }: BrandCall) =>
  world.get(relations).filter((relation) => relation.brand === brand.id && relation.status === 'adopt')

function members(call: BrandCall) {
  // There is a relation for each channel, so a publisher with three channels appears three times;
  // the set makes that one.
  const uids = new Set(joined(call).map(({ uid }) => uid))
  return call.world.get(partners).filter(({ uid }) => uids.has(uid))
}

const publishers = brand<typeof listPublishers>((call) => ({
  publishers: members(call).map(({ uid, name }) => ({ uid, uname: name })),
}))

const sites = brand<typeof listChannels>((call) => {
  const ids = new Set(joined(call).map(({ channel }) => channel))
  const known = call.world.get(channels).filter(({ id }) => ids.has(id))
  return known.map(({ id, title, host }) => ({ id, title, host }))
})

/**
 * The field uname differs by answer: here it holds the e-mail address, in publishers the name.
 */
export default actions({
  'performance/search_partner': brand<typeof listPartners>((call) =>
    members(call).map(({ uid, name, email }) => ({ uid, nickname: name, uname: email })),
  ),
  'amazon-service/brand/brb_report_filter': publishers,
  'performance/walmart_report_filter': publishers,
  'performance/search_channel': sites,
  'performance/walmart_search_channel': sites,
})
