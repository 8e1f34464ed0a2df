/*
 * Serves a brand's dealings with its partners: lists and counts, details of one channel,
 * decisions, follows and the group's approval settings. The state is shared in the world's
 * `relations`, one record per pair of brand and channel, which `relationOf` finds or adds and
 * `change` rewrites in place. A decision is looked up in `decisions`, `concerned` picks the
 * channels it is about, and the result is then copied to other brands of the group. All refusals
 * come before the first write, so a refused decision changes nothing.
 */
import type {
  countPartners,
  getApprovalSetting,
  getChannel,
  getCommission,
  getPerformance,
  getTraffic,
  listOtherChannels,
  listCategories,
  listChannels,
} from '@/brand/partners/partners.api'
import {
  actions,
  brand,
  brands,
  channels,
  checkScope,
  csvFile,
  now,
  page,
  refuse,
  relations,
  startExport,
  trusted,
  type ApplyStatus,
  type BrandCall,
  type Relation,
} from '~sandbox/core'
import { followPeople, peopleListed } from '~sandbox/world/influencers/people'
import { rulesFor, trafficOf } from '~sandbox/world/influencers/insights'
import { fitsFilter, subjectTree } from '~sandbox/world/partners/partner-filters'
import {
  applicationId,
  channelDetail,
  channelRow,
  channelsOf,
  everyone,
  listed,
  publishers,
  statusOf,
} from '~sandbox/world/partners/partners'
import { mailReply } from '~sandbox/world/account/settings.records'
import { checkMain } from '~sandbox/world/account/users'
import { approvalSetting, followedChannels } from '~sandbox/world/partners/partners.records'

function list(call: BrandCall, isOfInvited: boolean) {
  const { input } = call
  const lists = listed(call)
  // With no `list_type` this falls back to "joined", which only `medium/channel_list` accepts.
  const type = input.text('list_type', 'joined')
  // The lists "all", "await" and "join" belong to the search of invited channels and the others to
  // the plain list, so each action refuses the other's types. An export skips the refusal and goes
  // on with no rows for an unknown type.
  const isKnown = type in lists && ['all', 'await', 'join'].includes(type) === isOfInvited
  if (!isKnown && !input.flag('export')) refuse(1, `There is no list "${type}"`)
  const word = input.text('keyword').toLowerCase()
  // The sort subtracts backwards, so 1 means newest first: for `updated` 10 and 20 it yields 1 *
  // (20 - 10), which puts 20 in front. "asc" flips the sign.
  const oldestFirst = input.text('sort_type') === 'asc' ? -1 : 1
  const rows = (lists[type as keyof typeof lists] ?? [])
    .filter(({ channel }) => `${channel.title} ${channel.id} ${channel.host}`.toLowerCase().includes(word))
    .filter((entry) => fitsFilter(call, entry))
    .sort((one, other) => oldestFirst * (other.relation!.updated - one.relation!.updated))
  if (!input.flag('export')) {
    // `wait_count` is taken from the whole waiting list, not from the filtered rows, so a keyword
    // doesn't alter it.
    const { data, ...counts } = page(rows, input)
    return { data: data.map((entry) => channelRow(call, entry)), ...counts, wait_count: lists.await.length }
  }
  // An export holds every matching row instead of one page, cut down to four columns.
  const file = rows.map((entry) => {
    const { id, channel_name, host, relationship_status } = channelRow(call, entry)
    return { id, channel_name, host, relationship_status }
  })
  startExport(call, 'Publishers', rows.length ? csvFile('publishers.csv', file) : undefined)
}

function asked(call: BrandCall) {
  const id = call.input.number('id')
  return everyone(call).find(({ channel }) => channel.id === id) ?? refuse(1, 'This partner does not exist')
}

