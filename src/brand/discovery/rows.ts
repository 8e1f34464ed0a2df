/*
 * Turns the loosely shaped fields of found rows into plain values: a yes or no, lists of names,
 * and follower counts by platform. The functions work on the row alone and don't call one another.
 */
import { groupBy } from 'es-toolkit'
import type { Id } from '@/core/session/records'
import type { Found, FoundChannel, FoundInfluencer } from './discovery.api'

/**
 * A flag of 1, '1' or true is enough. So is an id of 0, which a test for truthiness would lose.
 */
export const hasRateCard = ({ has_rate_card, rate_card_id }: Found) =>
  Number(has_rate_card) === 1 || (rate_card_id ?? '') !== ''

export const categoryNames = ({
  category_list,
  category,
}: {
  category_list?: FoundInfluencer['category_list']
  category?: FoundChannel['category']
}) =>
  [category_list ?? category ?? []]
    .flat()
    .map((entry) => String(typeof entry === 'object' ? entry.en_title : entry).trim())
    .filter(Boolean)

export const regionNames = ({ target_region_ratio }: FoundChannel) =>
  (target_region_ratio ?? []).map((entry) =>
    typeof entry === 'string' ? entry : entry.name || entry.code || '',
  )

interface Account {
  platform?: string
  fans?: Id
}

/** Accounts by platform, each platform's largest first. They come as a list, as one alone, or in lists under any keys. */
export function platformGroups({
  platforms,
  channel_list,
}: {
  platforms?: object | null
  channel_list?: Account[] | null
}) {
  // `flat` leaves a plain list as it is and joins the lists that lie under keys.
  const given = platforms && ('platform' in platforms ? [platforms] : Object.values(platforms).flat())
  const accounts = (Array.isArray(platforms) || given?.length ? given : channel_list) as
    Account[] | null | undefined
  // Entries that are null or lack a platform go first, since grouping calls `toLowerCase` on it.
  const named = (accounts ?? []).filter((account) => account?.platform)
  return Object.entries(groupBy(named, ({ platform }) => platform!.toLowerCase())).map(
    ([platform, entries]) => ({
      platform,
      fans: entries.map(({ fans }) => Number(fans) || 0).sort((one, other) => other - one),
    }),
  )
}
