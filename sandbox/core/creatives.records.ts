/*
 * Builds a world's sample creatives from its brands and picks those that a partner gets. Helpers
 * make partial entries with a type, a title and an id; `creatives` then lays them over defaults
 * and moves each end to the last second of a day at the brand's place. Dates are fixed when the
 * records are built, but the status is worked out from the clock at each call. `creativesFor`
 * keeps active entries that are public or open to one of the given channels.
 */
import { brands, type Brand } from './brands.records'
import { now } from './dates'
import { lastSecondOf } from './days'
import { popular } from './relations.records'
import { records, type World } from './world'

/**
 * An address may come without its measures, as in the coupon "PAIR", so don't rely on a width
 * because there is a picture.
 */
export interface CreativeCoupon {
  coupon_code: string
  description: string
  restrictions: string
  keywords: string
  image_url_1?: string
  width_1?: number
  height_1?: number
  size_1?: number
  image_url_2?: string
  width_2?: number
  height_2?: number
  size_2?: number
}

/** What a brand gives its partners to show. Of the four lists only its own type's has an entry. */
export interface Creative {
  id: number
  /** Id of the brand's programme. */
  brand: number
  type: 'TEXT' | 'IMAGE' | 'COUPON' | 'VIDEO'
  /** "1" leads to the brand's own shop, "2" to Amazon. */
  brand_type: '1' | '2'
  title: string
  category: string
  link: string
  privacy: 'PUBLIC' | 'PRIVATE'
  /** The channels that may use a private one. */
  private_site_ids: number[]
  /** Unix seconds. */
  start_time: number
  end_time: number
  created_time: number
  updated_time: number
  /**
   * 0 for brands that aren't on Amazon.
   */
  amazon_shop_id: number
  asin: string
  /** "<url>" and "</url>" mark the words that are the link. */
  texts: { text: string }[]
  /** Pictures may be paths of this server: answer them through `wholeAddress`. */
  images: { image_url: string; width: number; height: number; size: number; alternate: string }[]
  coupons: CreativeCoupon[]
  videos: { url: string; width: number; height: number; duration: number }[]
}

type Told = Pick<Creative, 'type' | 'title'> & Partial<Creative>

/**
 * Exact to the second, unlike `inDays` of dates.ts, which gives a dayjs at noon by default.
 */
const inDays = (days: number) => now() + days * 86_400
const picture = (name: string) => `/sandbox/files/banner-${name}.png`

const banner = (title: string, name: string, category = ''): Told => ({
  type: 'IMAGE',
  title,
  category,
  images: [{ image_url: picture(name), width: 300, height: 250, size: 45_000, alternate: title }],
})
const text = (title: string, text: string): Told => ({ type: 'TEXT', title, texts: [{ text }] })
const coupon = (
  title: string,
  coupon_code: string,
  description: string,
  more?: Partial<CreativeCoupon>,
): Told => ({
  type: 'COUPON',
  title,
  category: 'Home',
  coupons: [
    { coupon_code, description, restrictions: 'Once for each customer', keywords: 'winter', ...more },
  ],
})

/**
 * The position gives title and id: the third is "Text 3", with the brand's id * 100 + 12.
 */
const texts = [
  '<b>Sale</b><script>alert("From the brand")</script> <i onclick="alert(1)">ends on Sunday</i>',
  '<url>Boards</url> that last',
  'Free delivery <url>this week</url>',
  'Made from ash and flax',
  'Gifts under $50',
  'The bowl that everybody asks about, now also in the size for a family with guests',
]

/** What runs now, for every partner. */
function usual({ id }: Brand): Told[] {
  // Brand 14084 gets banners from 1408401, texts from 1408410 and coupons from 1408420. The lists
  // must stay short enough not to run into the next range; `odd` starts at 30.
  const numbered = (first: number, list: Told[]) =>
    list.map((one, nth) => ({ ...one, id: id * 100 + first + nth }))
  const banners = [
    banner('Winter 1', 'home', 'Home'),
    banner('Winter 2', 'coffee'),
    banner('Winter 3', 'audio', 'Gifts'),
  ]
  const shown = { image_url_1: picture('home'), width_1: 300, height_1: 250, size_1: 45_000 }
  const coupons = [
    coupon('10% off', 'TEN', 'On everything but gift cards.', shown),
    coupon('Free delivery', 'SHIPFREE', 'No postage in the United States.'),
  ]
  // An even id brings texts, and one that 4 divides brings coupons too; the popular brand has
  // coupons whatever its id.
  return [
    ...numbered(1, banners),
    ...numbered(10, id % 2 ? [] : texts.map((words, nth) => text(`Text ${nth + 1}`, words))),
    ...numbered(20, id === popular || id % 4 === 0 ? coupons : []),
  ]
}

