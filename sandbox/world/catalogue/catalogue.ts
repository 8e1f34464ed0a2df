/*
 * Joins brands, programmes, relations, follows and product counts into one entry for each running
 * programme, as one partner sees it. Lists filter these entries with `matching`, and changes pick
 * theirs with `chosen`, which repeats the same filters when a whole list is meant. `listRow`,
 * `brandFields`, `sites` and `trackingCodes` then turn an entry into what pages read. Nothing is
 * stored: each call works the entries out again from the records.
 */
import {
  brands,
  channels,
  daysAgo,
  lastSecondOf,
  productsOf,
  relations,
  sumBy,
  type ApplyStatus,
  type Brand,
  type PartnerCall,
  type Relation,
} from '~sandbox/core'
import { categories } from '~sandbox/core/lists'
import { ongoingCampaigns } from '../campaigns/campaigns.records'
import { follows, programmes, regionNames } from './catalogue.records'
import { fitsFilters } from './filters'

/** A declined channel may ask again after so many days. */
const WAIT_DAYS = 180

/** The lists in which a partner finds a brand, by what it is to the partner's channels. */
const listOf: Record<ApplyStatus, string> = {
  adopt: 'my_brand',
  verifing: 'applied',
  refuse: 'declined',
  terminated: 'suspended',
}

/** Everything that one partner needs to know about every running programme. */
export function catalogue({ world, partner }: PartnerCall) {
  // Gathered once, before the brands are gone through, as are the maps below.
  const own = world.get(relations).filter(({ uid }) => uid === partner.uid)
  const followed = new Set(
    world.get(follows).flatMap(({ uid, brand }) => (uid === partner.uid ? [brand] : [])),
  )
  const details = new Map(world.get(programmes).map((programme) => [programme.id, programme]))
  // Adds 1 for each product, which makes the sum a count. Brands without products are missing here
  // and get 0 below.
  const counts = sumBy(productsOf(world), 'brand', () => 1)
  return world
    .get(brands)
    .filter(({ program_status }) => program_status === 1)
    .map((brand) => {
      const mine = own.filter((relation) => relation.brand === brand.id)
      // A brand can be in several lists at once: with one channel approved and another declined,
      // it is in 'my_brand' and 'declined'.
      const lists = new Set(mine.map(({ status }) => listOf[status]))
      // Follows the partner's relations alone, so it has to come before 'followed' is added. A
      // brand that is followed but was never asked is in both lists.
      if (!mine.length) lists.add('new')
      if (followed.has(brand.id)) lists.add('followed')
      return {
        brand,
        programme: details.get(brand.id)!,
        mine,
        lists,
        productCount: counts.get(brand.id) ?? 0,
      }
    })
}

export type Entry = ReturnType<typeof catalogue>[number]

/**
 * Turns the record's type into the word that the `brand_type` filter sends; a brand of no special
 * type is 'dtc'.
 */
const kindOf = ({ special_type }: Brand) => ({ AMAZON: 'amz', WALMART: 'wmt', '': 'dtc' })[special_type]

/** What a list's filters leave; a change to "all pages" names the same filters. */
export function matching(call: PartnerCall) {
  const { input } = call
  const list = input.text('list_type')
  const word = input.text('search_word').toLowerCase()
  const kind = input.text('brand_type')
  const marketplace = input.text('amazon_country_code')
  return catalogue(call).filter((entry) => {
    const { brand, programme, lists } = entry
    // The order counts: the first is searched for the word as a part, the ids must equal it. For
    // brand 11842, '118' doesn't match as an id, but '11842' does.
    const names = [brand.sitename.toLowerCase(), String(brand.id), String(brand.m_id)]
    // Each condition lets everything through when its filter is empty, and so does a `list_type`
    // that isn't among the six. `fitsFilters` comes last, so it runs only for entries that passed
    // the rest.
    return (
      (!['new', 'my_brand', 'applied', 'followed', 'declined', 'suspended'].includes(list) ||
        lists.has(list)) &&
      (!kind || kindOf(brand) === kind) &&
      (!marketplace || programme.marketplaces.includes(marketplace)) &&
      names.some((name, index) => (index ? name === word : name.includes(word)) || !word) &&
      fitsFilters(call, entry)
    )
  })
}

/** The brands that a change is for: those named, or all of the filter but a few. */
export function chosen(call: PartnerCall, named: 'm_id' | 'ids' = 'm_id') {
  const { input } = call
  if (input.flag('is_all_page')) {
    // Exceptions are always `m_id`s, whatever `named` says.
    const except = input.list('except_m_ids').map(Number)
    return matching(call).filter(({ brand }) => !except.includes(brand.m_id))
  }
  // Ids that match no running programme are left out without an error, so the result can be
  // shorter than the request.
  const ids = input.list(named).map(Number)
  return catalogue(call).filter(({ brand }) => ids.includes(named === 'ids' ? brand.id : brand.m_id))
}

const declined = ({ status }: Relation) => status === 'refuse'
/**
 * With a wait of 180 days, a channel declined 200 days ago may ask again, and one declined 100
 * days ago may not.
 */
const mayAskAgain = ({ updated }: Relation) => updated < daysAgo(WAIT_DAYS).unix()

/** Channels that may apply: those nobody has asked with, and declined ones once their time is over. */
export const isFree = (relation?: Relation) => !relation || (declined(relation) && mayAskAgain(relation))

