/*
 * Turns products and their promotions into what partners see of Amazon offers: rows, details,
 * promo codes and filters. `amazonRow` extends the common product row, while the answers for codes
 * and promotions share `termsOf` for local times and `isMine` for who may see a code. Several
 * traits are derived from the product's id, so they stay the same from call to call, and rows and
 * filters use the same helpers to agree with each other.
 */
import { pick } from 'es-toolkit'
import type { AmazonProduct, ProductPromoCode, ProductPromotion } from '@/partner/offers/amazon/records'
import {
  channels,
  day,
  pricesOf,
  productsOf,
  type Brand,
  type PartnerCall,
  type Product,
} from '~sandbox/core'
import { clockIn, zoneOf } from '../amazon/promotions/clock'
import { amazonTree } from '../catalogue/filters'
import { isWithin, productRow, type Offer } from './products'
import { discountedPrice, promoCodesOf, promotionsOf, statusOf, type Promotion } from './promotions.records'

export const marketplaces = [
  { code: 'US', name: 'United States', site: 'amazon.example' },
  { code: 'UK', name: 'United Kingdom', site: 'amazon-uk.example' },
  { code: 'DE', name: 'Germany', site: 'amazon-de.example' },
  { code: 'CA', name: 'Canada', site: 'amazon-ca.example' },
]

const signs: Record<string, string> = { USD: '$', GBP: '£', EUR: '€' }
/**
 * Used by the row for `cv_comm` and by the `has_cv` filter; change it here and both follow.
 */
const hasVantor = ({ id }: Product) => id % 4 === 0
const isChoice = ({ id }: Product) => id % 6 === 0

/**
 * Includes the product itself if it is in the feed, so a product without siblings gives one and
 * not zero.
 */
export const variationsOf = ({ world }: PartnerCall, { brand, parent_asin }: Product) =>
  productsOf(world, { brand, feed: 'amazon' }).filter((one) => one.parent_asin === parent_asin)

/**
 * Each brand once, however many of its products are among the offers.
 */
export const notJoined = (offers: Offer[]) => ({
  notJoin: [
    ...new Set(
      offers.filter(({ entry }) => !entry.lists.has('my_brand')).map(({ entry }) => entry.brand.m_id),
    ),
  ],
})

export function amazonRow(call: PartnerCall, offer: Offer): AmazonProduct {
  const { product, entry } = offer
  const { id, ori_price, bestsellers_rank } = product
  const { price, discount } = pricesOf(product)
  // Both come out as text with two decimals: 12.5 percent of 40 gives "12.50" and "5.00".
  const share = (of: number, rate: number) => ({
    commission_rate: rate.toFixed(2),
    commission_value: ((of * rate) / 100).toFixed(2),
  })
  // The first promotion alone makes the badge; without one, `lead` and the badge are undefined.
  const [lead] = promotionsOf(call.world, id)
  const siblings = variationsOf(call, product).length
  // The common commission is reckoned on `ori_price`, the two extra ones on `price`.
  // `recent_sales` grows by 50 for each full 500 reviews, so 1200 reviews give "100+", while
  // exactly 500 give an empty text. A lone product reports 0 variants.
  return {
    ...pick(productRow(call, offer), [
      'id',
      'm_id',
      'sku',
      'name',
      'image',
      'url',
      'brand_logo',
      'sitename',
      'site_url',
      'is_favorite',
      'favorite_num',
    ]),
    ...share(ori_price, entry.brand.commission),
    commission_type: 1,
    ori_currency_symbol: signs[product.ori_currency],
    ori_price,
    ori_old_price: product.ori_old_price,
    discount,
    cv_comm: hasVantor(product) ? { ...share(price, 12.5), commission_unit: '%' } : null,
    acc_info:
      id % 5
        ? null
        : {
            ...share(price, 15),
            remaining_budget: '4200.00',
            timezone: 'PST',
            start_date: day(10),
            end_date: day(-20),
          },
    promotion_badge: lead && {
      promotion_type: lead.type,
      status: statusOf(lead),
      ...pick(lead, ['discount_type', 'discount_value']),
    },
    is_amazons_choice: isChoice(product),
    bestsellers_rank: bestsellers_rank[0]?.rank ?? 0,
    bestsellers_rank_list: bestsellers_rank,
    amazon_rating: product.rating,
    amazon_reviews: product.reviews,
    recent_sales:
      product.reviews > 500 ? `${Math.floor(product.reviews / 500) * 50}+ bought in past month` : '',
    variant_count: siblings > 1 ? siblings : 0,
  }
}

/**
 * Derived from the brand's id, so brand 7 has storefront 71.
 */
export const storefrontOf = ({ id }: Brand) => id * 10 + 1

/** What the detail tells beyond the row. */
export const amazonDetail = ({ product, entry }: Offer) => ({
  ...pick(product, ['category_name', 'availability', 'brand_name']),
  brand_id: entry.brand.id,
  amazon_country_code: product.marketplace,
  track_setup_id: storefrontOf(entry.brand),
  shop_brand_type: entry.programme.shop_brand_type,
})

/**
 * Dates and times are told by the marketplace's own clock, so one moment may fall on different
 * days in two marketplaces.
 */
