/*
 * Joins the world's products with the partner's catalogue and turns the pairs into searchable
 * pages, rows and an export. Data starts in offersIn, which leaves out products whose brand is not
 * in the catalogue. searchOffers then filters and sorts the pairs, and pageOf cuts out a page,
 * makes rows with productRow and adds the brands' standing. exportFeed skips the search and takes
 * the feed as offersIn gives it.
 */
import { pick } from 'es-toolkit'
import type { BrandStanding, DatafeedListAnswer, SentProduct } from '@/partner/offers/records'
import {
  csvFile,
  labelId,
  page,
  pricesOf,
  productsOf,
  refuse,
  relations,
  startExport,
  wholeAddress,
  type Input,
  type PartnerCall,
  type Product,
} from '~sandbox/core'
import { catalogue, isFree, sites, type Entry } from '../catalogue/catalogue'
import { specialRuleFor } from '../earnings/rates'
import { favoriteCount, isFavorite } from './favorites.records'

/** A product with what its brand is to the partner. */
export interface Offer {
  product: Product
  entry: Entry
}

/** The products of running programmes. */
export function offersIn(call: PartnerCall, feed?: Product['feed']): Offer[] {
  // Keyed by brand id, so each product finds its entry with one lookup. The products of a brand
  // share one entry object, which standingWith relies on.
  const entries = new Map(catalogue(call).map((entry) => [entry.brand.id, entry]))
  return productsOf(call.world, { feed }).flatMap((product) => {
    const entry = entries.get(product.brand)
    return entry ? [{ product, entry }] : []
  })
}

export function standingWith(call: PartnerCall, offers: Offer[]): Required<Omit<BrandStanding, 'notJoin'>> {
  // The Set compares by identity: ten offers of one brand, made by one offersIn call, count as one
  // entry here.
  const entries = [...new Set(offers.map(({ entry }) => entry))]
  const idsOf = (fits: (entry: Entry) => boolean) => entries.filter(fits).map(({ brand }) => brand.m_id)
  // A brand can be in several of these at once, for instance joined and canApply while one of its
  // sites has no apply_status yet. The lists hold m_id values, not brand ids, and reApply has a
  // key only for declined brands.
  return {
    joined: idsOf(({ lists }) => lists.has('my_brand')),
    applying: idsOf(({ lists }) => lists.has('applied')),
    canApply: idsOf((entry) => !entry.mine.length || sites(call, entry).some((site) => !site.apply_status)),
    reApply: Object.fromEntries(
      entries
        .filter(({ lists }) => lists.has('declined'))
        .map(({ brand, mine }) => [brand.m_id, mine.some(isFree)]),
    ),
  }
}

/**
 * Compares objects, not ids, so a copy of the product would end in the refusal.
 */
export const offerOf = (call: PartnerCall, product: Product) =>
  offersIn(call).find((offer) => offer.product === product) ?? refuse(1, 'This brand has left')

/** Joined with some channels there is a choice; with all of them only links are left. */
export function applyStyleOf(call: PartnerCall, offer: Offer) {
  const { joined, canApply } = standingWith(call, [offer])
  // A style set on the product wins, but 0 falls through to the brand's standing: 0 without a
  // joined channel, 1 if joined and able to apply with more, 2 if joined with nothing left to
  // apply for.
  return offer.product.apply_style || (!joined.length ? 0 : canApply.length ? 1 : 2)
}

export const promotionTags = ['Rollback', 'Clearance', 'Best seller'].map((name, nth) => ({
  id: nth + 1,
  code: name.toUpperCase().replace(' ', '_'),
  name,
}))
/**
 * Tags 1, 2 and 3 go to ids divisible by 3, 4 and 5. Product 12 gets the first two, product 60
 * gets all three.
 */
export const tagsOf = ({ id, feed }: Product) =>
  feed === 'walmart' ? promotionTags.filter((tag) => id % (tag.id + 2) === 0) : []
const hasVantor = ({ id, feed }: Product) => feed === 'walmart' && id % 2 === 0

/** Pays by the piece; the others pay a share. */
const FIXED_PAYER = 9821
const DOLLAR = 2

/**
 * Asks for no more of the call than world, request and the partner's uid, so that callers without
 * a full PartnerCall can make rows too.
 */
