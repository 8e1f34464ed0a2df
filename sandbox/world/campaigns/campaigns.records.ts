/*
 * Makes the sample campaigns of all brands and answers simple questions about them. `toldOf`
 * decides how many campaigns a brand gets and what is special about each; `sample` lays that over
 * common defaults and adds links, a coupon, products and tasks. Dates are counted from the
 * present, so the samples stay running or ended whenever the world is made. Other code finds a
 * campaign by `fields.id`, which comes from its position in the list.
 */
import type { CampaignCoupon, CampaignRecord, CampaignTask } from '@/brand/campaigns/records'
import {
  brands,
  brandUsers,
  creatives,
  daysAgo,
  inDays,
  now,
  productsOf,
  records,
  type Brand,
  type World,
} from '~sandbox/core'
import { programmes } from '../catalogue/catalogue.records'

/** A campaign's link to a creative. */
export interface Link {
  /**
   * The link's own number; the creative's is in `creative`.
   */
  id: number
  creative: number
  isCover: boolean
}

export interface Campaign {
  /** Id of the brand's programme. */
  brand: number
  /**
   * Unix time in seconds, like the start and end in `fields`.
   */
  created: number
  /** As the brand reads them. */
  fields: CampaignRecord
  links: Link[]
  coupons: CampaignCoupon[]
  products: number[]
  tasks: CampaignTask[]
}

const SCRIPT = '<script>alert("From the brand")</script>'
/**
 * Days from now, negative for the past: `span(-14, 40)` began two weeks ago and has 40 days left.
 */
const span = (from: number, to: number) => ({ start_time: inDays(from).unix(), end_time: inDays(to).unix() })

const customCoupons = {
  is_custom_coupon: '1',
  is_coupon_attribution: '1',
  coupon_commission_lower: '2.00',
  coupon_commission_upper: '6.00',
  coupon_commission_type: 'percent',
} as const

/**
 * Each row holds just what differs from the defaults in `sample`. The names at the end become
 * campaigns that are over: the first ran from 70 to 30 days ago, the seventh from 250 to 210 days
 * ago.
 */
const showcase: Partial<CampaignRecord>[] = [
  { name: 'Winter tables' },
  // Long enough for all that its sample partners have done.
  { name: 'Slow breakfasts', ...span(-14, 40) },
  {
    name: 'Twelve tables in December, laid by twelve people who would rather cook for friends than go out',
    description: `One table a day, until the holidays. ${SCRIPT}`,
    gift_card_amount_lower: '20.00',
    gift_card_amount_upper: '50.00',
    target_description: 'People who cook for guests at least once a month.',
    dos: `Show the wood in daylight. ${SCRIPT}`,
    donts: 'No dishwashers in the picture.',
    terms_and_conditions: 'Posts stay up for a year.',
    terms_and_conditions_file: '/sandbox/files/feed.xml',
    ...customCoupons,
  },
  {
    name: 'Tables of Hamburg',
    currency_id: '1',
    location: [{ country_id: 6, city: 'Hamburg' }],
    ...customCoupons,
  },
  { name: 'Linen for spring', ...span(20, 60) },
  ...[
    'Autumn bowls',
    'Picnic boards',
    'Gifts under $50',
    'Bread week',
    'First kitchens',
    'Soup season',
    'Market days',
  ].map((name, nth) => ({ name, ...span(-70 - nth * 30, -30 - nth * 30) })),
]

/**
 * Ended 40 days ago, so `isOngoing` leaves it out.
 */
const lastSeason = { name: 'Last season', ...span(-90, -40) }

/** By brand: every kind, more than a page of a hundred, and none. */
const special: Record<number, Partial<CampaignRecord>[]> = {
  11842: showcase,
  11843: [
    ...Array.from({ length: 120 }, (_, nth) => ({ name: `Recipe of the week ${nth + 1}` })),
    lastSeason,
  ],
  12118: [],
}