/** What is known of a channel and a brand; a new record where there is nothing yet. */
function relationOf({ world }: BrandCall, brandId: number, { id, uid }: { id: number; uid: number }) {
  // The record is stored as soon as it is made, so callers can change what they get back without
  // saving it. A new one starts as "refuse", which is also what `change` then keeps as `before`.
  const all = world.get(relations)
  const known = all.find(({ brand, channel }) => brand === brandId && channel === id)
  if (known) return known
  const fresh: Relation = {
    brand: brandId,
    channel: id,
    uid,
    status: 'refuse',
    invited: false,
    message: '',
    updated: now(),
  }
  all.push(fresh)
  return fresh
}

function change(relation: Relation, status: ApplyStatus) {
  // The object is built before anything is assigned, so `before` still gets the old status.
  // Blocking an "adopt" partner stores `before: 'adopt'`, and "unblock" reads it to return there.
  Object.assign(relation, { status, updated: now(), before: relation.status })
}

/** The brands of the group that were named, apart from the one acted for. */
function groupBrands({ world, me, brand }: BrandCall, mids: string[]) {
  // The group is matched by brand id but the input by `m_id`, compared as text. A value that fits
  // no other brand of this user is dropped without a refusal.
  const named = world
    .get(brands)
    .filter(({ id, m_id }) => id !== brand.id && me.brands.includes(id) && mids.includes(String(m_id)))
  // Only a match makes this refuse, so a user who isn't the main one can still decide for the
  // current brand by naming no others.
  if (named.length && !me.is_main) refuse(1, 'Only the main user decides for other brands')
  return named
}

/** What a partner must be for each decision, and what it becomes. */
const decisions: Record<string, { chain: string; from?: string; to: (relation: Relation) => ApplyStatus }> = {
  adopt: { chain: 'chain_approve', from: 'new_partners', to: () => 'adopt' },
  refuse: { chain: 'chain_decline', from: 'new_partners', to: () => 'refuse' },
  terminated: { chain: 'chain_block', to: () => 'terminated' },
  unblock: { chain: 'chain_unblock', from: 'blocked', to: ({ before }) => before ?? 'adopt' },
}

/** The channels that a decision names: by their ids, by their applications, or all of one person's that it can change. */
function concerned(call: BrandCall, from?: string) {
  const { input } = call
  // The first field present wins, in the order `uid`, `apply_ids`, `site_ids`; the others are then
  // ignored.
  const field = ['uid', 'apply_ids'].find((name) => input.has(name)) ?? 'site_ids'
  const ids = new Set(input.list(field).map(Number))
  // Ids in `site_ids` match whatever the status, which leaves that check to the caller. For a
  // person, channels in another status are passed over; with no `from`, all that aren't blocked
  // count.
  const chosen = everyone(call).filter((entry) => {
    const status = statusOf(entry.relation)
    if (field === 'site_ids') return ids.has(entry.channel.id)
    if (field === 'apply_ids') return status === 'new_partners' && ids.has(applicationId(call, entry))
    return ids.has(entry.partner.uid) && (from ? status === from : status !== 'blocked')
  })
  // Fewer matches than distinct ids means that one wasn't found: ids 3 and 4 with only 3 known is
  // 1 < 2 and refused. More is fine, since one person can have several channels. No ids at all is
  // refused too.
  return chosen.length && chosen.length >= ids.size
    ? chosen
    : refuse(1, 'One of these partners does not exist')
}

function follow(call: BrandCall, isOn: boolean) {
  if (call.input.has('uid')) return followPeople(call, isOn)
  const { world, brand, input } = call
  const ids = input.list('site_id').map(Number)
  if (!world.get(channels).some(({ id }) => ids.includes(id))) refuse(1, 'This partner does not exist')
  // The stored array is refilled in place, because it is the record itself. Old rows for these ids
  // go out first, so following a channel again doesn't add a second row.
  const all = world.get(followedChannels)
  const others = all.filter((one) => one.brand !== brand.id || !ids.includes(one.channel))
  all.splice(0, all.length, ...others, ...(isOn ? ids.map((channel) => ({ brand: brand.id, channel })) : []))
}

