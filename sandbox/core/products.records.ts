import { brands, type Brand } from './brands.records'
import { daysAgo } from './dates'
import { convert } from './lists'
import { rare, resold, stock, wareOf } from './product-samples'
import type { Random } from './random'
import { toCents } from './sums'
import { untouched } from './untouched'
import { records, type World } from './world'

/** One product of a brand's feed. Both sides read it, so what a brand changes its partners see. */
export interface Product {
  /** Never repeats, whatever the feed. */
  id: number
  /** Id of the brand's programme. */
  brand: number
  feed: 'dtc' | 'amazon' | 'walmart' | 'tiktok'
  /** The ASIN on Amazon. Never repeats within a brand. */
  sku: string
  name: string
  /** HTML. */
  description: string
  url: string
  /** May be a path of this server: answer it through `wholeAddress`. */
  image: string
  /** As entered; `pricesOf` gives dollars. */
  ori_price: number
  /** 0 when there is none. */
  ori_old_price: number
  ori_currency: string
  /** First and last day of the lower price, counted from today. */
  discountDays?: [from: number, to: number]
  /** Id of a second-level category of the platform. */
  category: number
  /** The brand's own category. */
  category_name: string
  /** The make. */
  brand_name: string
  availability: 'IN_STOCK' | 'OUT_STOCK' | 'PRE_ORDER'
  gtin: string
  mpn: string
  custom1: string
  custom2: string
  custom3: string
  /** Which step the partner's drawer begins with; 0 leaves it to the partner's standing with the brand. */
  apply_style: 0 | 1 | 2
  /** 3: links have no choice of target; 4: they lead to the product's page only. */
  source_type: number
  can_build_track_url: boolean
  hasCommission: boolean
  /** Creators may get it for nothing, in whichever campaign. */
  isFreeSample?: boolean
  /** No longer in the feed, though orders and old links still name it. */
  isWithdrawn: boolean
  /** Stars and their number, on Amazon and Walmart. */
  rating: number
  reviews: number
  /** Code of the Amazon marketplace. This and the rest are empty in other feeds. */
  marketplace: string
  amazon_shop_id: number
  /** Shared by the variations of a listing. */
  parent_asin: string
  manual_update_status: 0 | 1
  bestsellers_rank: { category: string; rank: number; prev_rank: number }[]
}

const amazon: Record<string, { shop: number; host: string; currency: string }> = {
  US: { shop: 1, host: 'amazon.example', currency: 'USD' },
  UK: { shop: 2, host: 'amazon-uk.example', currency: 'GBP' },
  DE: { shop: 3, host: 'amazon-de.example', currency: 'EUR' },
}
const VARIATIONS = 23

function onAmazon(brand: Brand, marketplace: string, nth: number, random: Random): Partial<Product> {
  const { shop, host, currency } = amazon[marketplace]!
  // From the id, since several brands' names begin alike.
  const letters = (brand.id === 13304 ? 'FEN' : brand.id.toString(36).toUpperCase()) + marketplace
  const asin = (number: number) => `B0${letters}${String(number).padStart(3, '0')}`
  const isVariation = brand.id === 13304 && marketplace === 'US' && nth < VARIATIONS
  const rank = random.whole(3, 4000)
  const { category_name: category } = wareOf(brand, nth)
  return {
    sku: asin(nth + 1),
    parent_asin: asin(isVariation ? 500 : 501 + Math.floor(nth / 2)),
    url: `https://www.${host}/dp/${asin(nth + 1)}`,
    ori_currency: currency,
    marketplace,
    amazon_shop_id: brand.id * 10 + shop,
    bestsellers_rank: nth % 5 === 4 ? [] : [{ category, rank, prev_rank: rank + random.whole(-2, 4) }],
  }
}

function sample(brand: Brand, feed: Product['feed'], nth: number, random: Random): Omit<Product, 'id'> {
  const ware = wareOf(brand, nth)
  const ori_price = random.whole(9, 180) - random.pick([0, 0.01, 0.5])
  const isRated = feed === 'amazon' || feed === 'walmart'
  const shop = feed === 'dtc' ? brand.site_url : `https://www.${feed}.example/${brand.id}`
  return {
    ...ware,
    brand: brand.id,
    feed,
    description: `<p>${ware.name} by ${brand.sitename}.</p><p>${brand.about}</p>`,
    url: `${shop}/products/${ware.sku.toLowerCase()}`,
    ori_price,
    ori_old_price: random.chance(0.3) ? Math.ceil(ori_price * random.pick([1.15, 1.15, 1.4, 2.1, 4.2])) : 0,
    ori_currency: brand.currency,
    category: brand.category,
    brand_name: nth % 7 === 6 ? `${brand.sitename} Workshop` : brand.sitename,
    availability: nth % 17 === 16 ? 'OUT_STOCK' : nth % 23 === 22 ? 'PRE_ORDER' : 'IN_STOCK',
    gtin: `00${brand.id}${random.whole(100_000, 999_999)}`,
    mpn: `M${1001 + nth}`,
    custom1: '',
    custom2: '',
    custom3: '',
    apply_style: 0,
    source_type: 1,
    can_build_track_url: true,
    hasCommission: true,
    isWithdrawn: false,
    isFreeSample: nth === 3 || nth === 4,
    rating: isRated ? random.whole(18, 50) / 10 : 0,
    reviews: isRated ? Math.floor(6000 * random.next() ** 3) : 0,
    marketplace: '',
    amazon_shop_id: 0,
    parent_asin: '',
    manual_update_status: 0,
    bestsellers_rank: [],
  }
}

export const products = records('products', (world, random): Product[] => {
  const all = world.get(untouched).get(brands)
  return stock
    .flatMap(([feed, marketplace, counts]) =>
      Object.entries(counts).flatMap(([id, count]) => {
        const brand = all.find((one) => one.id === Number(id))!
        return Array.from({ length: count }, (_, nth) => ({
          ...sample(brand, feed, nth, random),
          ...(marketplace && onAmazon(brand, marketplace, nth, random)),
        }))
      }),
    )
    .map((product) => (resold.inPlaceOf.includes(product.sku) ? { ...product, sku: resold.sku } : product))
    .map((product, index) => ({ id: 100_001 + index, ...product, ...structuredClone(rare[product.sku]) }))
})

/** What is on offer: of one brand, in one feed, or all. */
export const productsOf = (world: World, { brand, feed }: Partial<Pick<Product, 'brand' | 'feed'>> = {}) =>
  world
    .get(products)
    .filter((one) => !one.isWithdrawn && (!brand || one.brand === brand) && (!feed || one.feed === feed))

/** The prices in dollars and the discount, as both sides answer them. */
export function pricesOf({ ori_price, ori_old_price, ori_currency, discountDays }: Product) {
  const [from, to] = discountDays?.map((days) => daysAgo(-days).format('YYYY-MM-DD')) ?? []
  return {
    price: toCents(convert(ori_price, ori_currency)),
    old_price: toCents(convert(ori_old_price, ori_currency)),
    currency: 'USD',
    discount: (ori_old_price > ori_price ? 100 - (100 * ori_price) / ori_old_price : 0).toFixed(2),
    discount_start_date: from,
    discount_end_date: to,
  }
}

const labels = records('product-labels', () => new Map<string, number>())

/** The id of a brand's own category or of a make. Brands type these freely, so a name gets one when first met. */
export function labelId(world: World, name: string) {
  const known = world.get(labels)
  if (!known.has(name)) known.set(name, 3001 + known.size)
  return known.get(name)!
}
