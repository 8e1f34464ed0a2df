import type { listChannels, listPublishers } from '@/shared/reports/filters.api'
import { actions, brand, channels, partners, relations, type BrandCall } from '~sandbox/core'

const joined = ({ world, brand }: BrandCall) =>
  world.get(relations).filter((relation) => relation.brand === brand.id && relation.status === 'adopt')

const publishers = brand<typeof listPublishers>((call) => {
  const uids = new Set(joined(call).map(({ uid }) => uid))
  const known = call.world.get(partners).filter(({ uid }) => uids.has(uid))
  return { publishers: known.map(({ uid, name }) => ({ uid, uname: name })) }
})

const sites = brand<typeof listChannels>((call) => {
  const ids = new Set(joined(call).map(({ channel }) => channel))
  const known = call.world.get(channels).filter(({ id }) => ids.has(id))
  return known.map(({ id, title, host }) => ({ id, title, host }))
})

export default actions({
  'amazon-service/brand/brb_report_filter': publishers,
  'performance/walmart_report_filter': publishers,
  'performance/search_channel': sites,
  'performance/walmart_search_channel': sites,
})
