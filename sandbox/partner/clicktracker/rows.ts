/*
 * Turns stored pools, clicks and orders into the rows that the click tracker shows. Pool rows grow
 * in two steps, poolDetail adding to what poolRow gives, while click and conversion rows share
 * clickFields so that both describe a click alike. Nothing is written here; times go in as Unix
 * seconds and come out as local date strings.
 */
import dayjs from 'dayjs'
import { pick } from 'es-toolkit'
import type { LinkPool, PoolClick, TrackerConversion } from '@/partner/clicktracker/records'
import { brands, wholeAddress, type Call, type Product } from '~sandbox/core'
import { statusOf, type Click, type Pool } from '~sandbox/world/clicktracker/pools.records'

const timeOf = (seconds: number) => dayjs.unix(seconds).format('YYYY-MM-DD HH:mm:ss')
const brandOf = ({ world }: Call, product: Product) =>
  world.get(brands).find(({ id }) => id === product.brand)!

export const productFields = (call: Call, product: Product) => ({
  ...pick(product, ['marketplace', 'ori_price', 'ori_currency']),
  asin: product.sku,
  product_id: product.id,
  brand_id: product.brand,
  brand_name: brandOf(call, product).sitename,
})

/**
 * The ready share follows the status: of 500 accepted clicks, 50 are ready while preparing, 450
 * once available and none when disabled. Fractions are dropped, so 7 available clicks give 6.
 */
export function poolRow(call: Call, pool: Pool): LinkPool {
  const status = statusOf(pool)
  return {
    ...pick(pool, ['id', 'channel_id', 'accepted_quantity']),
    asin: pool.product.sku,
    status,
    ready_count: Math.floor(pool.accepted_quantity * { disabled: 0, preparing: 0.1, available: 0.9 }[status]),
    total_links: pool.id % 2 ? 0 : pool.accepted_quantity + 5,
    short_url: wholeAddress(call, `/a/pool/go?p=${pool.id}`),
  }
}

/**
 * Takes ready_count from poolRow so that the rate agrees with the list: 450 of 500 gives 90. It
 * divides by accepted_quantity, which must therefore be above 0; create refuses smaller pools.
 */
export function poolDetail(call: Call, pool: Pool): LinkPool {
  const { product, uids, accepted_quantity } = pool
  const row = poolRow(call, pool)
  return {
    ...row,
    ...productFields(call, product),
    ...uids,
    product_name: product.name,
    product_image: wholeAddress(call, product.image),
    product_url: product.url,
    open_threshold_ready: Math.ceil(accepted_quantity / 5),
    rolling_availability_rate: Math.round((100 * row.ready_count) / accepted_quantity),
  }
}

/**
 * Made from the id alone, so the same click shows the same values in both lists. Id 10 gives 10 *
 * 7919 = 79190, in base 36 "ck1p3q", and type gclid because 10 is not divisible by 3.
 */
const clickFields = ({ id, order }: Click) => ({
  id,
  click_id: `ck${(id * 7919).toString(36)}`,
  click_id_type: id % 3 ? 'gclid' : 'fbclid',
  order_id: order?.id,
  match_status: order?.isMatched ? 'matched' : 'pending',
})

export const clickRow = ({ product }: Pool, click: Click): PoolClick => ({
  ...clickFields(click),
  bound_at: timeOf(click.at),
  pool_link_label: `Link ${(click.id % 50) + 1}`,
  attribution_url: `${product.url}?tag=${click.id}`,
})

/**
 * Needs a click that has an order. An unmatched order counts as 0.00, while a matched one at price
 * 40 with a brand commission of 5 earns 40 * 5 / 100 = 2.00.
 */
export function conversionRow(call: Call, { product }: Pool, click: Click): TrackerConversion {
  const { isMatched, at } = click.order!
  const amount = isMatched ? product.ori_price : 0
  return {
    ...clickFields(click),
    match_id: isMatched ? click.id : undefined,
    binding_id: click.id,
    click_time: timeOf(click.at),
    asin: product.sku,
    order_amount: amount.toFixed(2),
    commission_amount: ((amount * brandOf(call, product).commission) / 100).toFixed(2),
    currency_symbol: { GBP: '£', EUR: '€' }[product.ori_currency] ?? '$',
    order_time: timeOf(at),
  }
}