/**
 * Rounds down to the hundred to get from a subcategory to its parent: 203 belongs to 200. Every
 * brand's parent has to be in `categories`, or reading the title throws.
 */
export const categoryOf = ({ category }: Brand) =>
  categories.find(({ id }) => id === Math.floor(category / 100) * 100)!.en_title

/** The fields that the application takes as they come; the others it translates, whatever their form. */
export type Sent<Shown> = Omit<
  Shown,
  `is_${string}` | 'category' | 'pricing_model' | 'channels' | 'invitation' | 'brand_list_type'
>

/** What lists and the programme's own page say alike. */
export function brandFields({ brand, programme, lists }: Entry) {
  // Not all comes from the brand: `site_url` is the programme's, which can differ. Only the first
  // marketplace is named, and '' stands for none. A balance of 99 gives status 1, one of 100 gives
  // 0.
  const { id, m_id, sitename, logo, special_type, balance } = brand
  return {
    id: String(id),
    m_id: String(m_id),
    sitename,
    logo,
    site_url: programme.site_url,
    special_type: special_type.toLowerCase(),
    is_amazon: special_type === 'AMAZON' ? 1 : 0,
    amazon_country_code: programme.marketplaces[0] ?? '',
    is_tiktok: programme.is_tiktok,
    shop_brand_type: programme.shop_brand_type,
    support_regions: regionNames(brand),
    pricing_model: programme.pricing_model,
    per_sale: programme.per_sale,
    day_30_epc: programme.day_30_epc,
    CR: programme.CR,
    acceptance: programme.acceptance,
    balance_status: balance < 100 ? 1 : 0,
    is_follow: lists.has('followed') ? '1' : '0',
    can_build_track_url: programme.is_link_tracking === '1',
    category: categoryOf(brand),
  }
}

/** The partner's approved channels as a programme sees them; `asFree` are shown as if they had never asked. */
export function sites(
  { world, partner }: PartnerCall,
  { mine }: Entry,
  asFree?: (relation: Relation) => boolean,
) {
  return world
    .get(channels)
    .filter(({ uid, status }) => uid === partner.uid && status === 1)
    .map(({ id, property_type, c_name, host, title, isdefault }) => {
      // The first match is taken, which expects at most one relation for a channel and a brand.
      const relation = mine.find(({ channel }) => channel === id)
      const asked = relation && !asFree?.(relation) ? relation : undefined
      // The id is filled up to eight digits: 70001 becomes QX00070001. Without a relation to show,
      // the three fields at the end are missing altogether, and `listRow` knows untouched channels
      // by that.
      return {
        id: String(id),
        property_type,
        c_name,
        host,
        title,
        isdefault: String(isdefault),
        medium_id: `QX${String(id).padStart(8, '0')}`,
        ...(asked && {
          apply_status: asked.status,
          verify_type: asked.invited ? 'invite' : '',
          updated_time: asked.updated,
        }),
      }
    })
}

export function listRow(call: PartnerCall, entry: Entry) {
  const all = sites(call, entry)
  // Called with undefined, it finds the channels that have no status.
  const withStatus = (status?: ApplyStatus) => all.filter(({ apply_status }) => apply_status === status)
  // One such channel is enough to set `is_apply` to 0 for the whole row, even if others are free.
  // Once its time is over, a declined channel no longer counts here but stays in the declined
  // list.
  const waiting = entry.mine.filter((relation) => declined(relation) && !mayAskAgain(relation))
  return {
    ...brandFields(entry),
    product_numbers: entry.productCount,
    is_coupon_tracking: entry.programme.is_coupon_tracking,
    is_campaign: ongoingCampaigns(call.world, entry.brand.id).length ? (1 as const) : (0 as const),
    brand_list_type: [...entry.lists].join(','),
    site_list: all,
    site_approved_list: withStatus('adopt'),
    site_pending_list: withStatus('verifing'),
    site_declined_list: withStatus('refuse'),
    site_suspended_list: withStatus('terminated'),
    site_no_relationship_list: withStatus(undefined),
    is_apply: waiting.length ? 0 : 1,
    re_apply_tips: waiting.length
      ? [
          `The brand declined your channel less than ${WAIT_DAYS} days ago.`,
          'You can apply again after that.',
        ]
      : [],
    tracking_code: trackingCodes(entry),
  }
}

/** Codes that the brand gave this partner. */
export function trackingCodes({ brand, programme, lists }: Entry) {
  // Needs both a programme that tracks coupons and at least one approved channel.
  if (programme.is_coupon_tracking !== '1' || !lists.has('my_brand')) return { current: [], expired: [] }
  // Only letters, and seven at most: 'Slow Kitchen 2' becomes 'SlowKit', and its first code
  // SLOWKIT10.
  const name = brand.sitename.replace(/[^A-Za-z]/g, '').slice(0, 7)
  const code = (end: string, from: number, to: number) => ({
    coupon: `${name}${end}`.toUpperCase(),
    aff_ba: brand.commission,
    aff_ba_unit: '%',
    start_time: daysAgo(from).unix(),
    end_time: lastSecondOf(brand, daysAgo(to).unix()),
  })
  // Both numbers count days back, so a negative one lies ahead: the first code began 20 days ago
  // and ends in 40. The expired one ran from 200 to 170 days ago.
  return { current: [code('10', 20, -40), code('ship', 5, -25)], expired: [code('may', 200, 170)] }
}
