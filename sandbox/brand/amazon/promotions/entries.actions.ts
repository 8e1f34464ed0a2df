/*
 * Keeps first-generation promotions, one entry per chosen product, and answers the requests to
 * list, add, fill in and delete them. `init_insert` creates a blank entry from the product feed,
 * and `save` then gives it prices, times and a discount. The status is never stored but worked out
 * from `init_set` and the times on each read. Reads and changes find entries through `own`, which
 * keeps brands apart.
 */
import type * as api from '@/brand/amazon/promotions/entries/entries.api'
import {
  actions,
  daysAgo,
  inDays,
  now,
  page,
  productsOf,
  records,
  refuse,
  wholeAddress,
  type BrandCall,
  type Product,
} from '~sandbox/core'
import { withScope } from '~sandbox/world/creatives/allowed'

/** A promotion of the first generation. */
interface Entry extends Omit<api.AmazonPromotion, 'status'> {
  /**
   * The id of the brand, which `own` filters by; `brand` already holds the brand's name.
   */
  owner: number
}

const seller = withScope('view_campaigns_menu')

/**
 * With `init_set` at 0 the entry counts as 'unset', whatever its times. The old price falls back
 * to the current one when it is missing or 0.
 */
const blank = (id: number, product: Product): Entry => ({
  id,
  owner: product.brand,
  asin: product.sku,
  name: product.name,
  brand: product.brand_name,
  image: product.image,
  ori_old_price: (product.ori_old_price || product.ori_price).toFixed(2),
  final_price: '',
  start_time: 0,
  end_time: 0,
  update_time: now(),
  init_set: 0,
})

const entries = records('amazon-promotion-entries', (world): Entry[] =>
  productsOf(world, { brand: 13304 })
    .slice(0, 14)
    .map((product, nth) => {
      // Later entries are newer: the first was updated 30 days ago, the fourteenth 17 days ago.
      const entry = { ...blank(nth + 1, product), update_time: daysAgo(30 - nth).unix() }
      // Cycles through the four states. Each run lasts 14 days, so a start at -40 has expired, -3
      // is active and 6 is scheduled; the fourth place of the list is missing, and that entry
      // stays unset.
      const first = [-40, -3, 6][nth % 4]
      if (first === undefined) return entry
      // The final price matches the 20% deal: an old price of 50.00 gives 40.00.
      return {
        ...entry,
        ...{
          init_set: 1,
          variation: '1',
          fulfillment_type: '1',
          amz_deal_unit: '%',
          amz_deal_value: 20,
          aff_ba: 20,
        },
        final_price: (Number(entry.ori_old_price) * 0.8).toFixed(2),
        start_time: inDays(first).unix(),
        end_time: inDays(first + 14).unix(),
      }
    }),
)

/**
 * The times need `Number` because `save` stores them as text. An entry is active from the very
 * second of its start and expired from that of its end.
 */
const statusOf = ({ init_set, start_time, end_time }: Entry) =>
  !init_set
    ? 'unset'
    : Number(start_time) > now()
      ? 'scheduled'
      : Number(end_time) > now()
        ? 'active'
        : 'expired'
const rowOf = (call: BrandCall, entry: Entry) => ({
  ...entry,
  image: wholeAddress(call, entry.image),
  status: statusOf(entry),
})

const own = ({ world, brand }: BrandCall) => world.get(entries).filter(({ owner }) => owner === brand.id)
const entryOf = (call: BrandCall, id: string) =>
  own(call).find((one) => String(one.id) === id) ?? refuse(1, 'This promotion does not exist')

/**
 * The name stems of the discounts; each has a `_unit` and a `_value` field. The check in `save`
 * and the list of saved fields both build on them.
 */
const discounts = ['amz_deal', 'amz_coupon', 'qx_coupon']
/** One that is left out of a save is removed. */
const savedFields = [
  ...[
    'start_time',
    'end_time',
    'variation',
    'fulfillment_type',
    'tips',
    'final_price',
    'ori_old_price',
    'aff_ba',
  ],
  ...['valid_start_time', 'valid_end_time', 'coupon_code'],
  ...discounts.flatMap((name) => [`${name}_unit`, `${name}_value`]),
]

export default actions({
  'amazon_promotion/list': seller<api.EntryPage>((call) => {
    const { input } = call
    const found = own(call).filter(
      (one) =>
        input.allows('status', statusOf(one)) &&
        input.finds('asin', one.asin) &&
        input.finds('product_name', one.name),
    )
    // The latest entries come first. Reversing is harmless to the records, as `own` and the filter
    // return new arrays.
    const { data, page_num, total_size } = page(found.reverse(), input)
    return { list: data.map((one) => rowOf(call, one)), page: page_num, count: String(total_size) }
  }),

  'amazon_promotion/detail': seller<typeof api.getEntry>((call) =>
    rowOf(call, entryOf(call, call.input.text('id'))),
  ),

  'amazon_promotion/init_insert': seller((call) => {
    const { world, brand, input } = call
    const feed = productsOf(world, { brand: brand.id, feed: 'amazon' })
    // One id from outside the feed refuses the whole request, before any entry is added.
    const chosen = input
      .list('datafeed_ids')
      .map((id) => feed.find((one) => String(one.id) === id) ?? refuse(1, 'This product is not in your feed'))
    if (!chosen.length) refuse(1, 'Choose a product first')
    // Products that already have an entry are passed over without an error, so what was saved for
    // them stays.
    const fresh = chosen.filter(({ sku }) => !own(call).some(({ asin }) => asin === sku))
    world.get(entries).push(...fresh.map((product) => blank(world.newId(), product)))
  }),

  'amazon_promotion/save': seller((call) => {
    const { input } = call
    const entry = entryOf(call, input.text('id'))
    if (!input.number('start_time') || input.number('end_time') < input.number('start_time'))
      refuse(1, 'The end lies before the start')
    // One discount of the three is enough. All checks run before the assignment below, so a
    // refused save leaves the entry as it was.
    if (!discounts.some((name) => input.number(`${name}_value`) > 0))
      refuse(1, 'A promotion needs a discount')
    if (input.number('ori_old_price') <= 0 || input.number('final_price') < 0)
      refuse(1, 'These are no valid prices')
    // Setting `init_set` takes the entry out of 'unset', and from then on its times decide the
    // status.
    Object.assign(entry, Object.fromEntries(savedFields.map((field) => [field, input.text(field)])), {
      init_set: 1,
      update_time: now(),
    })
  }),

  'amazon_promotion/delete_ids': seller((call) => {
    // Deleting has to splice the stored array itself, because `own` returns a copy.
    const all = call.world.get(entries)
    // All ids are resolved before the first removal, so an unknown one refuses the request with
    // nothing deleted. The set matters too: for a repeated id, `indexOf` would give -1 the second
    // time and `splice` would remove the last entry.
    for (const gone of new Set(call.input.list('ids').map((id) => entryOf(call, id))))
      all.splice(all.indexOf(gone), 1)
  }),
})