const termsOf = ({ marketplace }: Product, one: Pick<Promotion, 'start' | 'end'>) => ({
  timezone: zoneOf(marketplace),
  start_date: clockIn(marketplace, one.start, 'YYYY-MM-DD'),
  start_time: clockIn(marketplace, one.start, 'HH:mm'),
  end_date: clockIn(marketplace, one.end, 'YYYY-MM-DD'),
  end_time: clockIn(marketplace, one.end, 'HH:mm'),
  status: statusOf(one),
})

/** A code for chosen channels is sent to their owners alone. */
const isMine = ({ world, me }: PartnerCall, one: Pick<Promotion, 'channels'>) =>
  !one.channels || world.get(channels).some(({ id, uid }) => uid === me.uid && one.channels!.includes(id))

/**
 * Codes for other partners' channels stay in the list, but marked '0' and without `claim_code`.
 */
export const promoCodesAnswer = (call: PartnerCall, product: Product) =>
  promoCodesOf(call.world, product).map((one): ProductPromoCode => ({
    ...pick(one, ['id', 'business_type', 'combine_coupon', 'redemptions_per_customer', 'buyer_gets']),
    ...termsOf(product, one),
    max_commission_rate: one.commission_rate,
    is_visible: isMine(call, one) ? '1' : '0',
    claim_code: isMine(call, one) ? one.claim_code : undefined,
  }))

export function promotionsAnswer(call: PartnerCall, product: Product) {
  const timeOf = (seconds: number) => clockIn(product.marketplace, seconds, 'YYYY-MM-DD HH:mm:ss')
  const all = promotionsOf(call.world, product.id)
  // Codes are answered only when the product has no promotions. With both, or with neither, the
  // answer is the list of promotions, which may be empty.
  const promo_code = promoCodesAnswer(call, product)
  if (promo_code.length && !all.length) return { promo_code }
  return {
    promotions: all.map((one): ProductPromotion => ({
      ...pick(one, ['type', 'note', 'discount_type', 'discount_value']),
      status: statusOf(one),
      start_datetime: timeOf(one.start),
      end_datetime: timeOf(one.end),
      promo_code_value: isMine(call, one) ? one.code : '',
      full_price: one.full_price.toFixed(2),
      discounted_price: discountedPrice(one),
    })),
  }
}

/** The product's promo code, where lists carry it with the product. */
export function promoCodeOf({ world }: PartnerCall, product: Product): AmazonProduct['promo_code'] {
  // A promo code wins over promotions; only its first one is told.
  const [code] = promoCodesOf(world, product)
  if (code) return { ...termsOf(product, code), buyer_gets: code.buyer_gets, description: '' }
  // Otherwise a promotion of type 3 takes its place, with its discount as `buyer_gets` and its
  // note as the description. Without either the result is undefined.
  const one = promotionsOf(world, product.id).find(({ type }) => type === 3)
  return one && { ...termsOf(product, one), buyer_gets: one.discount_value, description: one.note }
}

/**
 * A product fits at three levels: its hundred, its category and a finer one split by odd and even
 * ids. Category 230 with id 7 accepts 200, 230 and 5000 + 460 + 1 = 5461.
 */
function isInCategory({ id, category, marketplace }: Product, wanted: number) {
  // Each marketplace's tree may begin at another number. If its first id is 1100, the offset is
  // 1000, and a wanted 1230 is compared as 230.
  const first = Number(amazonTree(marketplace)[0]!.id) - 100
  return [Math.floor(category / 100) * 100, category, 5000 + category * 2 + (id % 2)].includes(wanted - first)
}

/** The filters that only Amazon has. Prices are in the marketplace's currency. */
export function fitsAmazon({ world, input }: PartnerCall, product: Product) {
  // One and the same promotion must meet all of these; two that each meet a part do not count.
  const isPromoted = (one: Promotion) =>
    input.allows('promotion_type', one.type) &&
    input.allows('promotion_status', statusOf(one)) &&
    input.allows('promotion_discount_type', one.discount_type === 1 ? 'percent' : 'amount') &&
    one.discount_value >= input.number('promotion_discount_min') &&
    one.discount_value <= input.number('promotion_discount_max', Infinity)
  // The discount's bounds alone do not ask for a promotion; they count only beside one of these
  // three fields.
  const asksPromotion = ['type', 'status', 'discount_type'].some((field) => input.has(`promotion_${field}`))
  // All conditions must hold. A product without a rank counts as infinitely low, so it passes when
  // no limit is given and fails any finite one. Promotions come last and are looked up only if
  // asked for.
  return (
    input.allows('country_code', product.marketplace) &&
    isWithin(input, 'price_range', product.ori_price) &&
    (!input.has('product_category_id') || isInCategory(product, input.number('product_category_id'))) &&
    (product.bestsellers_rank[0]?.rank ?? Infinity) <= input.number('best_sellers_rank_max', Infinity) &&
    (!input.flag('is_amazons_choice') || isChoice(product)) &&
    (!input.flag('has_cv') || hasVantor(product)) &&
    (!asksPromotion || promotionsOf(world, product.id).some(isPromoted))
  )
}
