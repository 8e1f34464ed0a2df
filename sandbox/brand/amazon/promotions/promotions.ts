/*
 * Holds the rules for current promotions that the request handlers share: finding a brand's
 * promotions, filtering them, turning them into rows and checking new ones. A promotion carries no
 * brand, so ownership is derived from its product, and the two travel together as `Owned`.
 * `promotionFrom` builds a record and returns it only if `problemOf` and `strangerAmong` find
 * nothing; otherwise the result is a text, which `sound` turns into a refusal. `audienceOf`,
 * `strangerAmong` and `sound` also serve promo codes.
 */
import { pick } from 'es-toolkit'
import type { AmazonPromotionV2 } from '@/brand/amazon/promotions/current/records'
import { now, products, refuse, wholeAddress, type BrandCall, type Input, type Product } from '~sandbox/core'
import { adjustmentOf } from '~sandbox/world/amazon/promotions/adjustments'
import { clockIn, momentIn, zoneOf } from '~sandbox/world/amazon/promotions/clock'
import { membersOf } from '~sandbox/world/commission/rules'
import {
  discountedPrice,
  promotions,
  statusOf,
  type Promotion,
} from '~sandbox/world/offers/promotions.records'

export interface Owned {
  one: Promotion
  product: Product
}

/**
 * The order matters: a promotion's `type` is the place in this list plus one, so 'Promo Code' is
 * 3.
 */
export const typeNames = ['Coupon', 'Deal', 'Promo Code']

/** The latest first. */
function ownPromotions({ world, brand }: BrandCall): Owned[] {
  // Products by id, this brand's only. A promotion whose product is not in this map is dropped
  // below.
  const own = new Map(world.get(products).flatMap((one) => (one.brand === brand.id ? [[one.id, one]] : [])))
  return world
    .get(promotions)
    .flatMap((one) => (own.has(one.product) ? [{ one, product: own.get(one.product)! }] : []))
    .reverse()
}

/**
 * A promotion of another brand is refused in the same way as one that doesn't exist.
 */
export const promotionAsked = (call: BrandCall) =>
  ownPromotions(call).find(({ one }) => one.id === call.input.number('promotion_id')) ??
  refuse(1, 'This promotion does not exist')

/**
 * Undefined channels mean everyone, while an empty list means nobody: `includes` then gives false,
 * and `??` replaces only undefined.
 */
export const audienceOf = (call: BrandCall, { channels }: Pick<Promotion, 'channels'>) =>
  membersOf(call).filter(({ channel }) => channels?.includes(channel.id) ?? true)

/**
 * Status and adjustment are worked out anew for each row. An open promotion has `partner_all` 1
 * and a `partner_count` of 0, so that 0 doesn't mean it reaches nobody.
 */
export const promotionRow = (call: BrandCall, { one, product }: Owned): AmazonPromotionV2 => ({
  ...pick(one, ['id', 'type', 'discount_type', 'discount_value', 'note']),
  amazon_shop_id: product.amazon_shop_id,
  country_code: product.marketplace,
  timezone: zoneOf(product.marketplace),
  product: {
    datafeed_id: product.id,
    name: product.name,
    image: wholeAddress(call, product.image),
    asin: product.sku,
  },
  asin: product.sku,
  promo_code_value: one.code,
  full_price: one.full_price.toFixed(2),
  discounted_price: discountedPrice(one),
  start_datetime: clockIn(product.marketplace, one.start),
  end_datetime: clockIn(product.marketplace, one.end),
  status: statusOf(one),
  partner_all: one.channels ? 0 : 1,
  partner_count: one.channels?.length ?? 0,
  comm_adj_enabled: one.adjustment ? 1 : 0,
  commission_adj_status: adjustmentOf(one)?.status ?? '',
})

export function matchingPromotions(call: BrandCall) {
  const { input } = call
  // Keeps promotions that overlap the range, whose days run from 00:00 to 23:59 by the
  // marketplace's clock. The same dates can thus cover different moments for two products.
  const isInRange = ({ one, product: { marketplace } }: Owned) =>
    !input.has('start_date') ||
    (one.end >= momentIn(marketplace, `${input.text('start_date')} 00:00`) &&
      one.start <= momentIn(marketplace, `${input.text('end_date')} 23:59`))
  // A promotion without an adjustment is filtered as 'off', though its row shows an empty status.
  return ownPromotions(call)
    .filter(
      ({ one, product }) =>
        input.finds('keywords', product.name, product.sku, one.code) &&
        input.allows('type', one.type) &&
        input.allows('status', statusOf(one)) &&
        input.allows('commission_adj', adjustmentOf(one)?.status ?? 'off'),
    )
    .filter(isInRange)
}

/**
 * Members are looked up only if there are channels to check. Only the first stranger is named.
 */
export function strangerAmong(call: BrandCall, channels: number[] = []) {
  const members = new Set(channels.length ? membersOf(call).map(({ channel }) => channel.id) : [])
  const stranger = channels.find((id) => !members.has(id))
  // Compares with undefined, not for truth, because a stranger with the id 0 or NaN must be
  // reported too.
  return stranger === undefined ? undefined : `Channel ${stranger} does not belong to your programme`
}

function problemOf(one: Promotion) {
  // Type 0, which an unknown word in a sheet gives, leads to place -1 and so to undefined.
  if (!typeNames[one.type - 1]) return 'There is no such promotion type'
  if (one.full_price < 0.01) return 'The full price must be greater than 0'
  if (![1, 2].includes(one.discount_type)) return 'There is no such discount type'
  // The limit depends on the discount type. At a full price of 49.90, a discount of 50 passes as a
  // percentage but not as an amount.
  if (one.discount_value < 0.01 || one.discount_value > (one.discount_type === 1 ? 100 : one.full_price))
    return 'The discount must be above 0 and no more than the full price'
  if (!one.start || one.end <= one.start) return 'The end must be later than the start'
  // Allows printable ASCII, tabs and line breaks, so a single 'é' is enough for a refusal.
  if (one.note.length > 5000 || /[^\t\n\r -~]/.test(one.note))
    return 'The note must be English, at most 5000 characters'
  if (one.type === 3 && !(one.code && one.channels?.length))
    return 'A promo code needs its code and a partner'
}

/** The promotion that these fields describe, or why there can be none. */
export function promotionFrom(call: BrandCall, fields: Input, product: Product, type: number) {
  // Code and channels are kept for promo codes only; the other types drop them and so reach all
  // members. A deal never gets an adjustment, even if the field asks for one.
  const one: Promotion = {
    id: call.world.newId(),
    product: product.id,
    type,
    start: momentIn(product.marketplace, fields.text('start_time')),
    end: momentIn(product.marketplace, fields.text('end_time')),
    created: now(),
    full_price: fields.number('full_price'),
    discount_type: fields.number('discount_type'),
    discount_value: fields.number('discount_value'),
    code: type === 3 ? fields.text('promo_code_value') : '',
    channels: type === 3 ? [...new Set(fields.list('channel_ids').map(Number))] : undefined,
    note: fields.text('note'),
    adjustment: type !== 2 && fields.flag('comm_adj_enabled') ? 'asked' : undefined,
  }
  return problemOf(one) ?? strangerAmong(call, one.channels) ?? one
}

/**
 * Separates the two results of the checks: a text is a reason and refuses the call, an object
 * passes through unchanged.
 */
export const sound = <Made extends object>(made: Made | string) =>
  typeof made === 'string' ? refuse(1, made) : made
