/*
 * Turns the network's channels or influencers into listings, then filters, sorts and renders them
 * for discovery. `directory` builds the listings, `narrowed` applies the request's filters and
 * order, and `rowOf` shapes what is sent. Callers may score or reorder listings between these
 * steps, because narrowing passes on the same objects and leaves their order alone unless a known
 * sort is asked for.
 */
import { orderBy, sumBy } from 'es-toolkit'
import type { AiKind } from '@/brand/discovery/ai/ai.api'
import type { FoundChannel, FoundInfluencer } from '@/brand/discovery/discovery.api'
import { checkScope, type BrandCall } from '~sandbox/core'
import { postsOf, trafficOf } from '~sandbox/world/influencers/insights'
import { personValues } from '~sandbox/world/influencers/lists'
import { byPartner, follows, ownStatus, type Person } from '~sandbox/world/influencers/people'
import { influencerRow } from '~sandbox/world/influencers/rows'
import { fitsFilter } from '~sandbox/world/partners/partner-filters'
import { activeChannels, channelRow, everyone, publishers, statusOf } from '~sandbox/world/partners/partners'
import { hasRateCard } from '~sandbox/world/proposals/cards.records'

/** A channel or an influencer, as the directory knows it; `row` is that of the first channel. */
export interface Listing {
  /**
   * The channel's id or the partner's `uid`, depending on the kind, so ids of the two kinds must
   * not be mixed.
   */
  id: number
  /**
   * `accounts` has all the channels of the listing, while `entries` has only the first one, the
   * source of traffic and relation data.
   */
  person: Person
  row: ReturnType<typeof channelRow>
  fans: number
  /** What a keyword or a question is looked for in. */
  text: string
  /**
   * Absent until a caller ranks the listings; `rowOf` passes it through.
   */
  score?: number
}

/**
 * The field that carries a listing's id in the AI search's items.
 */
export const keyOf = { channel: 'id', influencer: 'uid' } as const

export function directory(call: BrandCall, kind: AiKind): Listing[] {
  // Each kind has its own permission, and checking it here covers all who build a directory.
  checkScope(call, kind === 'channel' ? 'view_publisher_discovery' : 'view_influencer_discovery')
  // A channel stands alone in its group, whereas an influencer's group gathers all accounts of one
  // partner.
  const groups =
    kind === 'channel'
      ? publishers(call).map((entry) => [entry])
      : [...byPartner(everyone(call).filter(({ partner }) => partner.kind === 'influencer')).values()]
  return groups.map((accounts) => {
    // An account that has joined the brand speaks for the whole person, wherever it stands in the
    // list. Without one, the first account does.
    const first = accounts.find(({ relation }) => relation?.status === 'adopt') ?? accounts[0]!
    const { partner, channel } = first
    const row = channelRow(call, first)
    const names = [
      kind === 'channel' ? channel.title : partner.name,
      ...row.category_ratio.map(({ name }) => name),
    ]
    // Followers are added up over the accounts: 1200 and 800 make 2000. The text takes in every
    // account's host, so a person can be found by any of them.
    return {
      id: kind === 'channel' ? channel.id : partner.uid,
      person: { partner, accounts, entries: [first] },
      row,
      fans: sumBy(accounts, (one) => one.channel.followers),
      text: [...names, ...accounts.map((one) => one.channel.host)].join(' '),
    }
  })
}

export function rowOf(
  call: BrandCall,
  kind: AiKind,
  { person, row, score }: Listing,
): FoundChannel | FoundInfluencer {
  const { uid } = person.partner
  // Spread after the base row, so these values win where both have the same field.
  const more = {
    score,
    has_rate_card: hasRateCard(call.world, uid) ? 1 : 0,
    category_list: row.category_ratio.map(({ name }) => name),
  }
  if (kind === 'channel') return { ...row, ...more }
  // An influencer's row also lists each account, while host and customer regions come from the
  // first one alone.
  return {
    ...influencerRow(call, person),
    ...more,
    follow: follows(call, uid),
    host: row.host,
    customer_reach_list: row.target_region_ratio.map(({ name }) => name),
    channel_list: person.accounts.map(({ channel }) => ({
      site_id: channel.id,
      site_type: channel.c_name,
      fans: channel.followers,
      host: channel.host,
      content_list: postsOf(call, channel),
    })),
  }
}

/**
 * The empty object lets filters and sorts read a missing figure as undefined instead of failing.
 */
const traffic = ({ person }: Listing) => trafficOf(person.entries[0]!.channel) ?? {}
/**
 * A missing or non-numeric figure counts as 0.
 */
const epc = ({ row }: Listing) => Number(row.epc['30d']) || 0

