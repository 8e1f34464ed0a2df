/*
 * Turns products and their promotions into the records of the Amazon lists and details, and
 * decides which products pass the Amazon filters. Several marks are computed from the product's id
 * instead of being stored, and the row and the filter use the same predicates, so they agree. A
 * promotion's status is worked out against the clock on each read.
 */
import dayjs from 'dayjs'
import { pick } from 'es-toolkit'
import type { AmazonProduct, ProductPromoCode, ProductPromotion } from '@/partner/offers/amazon/records'
import { day, now, pricesOf, productsOf, type PartnerCall, type Product } from '~sandbox/core'
import { amazonTree } from '../filters'
import { isWithin, productRow, type Offer } from './products'
import { promotionsOf, type Promotion } from './promotions.records'

const signs: Record<string, string> = { USD: '$', GBP: '£', EUR: '€' }
/**
 * An id of 12 passes this test and the next, 8 passes only this one, and 6 only the next.
 */
const hasVantor = ({ id }: Product) => id % 4 === 0
const isChoice = ({ id }: Product) => id % 6 === 0
/**
 * A promotion is active from the very second of `start`, and expired from the very second of
 * `end`.
 */
const statusOf = ({ start, end }: Promotion) =>
  start > now() ? 'Upcoming' : end > now() ? 'Active' : 'Expired'
const timeOf = (seconds: number, form = 'YYYY-MM-DD HH:mm:ss') => dayjs.unix(seconds).format(form)

/**
 * The result includes the product itself, which `amazonRow` allows for when it counts variations.
 */
export const variationsOf = ({ world }: PartnerCall, { brand, parent_asin }: Product) =>
  productsOf(world, { brand, feed: 'amazon' }).filter((one) => one.parent_asin === parent_asin)

/**
 * Each brand is named once, however many of its offers are passed in.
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
  // The usual commission is taken from `ori_price`, the two special ones from the current `price`.
  // An amount of 40 at a rate of 12.5 gives "12.50" and "5.00".
  const share = (of: number, rate: number) => ({
    commission_rate: rate.toFixed(2),
    commission_value: ((of * rate) / 100).toFixed(2),
  })
  // Without promotions `lead` is undefined, and so is the badge.
  const [lead] = promotionsOf(call.world, id)
  const siblings = variationsOf(call, product).length
  // A rank of 0 means that the product has none. 1700 reviews hold three full 500s and give
  // "150+"; up to 500 reviews leave the text empty. A product that is alone in its family reports
  // 0 variations, not 1.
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

const termsOf = (one: Promotion) => ({
  timezone: 'PST',
  start_date: timeOf(one.start, 'YYYY-MM-DD'),
  start_time: timeOf(one.start, 'HH:mm'),
  end_date: timeOf(one.end, 'YYYY-MM-DD'),
  end_time: timeOf(one.end, 'HH:mm'),
  status: statusOf(one),
  buyer_gets: one.discount_value,
})

/** A code that isn't shared isn't sent. */
export function promotionsAnswer({ world }: PartnerCall, { id, ori_price }: Product) {
  const all = promotionsOf(world, id)
  // One promotion in the old format moves all of the product's promotions to `promo_code`; an
  // answer never has both shapes.
  if (all.some(({ isOldFormat }) => isOldFormat))
    return {
      promo_code: all.map((one): ProductPromoCode => ({
        id: one.id,
        business_type: 1 + (id % 2),
        combine_coupon: 1,
        redemptions_per_customer: 'yes',
        ...termsOf(one),
        max_commission_rate: 20,
        is_visible: one.isShared ? '1' : '0',
        claim_code: one.isShared ? one.code : undefined,
      })),
    }
  // For a price of 40, a discount of 20 with type 1 is a percentage and leaves 32.00, while a
  // discount of 5 with type 2 is an amount and leaves 35.00.
  return {
    promotions: all.map((one): ProductPromotion => ({
      ...pick(one, ['type', 'note', 'discount_type', 'discount_value']),
      status: statusOf(one),
      start_datetime: timeOf(one.start),
      end_datetime: timeOf(one.end),
      promo_code_value: one.isShared ? one.code : '',
      full_price: ori_price.toFixed(2),
      discounted_price: (
        ori_price -
        one.discount_value * (one.discount_type === 1 ? ori_price / 100 : 1)
      ).toFixed(2),
    })),
  }
}

/** The product's promo code, where lists carry it with the product. */
export function promoCodeOf({ world }: PartnerCall, { id }: Product): AmazonProduct['promo_code'] {
  const one = promotionsOf(world, id).find(({ type }) => type === 3)
  return one && { ...termsOf(one), description: one.note }
}

/**
 * Tree ids are shifted per marketplace, so the shift is subtracted before comparing. A product of
 * category 312 with an odd id then matches 300 (its hundred), 312 itself and 5625 (5000 + 624 +
 * 1). With an even id the last is 5624.
 */
function isInCategory({ id, category, marketplace }: Product, wanted: number) {
  const first = Number(amazonTree(marketplace)[0]!.id) - 100
  return [Math.floor(category / 100) * 100, category, 5000 + category * 2 + (id % 2)].includes(wanted - first)
}

/** The filters that only Amazon has. Prices are in the marketplace's currency. */
export function fitsAmazon({ world, input }: PartnerCall, product: Product) {
  // A single promotion has to meet all of these conditions; two that each meet some don't count.
  const isPromoted = (one: Promotion) =>
    input.allows('promotion_type', one.type) &&
    input.allows('promotion_status', statusOf(one)) &&
    input.allows('promotion_discount_type', one.discount_type === 1 ? 'percent' : 'amount') &&
    one.discount_value >= input.number('promotion_discount_min') &&
    one.discount_value <= input.number('promotion_discount_max', Infinity)
  // Promotions are looked up only if one of these three is asked for. Otherwise products without
  // any promotion stay in the list.
  const asksPromotion = ['type', 'status', 'discount_type'].some((field) => input.has(`promotion_${field}`))
  // An unranked product counts as rank Infinity: it passes while no maximum is given and drops out
  // as soon as there is one.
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