export function productRow(
  call: Pick<PartnerCall, 'world' | 'request'> & { partner: { uid: number } },
  { product, entry: { brand } }: { product: Product; entry: Pick<Entry, 'brand'> },
): SentProduct {
  const { id } = product
  const prices = pricesOf(product)
  // A price of 80 at a rate of 5 gives a commission of "4.00"; toFixed makes it text.
  const share = (rate: number, aff_ba_unit: string) => ({
    aff_ba: rate,
    aff_ba_unit,
    aff_commission: ((prices.price * rate) / 100).toFixed(2),
  })
  const approved = call.world
    .get(relations)
    .filter((one) => one.uid === call.partner.uid && one.brand === brand.id && one.status === 'adopt')
  // A special rule replaces the brand's commission, even with a rate of 0, because ?? only passes
  // over null and undefined.
  const rate = Number(specialRuleFor(call.world, brand, product, approved)?.aff_ba ?? brand.commission)
  const fixed = { aff_ba: '4.50', aff_ba_unit: 'ORIC', aff_commission: '4.50' }
  return {
    ...pick(product, ['id', 'name', 'description', 'url', 'sku', 'category_name', 'brand_name']),
    ...pick(product, ['availability', 'custom1', 'custom2', 'custom3']),
    ...prices,
    m_id: brand.m_id,
    image: wholeAddress(call, product.image),
    currency_id: DOLLAR,
    brand_logo: wholeAddress(call, brand.logo),
    sitename: brand.sitename,
    site_url: brand.site_url,
    average_rating: product.rating,
    reviews_count: product.reviews,
    is_favorite: isFavorite(call.world, call.partner.uid, id),
    favorite_num: favoriteCount(call.world, id),
    is_amazon: product.feed === 'amazon',
    ...(product.hasCommission && {
      norm: brand.id === FIXED_PAYER ? fixed : share(rate, 'COMM'),
    }),
    ...(hasVantor(product) && { av_norm: share(brand.commission + 2.5, '%') }),
  }
}

/** "75-150", or "1000-" without an upper bound. */
export function isWithin(input: Input, field: string, value: number) {
  // Both bounds are inclusive. "-50" splits into an empty lower bound and 50, so it runs from 0 to
  // 50; an empty text lets through everything from 0 up.
  const [least, most] = input.text(field).split('-')
  return value >= Number(least || 0) && value <= Number(most || Infinity)
}

/**
 * An offer has to pass every condition, though one matching tag is enough for tag_ids. Amazon
 * products skip the price range.
 */
function fits({ world, input }: PartnerCall, { product, entry }: Offer) {
  const { price, discount } = pricesOf(product)
  return (
    input.allows('m_id', entry.brand.m_id) &&
    input.allows('categories', product.category) &&
    input.allows('product_category_ids', labelId(world, product.category_name)) &&
    input.allows('availability', product.availability) &&
    input.allows('affiliate_type', hasVantor(product) ? 'affiliate_vantor' : 'attribution') &&
    (!input.has('tag_ids') || tagsOf(product).some(({ id }) => input.allows('tag_ids', id))) &&
    (product.feed === 'amazon' || isWithin(input, 'price_range', price)) &&
    isWithin(input, 'reviews_range', product.reviews) &&
    Number(discount) >= input.number('min_discount') &&
    product.rating >= input.number('min_rating') &&
    input.finds('sku', product.sku) &&
    input.finds('keywords', product.name, product.brand_name, product.category_name)
  )
}

const sortKeys: Record<string, (offer: Offer, call: PartnerCall) => number> = {
  createdTime: ({ product }) => product.id,
  // Scatters the products without a stored date, the same way each time: id 10 gives 370 % 101 =
  // 67.
  updatedTime: ({ product }) => (product.id * 37) % 101,
  price: ({ product }) => pricesOf(product).price,
  discount: ({ product }) => Number(pricesOf(product).discount),
  average: ({ product }) => product.rating,
  rating: ({ product }) => product.rating,
  reviews: ({ product }) => product.reviews,
  commissionRate: ({ entry }) => entry.brand.commission,
  // Left undivided by 100, since only the order counts. Special rules play no part here, so the
  // order can differ from the commissions in the rows.
  commissionValue: ({ product, entry }) => pricesOf(product).price * entry.brand.commission,
  likes: ({ product }, { world }) => favoriteCount(world, product.id),
}

/** What the filters leave of one of a feed's lists ("my", "favorite" or all), in the order asked for. */
export function searchOffers(call: PartnerCall, feed: Product['feed'], list: string) {
  // "price_desc" gives the key price and the direction desc; any other direction sorts upwards.
  // Keys in sortKeys must therefore do without an underscore.
  const [key = '', direction] = call.input.text('sort').split('_')
  // Unsorted, the brands take turns.
  const valueOf = sortKeys[key] ?? (({ product }: Offer) => Number(product.sku.slice(-3)))
  // The filters return new arrays, so the sort in place cannot reorder the world's own products.
  return offersIn(call, feed)
    .filter(({ entry }) => list !== 'my' || entry.lists.has('my_brand'))
    .filter(({ product }) => list !== 'favorite' || isFavorite(call.world, call.partner.uid, product.id))
    .filter((offer) => fits(call, offer))
    .sort((one, other) => (valueOf(one, call) - valueOf(other, call)) * (direction === 'desc' ? -1 : 1))
}

export function pageOf(call: PartnerCall, offers: Offer[]): DatafeedListAnswer {
  const { data, total_size } = page(offers, call.input, 10)
  // Rows and standing cover this page alone, so a brand that first turns up on the next page is
  // missing from applyStatus.
  return {
    data: data.map((offer) => productRow(call, offer)),
    applyStatus: standingWith(call, data),
    total_size,
  }
}

export function exportFeed(call: PartnerCall, feed: Product['feed'], title: string) {
  const rows = offersIn(call, feed).map(({ product, entry }) => ({
    ...pick(product, ['sku', 'name', 'url', 'ori_price', 'ori_currency']),
    brand: entry.brand.sitename,
  }))
  startExport(call, title, csvFile(`${feed}-products.csv`, rows))
}