function sample(world: World, brand: Brand, id: number, told: Partial<CampaignRecord>): Campaign {
  // `told` is spread last and wins over the defaults. The code below reads the dates from
  // `fields`, so tasks and `created` follow a campaign's own span.
  const fields: CampaignRecord = {
    id,
    name: `A week with ${brand.sitename}`,
    currency_id: '2',
    amount_total: '8000.00',
    ...span(-2, 40),
    description: brand.about,
    objective: 'Be seen by people who have not heard of us yet.',
    pay_per_content_amount_lower: '150.00',
    pay_per_content_amount_upper: '1200.00',
    cps_lower: '2.00',
    cps_upper: brand.commission.toFixed(2),
    cps_type: 'percent',
    gift_card_amount_lower: '0.00',
    gift_card_amount_upper: '0.00',
    free_product_enable: 1,
    platforms: [],
    location: [1, 4, 3].map((country_id) => ({ country_id })),
    gender: 'All',
    age_lower: 25,
    age_upper: 54,
    interests: 'Home, cooking, design',
    is_custom_coupon: '0',
    is_coupon_attribution: '0',
    ...told,
  }
  const own = world.get(creatives).filter((one) => one.brand === brand.id && one.type !== 'COUPON')
  // Campaign 3102 gets the tasks 31020 and 31021. The first asks for one piece at 300.00, the
  // second for two at 0.00. Review closes 21 days after the start, at 86,400 seconds a day. Links
  // are numbered the same way, so an id is unique only within its own list.
  const task = (format: string, platform: string, nth: number): CampaignTask => ({
    id: id * 10 + nth,
    format,
    platform,
    quantity: nth + 1,
    suggested_price: nth ? '0.00' : '300.00',
    hashtags: 'ad,atourtable',
    deadline_review_start: fields.start_time,
    deadline_review_end: Number(fields.start_time) + 21 * 86_400,
    deadline_post_start: fields.start_time,
    deadline_post_end: fields.end_time,
    allow_delete: nth,
  })
  // `created` is six days ago, or the start if that is earlier, so no campaign starts before it
  // was created. The cover is the link at place `id % 3`: the third for 3101, the first for 3102.
  // A brand with too few creatives gets no cover.
  return {
    brand: brand.id,
    created: Math.min(Number(fields.start_time), daysAgo(6).unix()),
    fields,
    links: own
      .slice(0, 5)
      .map((one, nth) => ({ id: id * 10 + nth, creative: one.id, isCover: nth === id % 3 })),
    coupons: [{ id, code: `TABLE${id}`, discount: '12.50', discount_type: 'percent', desc: 'For followers' }],
    products: productsOf(world, { brand: brand.id })
      .slice(0, 5)
      .map((one) => one.id),
    tasks: [task('Video', 'Instagram,TikTok,Youtube', 0), task('Image', 'Instagram', 1)],
  }
}

/** The newest first. */
export const campaigns = records('campaigns', (world): Campaign[] => {
  const busy = new Set(
    world.get(programmes).flatMap(({ id, hasSampleCampaigns }) => (hasSampleCampaigns ? [id] : [])),
  )
  const managed = new Set(world.get(brandUsers).flatMap((user) => user.brands))
  // The order matters: an entry in `special` wins even when it is empty, as `??` passes over only
  // null and undefined. Next, a new brand gets none, a busy one gets two, and one that some user
  // manages gets one.
  const toldOf = ({ id, isNew }: Brand) =>
    special[id] ?? (isNew ? [] : busy.has(id) ? [{}, lastSeason] : managed.has(id) ? [{}] : [])
  // Flattened before it is numbered, so ids run on from 3101 across brands. Sample bills name
  // campaign 3102, so a change in the order of brands or in `showcase` can move that number to
  // another campaign.
  return world
    .get(brands)
    .flatMap((brand) => toldOf(brand).map((told) => ({ brand, told })))
    .map(({ brand, told }, nth) => sample(world, brand, 3101 + nth, told))
})

/**
 * A campaign that ends this very second is over. The start isn't looked at, so one that is yet to
 * begin counts as ongoing.
 */
export const isOngoing = ({ fields }: Campaign) => Number(fields.end_time) > now()

export const ongoingCampaigns = (world: World, brand: number) =>
  world.get(campaigns).filter((one) => one.brand === brand && isOngoing(one))

/** May be a path of this server. */
export function coverOf(world: World, { links }: Campaign) {
  // Blank when there is no cover, its creative is gone or it has no image.
  const cover = links.find(({ isCover }) => isCover)
  return (cover && world.get(creatives).find(({ id }) => id === cover.creative)?.images[0]?.image_url) ?? ''
}