const quickTags: Record<string, (one: Listing) => boolean> = {
  top_performing: ({ row }) => row.nes >= 4,
  high_conversion_rate: (one) => epc(one) >= 0.8,
  promoted_similar_products: ({ text }) => /Home|Interiors/.test(text),
  // The look-behind applies to "Attribution" alone: "Walmart Attribution" doesn't count, but the
  // other two words do wherever they appear.
  amazon_publishers: ({ row }) => /(?<!Walmart )Attribution|Associates|CC/.test(row.tag_name),
}

function fits(call: BrandCall, kind: AiKind, one: Listing, active: Set<number>) {
  const { input } = call
  const { person, row } = one
  const own = personValues(call, person)
  const isFollowed = kind === 'channel' ? row.follow : follows(call, one.id)
  // With neither bound in the request everything passes, and the value isn't even worked out. A
  // missing value counts as 0, and an upper bound of 0 means no limit. From 100 with no upper
  // bound, 250 passes and a missing figure doesn't.
  const within = (low: string, high: string, value: () => unknown) =>
    !(input.has(low) || input.has(high)) ||
    (Number(value() ?? 0) >= input.number(low) && Number(value() ?? 0) <= (input.number(high) || Infinity))
  const platform = input.text('followers_platform')
  // With a platform chosen, only followers there count, so someone with none on it has 0.
  const fans = () =>
    platform
      ? sumBy(person.accounts, ({ channel }) => (channel.c_name === platform ? channel.followers : 0))
      : one.fans
  // All conditions must hold, and an unknown quick tag fails each listing. Requests that carry
  // `items` name their follower bounds differently from the plain search, hence the two pairs.
  return (
    input.finds('keyword', one.text, one.id, person.partner.uid) &&
    input.list('quick_search').every((tag) => quickTags[tag]?.(one)) &&
    within('min_monthly_visits', 'max_monthly_visits', () => traffic(one).visits) &&
    within('min_global_rank', 'max_global_rank', () => traffic(one).global_rank) &&
    within('min_category_rank', 'max_category_rank', () => traffic(one).category_rank) &&
    (input.has('items')
      ? within('min_fans', 'max_fans', fans)
      : within('followers_min', 'followers_max', fans)) &&
    fitsFilter(call, person.entries[0]!, {
      ...own,
      platform: own.platforms,
      vertical: () => row.category_ratio.map(({ name }) => name),
      // Someone who has joined and has an active channel answers to both statuses, so filtering by
      // "joined" still finds them.
      relationship_status: () => {
        const status = kind === 'channel' ? statusOf(person.entries[0]!.relation) : ownStatus(person)
        return status === 'joined' && person.accounts.some(({ channel }) => active.has(channel.id))
          ? [status, 'active']
          : [status]
      },
      follow_status: () => [isFollowed ? 'followed' : 'unfollowed'],
      // A share of exactly half is enough, so an even split gives both.
      gender: () =>
        Object.entries(traffic(one).gender ?? {}).flatMap(([name, share]) =>
          Number(share) >= 0.5 ? name : [],
        ),
      // Several age groups can reach a tenth, and the listing fits by each of them.
      age: () =>
        Object.entries(traffic(one).age ?? {}).flatMap(([name, share]) => (Number(share) >= 0.1 ? name : [])),
    })
  )
}

/**
 * Missing figures sort as 0, so they come first in ascending order.
 */
const orders: Record<string, (one: Listing) => number> = {
  new_publishers: ({ person }) => person.partner.joined,
  avg_monthly_visits: (one) => Number(traffic(one).visits ?? 0),
  global_rank: (one) => Number(traffic(one).global_rank ?? 0),
  category_rank: (one) => Number(traffic(one).category_rank ?? 0),
  nes_desc: ({ row }) => row.nes,
  epc_desc: epc,
  fans: ({ fans }) => fans,
  popularity: ({ row }) => row.nes,
}

/** Those of the listings that the request's filters leave, in its order. */
export function narrowed(call: BrandCall, kind: AiKind, listings: Listing[]) {
  const { input } = call
  const byFans = input.text('fans_sort')
  // `fans_sort` holds a direction, not a field: "asc" is turned into the order `fans`. A
  // `sort_field` takes precedence over it.
  const order = orders[input.text('sort_field') || byFans.replace(/^(asc|desc)$/, 'fans')]
  // Worked out once for all listings, and only if the status filter will ask for it.
  const active = input.has('relationship_status') ? activeChannels(call) : new Set<number>()
  const found = listings.filter((one) => fits(call, kind, one, active))
  // Any direction other than "asc" sorts downwards. Without a known order the listings stay as
  // they came, which keeps a ranking made earlier.
  return order ? orderBy(found, [order], [input.text('sort_type', byFans) === 'asc' ? 'asc' : 'desc']) : found
}
