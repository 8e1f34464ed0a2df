/*
 * Holds the advertisements that brands book on a partner's deal site, with samples for each stage.
 * `told` says only what is special about a sample, and `placements` fills in the rest when the
 * record is made. `typedOf` gives every placement the full set of typed fields, made up from the
 * others where a sample has none.
 */
import type { Deal } from '@/brand/campaigns/deals/deals.api'
import { channels, daysAgo, inDays, partners, records, type Brand } from '~sandbox/core'

/** A place on a partner's deal site that a brand pays for. */
export interface Placement {
  /**
   * Samples count up from 4101 in the order of `told`.
   */
  id: number
  uid: number
  /** The brand's programme. */
  brand: number
  campaign_name: string
  price: string
  aff_ba: string
  aff_ba_unit: '%' | 'ORIC'
  coupon_discount: number
  /** Unix seconds; the advertisement runs within them. */
  from: number
  to: number
  product: string
  /** Of the place, and of the brand's whole offer. */
  remarks: [string, string]
  status: 'pending' | 'approved' | 'rejected'
  reason?: string
  /** What the partner published, once it has told. */
  report?: { url: string; file: string; from: number; to: number }
  /** The name of the site, and the rest of what the brand typed; samples have neither. */
  site?: string
  /**
   * All or nothing: either every one of these fields is there or the whole object is missing, so
   * `typedOf` never has to mix the two.
   */
  typed?: Required<
    Pick<
      Deal,
      'brand_name' | 'landing_url' | 'attribution' | 'coupon_code' | 'coupon_discount_unit' | 'products'
    >
  >
}

/**
 * What a brand typed is returned untouched. For a sample, each run of characters other than
 * letters becomes one hyphen, so 'Linen week' leads to a page ending in 'linen-week', and a
 * discount of 15 gives the code SLOW15.
 */
export const typedOf = (
  { typed, campaign_name, coupon_discount, product }: Placement,
  brand: Brand,
): NonNullable<Placement['typed']> =>
  typed ?? {
    brand_name: brand.sitename,
    landing_url: `${brand.site_url}/${campaign_name.toLowerCase().replace(/[^a-z]+/g, '-')}`,
    attribution: 'coupon_and_link',
    coupon_code: `SLOW${coupon_discount}`,
    coupon_discount_unit: '%',
    products: [
      {
        name: campaign_name,
        sku: 'SET-3',
        price: '68',
        old_price: '80',
        currency: brand.currency,
        description: product,
      },
    ],
  }

/**
 * Dates are counted from the day the module loads, so the samples keep their stages: waiting,
 * running without a report, running with one, and over. The type insists on the name and both
 * dates because `placements` has no defaults for them.
 */
const told: (Partial<Placement> & Pick<Placement, 'campaign_name' | 'from' | 'to'>)[] = [
  {
    campaign_name: 'Boards for slow breakfasts',
    price: '320.00',
    from: inDays(3, '14:30').unix(),
    to: inDays(13, '09:00').unix(),
    remarks: [
      '<p>Top of the page, please <b>above the fold</b>.</p>',
      'The same again in March if it works.',
    ],
  },
  { campaign_name: 'Linen week', from: inDays(20, '00:00').unix(), to: inDays(27, '23:59').unix() },
  {
    campaign_name: 'Winter table',
    status: 'approved',
    from: daysAgo(4, '14:30').unix(),
    to: inDays(6, '09:00').unix(),
  },
  {
    campaign_name: 'Gifts under $50',
    status: 'approved',
    from: daysAgo(20).unix(),
    to: inDays(10).unix(),
    report: {
      url: 'https://theslowkitchen.example/deals/gifts',
      file: '/sandbox/files/board.svg',
      from: daysAgo(18).unix(),
      to: inDays(9).unix(),
    },
  },
  {
    campaign_name: 'Autumn bowls',
    status: 'approved',
    from: daysAgo(80).unix(),
    to: daysAgo(60).unix(),
    report: {
      url: 'https://theslowkitchen.example/deals/bowls',
      file: '/sandbox/files/board.svg',
      from: daysAgo(78).unix(),
      to: daysAgo(61).unix(),
    },
  },
  {
    brand: 11093,
    campaign_name: 'Coats for people who go out anyway',
    price: '180.00',
    aff_ba: '4.50',
    aff_ba_unit: 'ORIC',
    from: inDays(2).unix(),
    to: inDays(30).unix(),
  },
]

export const placements = records('placements', (world): Placement[] => {
  const { uid } = world.get(partners)[0]!
  // Its title goes into the text about the product. The first partner must have a channel, or
  // reading the title throws.
  const first = world.get(channels).find((channel) => channel.uid === uid)!
  // The sample is spread last, so that its own values win. The sixth gets id 4106 and keeps its
  // brand 11093 and price of 180.00, while 'Linen week' takes 11842 and 250.00 from here.
  return told.map((placement, index) => ({
    id: 4101 + index,
    uid,
    brand: 11842,
    price: '250.00',
    aff_ba: '10',
    aff_ba_unit: '%',
    coupon_discount: 15,
    product: `<p>Three things from the range, with pictures for ${first.title}.</p>`,
    remarks: ['', ''],
    status: 'pending',
    ...placement,
  }))
})
