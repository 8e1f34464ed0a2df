/*
 * Keeps the data of three commission tools, namely keyword rules, coupons tied to partners and
 * link parameters, and works out where a click on a tracking link lands. The first two start with
 * samples, while the parameters start empty and `parametersOf` supplies defaults. `landingAddress`
 * uses those parameters to complete the target address.
 */
import type { CouponAttributionRecord } from '@/brand/commission/coupons/coupons.api'
import type { PpcKeywordRule } from '@/brand/commission/ppc/ppc.api'
import type { LinkParameter } from '@/brand/commission/utm/utm.api'
import { brands, channels, inDays, partners, records, type World } from '~sandbox/core'

/**
 * Half of the brands, those with even ids, have such rules. Ten times the brand's id leaves room
 * for ten rules each without a clash.
 */
export const ppcKeywords = records('ppc-keywords', (world): (PpcKeywordRule & { brand: number })[] =>
  world
    .get(brands)
    .filter(({ id }) => id % 2 === 0)
    .flatMap(({ id, sitename }) => [
      {
        id: id * 10,
        brand: id,
        keywords: sitename,
        status: 'DISALLOW',
        notes:
          'Nor misspellings of it, nor the name together with "coupon", "sale" or "review". Please add it to your negative keywords.',
      },
      { id: id * 10 + 1, brand: id, keywords: 'wooden board', status: 'ALLOW', notes: '' },
    ]),
)

/**
 * Times are in Unix seconds. The partner's nickname is left out of the record, which holds just
 * `publisher_uid`.
 */
export type Attribution = Omit<CouponAttributionRecord, 'publisher_nickname'> & {
  brand: number
  start_time: number
  end_time: number
}

/**
 * The last two numbers are days from today, so there is one coupon of each state: the first is
 * running, the second starts in a week and the third ended 90 days ago.
 */
export const attributions = records('coupon-attributions', (): Attribution[] =>
  (
    [
      ['SLOWTABLE', '12', '%', 18224, -30, 60],
      ['MARTA5', '5', 'ORIC', 51176, 7, 37],
      ['THRIFT15', '6', '%', 40318, -120, -90],
    ] as const
  ).map(([coupon, aff_ba, aff_ba_unit, publisher_uid, from, to], nth) => ({
    id: 8801 + nth,
    brand: 11842,
    coupon,
    aff_ba,
    aff_ba_unit,
    publisher_uid,
    start_time: inDays(from).unix(),
    end_time: inDays(to).unix(),
  })),
)

/** By brand, once it has saved its own. */
export const linkParameters = records('link-parameters', (): Record<number, LinkParameter[]> => ({}))

/**
 * The defaults apply only while nothing is saved: an empty list that a brand has saved counts as
 * its own and adds no parameters.
 */
export const parametersOf = (world: World, brand: number): LinkParameter[] =>
  world.get(linkParameters)[brand] ?? [
    { name: 'utm_source', type: 'CUSTOM', value: 'Quillanderix' },
    { name: 'utm_medium', type: 'CUSTOM', value: 'Affiliate' },
    { name: 'utm_campaign', type: 'PUBLISHER_ID', value: '' },
    { name: 'utm_content', type: 'CONTENT_ID', value: '' },
  ]

/** Where a click on a tracking link arrives, with the brand's parameters filled in. */
export function landingAddress(world: World, link: URLSearchParams) {
  const url = link.get('url') ?? ''
  // Gives undefined for a missing or relative address, before an id is drawn for the click.
  if (!URL.canParse(url)) return
  const channel = world.get(channels).find(({ id }) => id === Number(link.get('pid')))
  const click = world.newId()
  // Keyed by the parameter types. An unknown channel doesn't stop the click; its fillings are just
  // undefined.
  const fillings: Record<string, unknown> = {
    CHANNEL_ID: channel?.id,
    CHANNEL_NAME: channel?.title,
    CHANNEL_URL: channel?.host,
    CONTENT_ID: link.get('bid'),
    CLICK_ID: click,
    PUBLISHER_ID: channel?.uid,
    PUBLISHER_NAME: world.get(partners).find(({ uid }) => uid === channel?.uid)?.name,
  }
  const address = new URL(url)
  // The click's id in base 36, so 1295 becomes 'zz'. It is set before the brand's parameters, so
  // one of the same name would replace it.
  address.searchParams.set('qxtid', click.toString(36))
  for (const { name, type = '', value } of parametersOf(world, Number(link.get('mid')))) {
    // A type without a filling is looked up in the link itself under its name in lower case, and
    // ends as an empty text if that fails too.
    const filling = type === 'CUSTOM' ? value : (fillings[type] ?? link.get(type.toLowerCase()))
    address.searchParams.set(name, String(filling ?? ''))
  }
  return address.href
}