/** Pages of each kind that ida doesn't get: past, coming, and private to the channel of Thrift Pilot. */
function archive(): Told[] {
  const weeks = Array.from({ length: 60 }, (_, nth) => nth + 1).flatMap((week) => {
    // The numbers are days. Week 3 runs from 3 days ago to 3 days ahead, week 1 ran from 10 days
    // ago until yesterday, and week 2 starts in 2 days and ends in 11. Moving week 1's end to the
    // end of its day still leaves it expired, as that day is over.
    const [from, to] = week % 3 === 0 ? [-week, week] : week % 3 === 1 ? [-week - 9, -week] : [week, week + 9]
    const title = `Week ${week}`
    return [
      banner(title, ['home', 'coffee', 'audio'][week % 3]!),
      text(title, `The offer of <url>week ${week}</url>`),
      coupon(title, `WEEK${week}`, `${5 + (week % 4) * 5}% off the offer of the week.`),
    ].map((one): Told => ({
      ...one,
      category: ['', 'Home', 'Gifts', 'Sale'][week % 4],
      start_time: inDays(from),
      end_time: inDays(to),
      created_time: inDays(-80 - week),
      ...(week % 3 === 0 && { privacy: 'PRIVATE', private_site_ids: [70_006] }),
    }))
  })
  const film = { url: '/sandbox/files/film.webm', width: 320, height: 180, duration: 2 }
  const all: Told[] = [...weeks, { type: 'VIDEO', title: 'How a board is made', videos: [film] }]
  // Three entries a week and the film take 2000001 to 2000181, so no brand with creatives may have
  // the id 20000 or 20001, whose own ranges lie in there.
  return all.map((one, nth) => ({ ...one, id: 2_000_001 + nth }))
}

/** Copper Works has what happens rarely. */
const ODD_ONE = 14084
function odd(): Told[] {
  const two = banner('Two pictures', 'coffee')
  // The link with a bare "%-" makes `decodeURI` throw, and "No picture" keeps the empty `images`
  // of the defaults.
  const all: Told[] = [
    { ...two, images: [...two.images!, ...banner('Second', 'audio').images!] },
    { ...banner('Half price', 'home'), link: 'https://copper.example/50%-off' },
    { type: 'IMAGE', title: 'No picture' },
    banner('Spring', 'audio'),
    coupon('Two pictures', 'PAIR', 'Two for one.', {
      image_url_1: picture('home'),
      image_url_2: picture('audio'),
    }),
  ]
  return all.map((one, nth) => ({ ...one, id: ODD_ONE * 100 + 30 + nth }))
}

export const creatives = records('creatives', (world): Creative[] =>
  world.get(brands).flatMap((brand) => {
    const told = brand.isNew ? [] : [...usual(brand), ...(brand.id === popular ? archive() : [])]
    if (brand.id === ODD_ONE) told.push(...odd())
    const isAmazon = brand.special_type === 'AMAZON'
    // The order matters: an entry's own values replace the defaults, and `end_time` comes last
    // because the entry's raw end would otherwise undo the rounding.
    return told.map((one) => ({
      id: 0,
      brand: brand.id,
      brand_type: isAmazon ? '2' : '1',
      category: '',
      link: `${brand.site_url}/sale?season=winter&sort=new`,
      privacy: 'PUBLIC',
      private_site_ids: [],
      start_time: inDays(-10),
      created_time: inDays(-12),
      updated_time: one.created_time ?? inDays(-12),
      amazon_shop_id: isAmazon ? brand.id * 10 + 1 : 0,
      asin: '',
      texts: [],
      images: [],
      coupons: [],
      videos: [],
      ...one,
      end_time: lastSecondOf(brand, one.end_time ?? inDays(80)),
    }))
  }),
)

/**
 * With start 100 and end 200, it is scheduled at 99, active from 100 to 199 and expired at 200.
 */
export function creativeStatus({ start_time, end_time }: Creative): 'Scheduled' | 'Active' | 'Expired' {
  return end_time <= now() ? 'Expired' : start_time > now() ? 'Scheduled' : 'Active'
}

/** What a partner with these approved channels gets of a brand's creatives. */
export const creativesFor = (world: World, brand: number, channels: number[]) =>
  world
    .get(creatives)
    .filter((one) => one.brand === brand && creativeStatus(one) === 'Active')
    .filter((one) => one.privacy === 'PUBLIC' || one.private_site_ids.some((id) => channels.includes(id)))
