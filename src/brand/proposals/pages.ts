import type { Id } from '@/core/session/records'
import type { PageRequest } from '@/shared/global/brandPages'

export const scope = 'view_influencer_campaign'

interface OnChannel {
  platform?: string
  channel_id?: Id
  site_id?: Id
}

interface AboutPartner extends OnChannel {
  partner_type?: string
  uid?: Id
  partner_uid?: Id
  partner_id?: Id
  partner?: OnChannel & { platforms?: unknown }
  deliverables?: OnChannel[]
  tasks?: OnChannel[]
  platforms?: unknown
}

const entriesIn = (...lists: unknown[]) =>
  lists.flatMap((list) => (Array.isArray(list) ? (list.filter(Boolean) as OnChannel[]) : []))
const channelOf = (entry?: OnChannel) => entry?.channel_id || entry?.site_id
const isSite = ({ platform }: OnChannel) =>
  ['other', 'website', 'content'].includes(String(platform).toLowerCase())

/** The page of a publisher's channel or of an influencer, for a card or a proposal. */
export function partnerDetailRoute(record: AboutPartner): PageRequest | undefined {
  const { partner, deliverables, tasks } = record
  const type = record.partner_type?.toLowerCase()
  if (type ? type !== 'publisher' : !entriesIn(tasks, deliverables).some(isSite)) {
    const id = record.uid || record.partner_uid || record.partner_id
    return id ? { name: 'influencer_detail', scope: 'view_influencer_discovery', params: { id } } : undefined
  }
  const placed = entriesIn(deliverables, tasks, record.platforms, partner?.platforms).filter(channelOf)
  const id = channelOf(record) || channelOf(partner) || channelOf(placed.find(isSite) ?? placed[0])
  return id ? { name: 'publisher_detail', scope: 'view_publisher_discovery', params: { id } } : undefined
}

export const rateCardRoute = (id: Id | undefined, uid: Id | undefined): PageRequest | undefined =>
  id && uid ? { name: 'rate_card_discovery_detail', scope, params: { id }, query: { uid } } : undefined