export default actions({
  'medium/list_count': brand<typeof countPartners>((call) => {
    // Both sources must offer the same six lists, since the counts below are read from either one.
    const { active, joined, invited, new_partners, declined, blocked } =
      call.input.text('partner_type') === 'partner' ? listed(call) : peopleListed(call)
    return {
      active: active.length,
      joined: joined.length,
      invited: invited.length,
      pending: new_partners.length,
      declined: declined.length,
      removed: blocked.length,
    }
  }),
  'medium/channel_list': brand<typeof listChannels | void>((call) => list(call, false)),
  'invited/search_channel': brand<typeof listChannels | void>((call) => list(call, true)),
  'medium/channel_detail': brand<typeof getChannel>((call) => channelDetail(call, asked(call))),
  'medium/channel_performance': brand<typeof getPerformance>((call) => {
    const { category_ratio, target_region_ratio } = channelRow(call, asked(call))
    return { category_ratio, target_region_ratio }
  }),
  'medium/channel_commission': brand<typeof getCommission>((call) => ({
    commission_rules: rulesFor(call, [asked(call)]),
  })),
  'medium/channel_traffic': brand<typeof getTraffic>((call) => ({
    global_analyses: trafficOf(asked(call).channel) ?? [],
  })),
  'medium/other_channel_list': brand<typeof listOtherChannels>((call) =>
    channelsOf(call, asked(call).partner.uid),
  ),

  'medium/edit': brand((call) => {
    const { world, brand, input } = call
    const status = input.text('status')
    const { chain, from, to } = decisions[status] ?? refuse(1, 'There is no such decision')
    checkScope(call, 'view_partners_menu', 'view_publisher_discovery', 'view_influencer_discovery')
    const chosen = concerned(call, from)
    // `concerned` doesn't compare the status of channels chosen by `site_ids`, so this stops, for
    // example, an approval of a partner who is no longer among the new ones.
    if (from && chosen.some(({ relation }) => statusOf(relation) !== from))
      refuse(1, 'Somebody has decided this already')
    // With the chain setting at "1" the decision reaches all other brands of this user, and
    // `sync_to_mids` isn't read. Otherwise only the named brands follow, under the rule for main
    // users in `groupBrands`.
    const others =
      approvalSetting(call)[chain] === '1'
        ? world.get(brands).filter(({ id }) => id !== brand.id && call.me.brands.includes(id))
        : groupBrands(call, input.list('sync_to_mids'))
    for (const { channel } of chosen) {
      // The own relation changes first, since the other brands copy its new status. For "unblock"
      // they thus get what this brand returns to, not their own `before`.
      const relation = relationOf(call, brand.id, channel)
      change(relation, to(relation))
      mailReply(world, brand, channel.uid, status)
      for (const other of others) change(relationOf(call, other.id, channel), relation.status)
    }
    if (status === 'adopt' && input.flag('auto_approve'))
      world.get(trusted).push(...chosen.map(({ partner }) => ({ brand: brand.id, uid: partner.uid })))
  }),

  'discovery/category_filter': brand<typeof listCategories>(() => subjectTree),
  'discovery/follow': brand((call) => follow(call, true)),
  'discovery/un_follow': brand((call) => follow(call, false)),

  'business_group/approval_setting': brand<typeof getApprovalSetting>((call) => {
    const setting = approvalSetting(call)
    // Reading and saving share this action, and only a POST writes. The loop goes over the keys
    // that the setting already has, so input can't add new ones. Values stay text, as
    // `medium/edit` compares them with "1".
    if (call.request.method === 'POST' && checkMain(call))
      for (const key in setting) setting[key] = call.input.text(key)
    return setting
  }),
  'business_group/bulk_sync_relation': brand((call) => {
    // Only partners that this brand has adopted are copied. The named brands end at "adopt"
    // whatever they had before, with the old status kept in `before`.
    const members = publishers(call).filter(({ relation }) => relation?.status === 'adopt')
    for (const other of groupBrands(call, call.input.list('mids')))
      for (const { channel } of members) change(relationOf(call, other.id, channel), 'adopt')
  }),
})
