/*
 * Fetches the publishers and channels that a marketplace's reports can be filtered by, and turns
 * the entries into choices for a selector. The marketplace picks the address from a table.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { Choice } from './filters'

interface PublisherEntry {
  uid: Id
  uname: string
}
interface ChannelEntry {
  id: Id
  title: string
  host: string
}

export type Marketplace = 'amazon' | 'walmart'

/**
 * Both tables need an entry for each `Marketplace`, or looking up the address no longer
 * type-checks.
 */
const publisherLists = {
  amazon: '/amazon-service/brand/brb_report_filter',
  walmart: '/api_admin.php?a=performance/walmart_report_filter',
}
const channelLists = {
  amazon: '/api_admin.php?a=performance/search_channel',
  walmart: '/api_admin.php?a=performance/walmart_search_channel',
}

export const listPublishers = (platform: Marketplace) =>
  ApiClient.get<{ publishers: PublisherEntry[] }>(publisherLists[platform])
export const listChannels = (platform: Marketplace) => ApiClient.get<ChannelEntry[]>(channelLists[platform])

/**
 * Without `words`, `narrowed` searches the label, so "Ann (7)" is found by name or by id.
 */
export const publisherChoice = ({ uid, uname }: PublisherEntry): Choice => ({
  value: uid,
  label: `${uname} (${uid})`,
})
/** Found by its address too. */
export const channelChoice = ({ id, title, host }: ChannelEntry): Choice => ({
  value: id,
  label: `${title} (${id})`,
  words: `${id}${title}${host}`,
})
