/*
 * Answers the requests about current Amazon promotions: listing and exporting them, creating,
 * editing and cancelling, importing by sheet, and showing what a commission adjustment does to
 * partners' rates. Handlers find a promotion together with its product, through `promotionAsked`
 * or `matchingPromotions`, since the product supplies the marketplace and so the clock. New or
 * edited data passes through `promotionFrom`, whose text result means a refusal in a form and a
 * row error in an import.
 */
import dayjs from 'dayjs'
import { omit } from 'es-toolkit'
import type * as api from '@/brand/amazon/promotions/current/promotions.api'
import {
  Input,
  actions,
  channels,
  open,
  page,
  refuse,
  relations,
  startExport,
  wholeAddress,
  xlsxFile,
} from '~sandbox/core'
import { adjustmentOf, lowered, privateRule, publicRule } from '~sandbox/world/amazon/promotions/adjustments'
import { clockIn } from '~sandbox/world/amazon/promotions/clock'
import { membersOf } from '~sandbox/world/commission/rules'
import type { Rule } from '~sandbox/world/commission/rules.records'
import { withScope } from '~sandbox/world/creatives/allowed'
import { promotions, statusOf } from '~sandbox/world/offers/promotions.records'
import {
  audienceOf,
  matchingPromotions,
  promotionAsked,
  promotionFrom,
  promotionRow,
  sound,
  typeNames,
} from './promotions'
import { errorFile, importSheet, partnerRow, productsInStore, storeAsked, uploadsOf } from './seller'

const seller = withScope('view_amazon_promotions_v2')
const MOST_ROWS = 2000

/**
 * Sets the rule's commission beside the lowered one. The rule's dates are written in UTC, unlike
 * those of the adjustment in `comm_adj_detail`, which follow the marketplace.
 */
const impactOf = (rule: Rule, percent: number) => ({
  original_commission: rule.aff_ba,
  adjusted_commission: lowered(rule, percent),
  rule_id: rule.id,
  rule_start_datetime: dayjs.unix(rule.start).utc().format('YYYY-MM-DD HH:mm'),
  rule_end_datetime: dayjs.unix(rule.end).utc().format('YYYY-MM-DD HH:mm'),
})

/** The template's columns, with the fields that they fill and an example. */
const columns = [
  ['ASIN', 'asin', 'B0FENUS002'],
  ['Promotion Type (Coupon, Deal, Promo Code)', 'type', 'Coupon'],
  ['Promo Code', 'promo_code_value', ''],
  ['Full Price', 'full_price', 49.9],
  ['Discount Type (Percent, Amount)', 'discount_type', 'Percent'],
  ['Discount Value', 'discount_value', 15],
  ['Start (YYYY-MM-DD HH:mm)', 'start_time', '2040-03-01 08:00'],
  ['End (YYYY-MM-DD HH:mm)', 'end_time', '2040-03-15 23:59'],
  ['Channel IDs', 'channel_ids', ''],
  ['Commission Adjustment (1, 0)', 'comm_adj_enabled', 0],
  ['Note', 'note', ''],
] as const

export default actions({
  'amazon_promotion_v2/list': seller<typeof api.listPromotions>((call) => {
    // Pages first and builds rows after, so only the rows of the asked page are made.
    const { data, total_size } = page(matchingPromotions(call), call.input)
    return { data: data.map((owned) => promotionRow(call, owned)), total_size }
  }),

  'amazon_promotion_v2/export': seller(async (call) => {
    // Takes the filters of the list but no paging. A sheet cell can't hold an object, so the
    // product shrinks to its name, and the type number becomes a word: 1 gives 'Coupon'.
    const rows = matchingPromotions(call)
      .map((owned) => promotionRow(call, owned))
      .map((row) => ({
        ...omit(row, ['product', 'partner_all']),
        product: row.product.name ?? '',
        type: typeNames[Number(row.type) - 1]!,
      }))
    // Refuses before `startExport`, so an empty result starts no export.
    if (!rows.length) refuse(1, 'There is nothing to export')
    startExport(
      call,
      'Amazon promotions',
      await xlsxFile('promotions.xlsx', rows as Record<string, string>[]),
    )
  }),

  'amazon_promotion_v2/product_search': seller<typeof api.searchProducts>((call) =>
    productsInStore(call)
      .filter(({ name, sku }) => call.input.finds('keywords', name, sku))
      .map(({ id, name, sku, image, ori_price }) => ({
        id,
        name,
        sku,
        ori_price,
        image: wholeAddress(call, image),
      })),
  ),

  'amazon_promotion_v2/eligible_partners': seller<typeof api.listEligiblePartners>((call) => {
    // Needed only to refuse a foreign store. The partners themselves don't depend on the store.
    storeAsked(call)
    const found = membersOf(call).filter(({ channel }) =>
      call.input.finds('keywords', channel.title, channel.id),
    )
    return page(
      found.map((entry) => partnerRow(call, entry)),
      call.input,
    )
  }),

  'amazon_promotion_v2/eligible_partners_export': seller((call) => {
    storeAsked(call)
    // Exports all members; the keywords of the list above play no part.
    const rows = membersOf(call).map(({ channel }) => ({ 'Channel ID': channel.id, Name: channel.title }))
    return xlsxFile('partners.xlsx', rows)
  }),

  'amazon_promotion_v2/promotion_partners': seller<api.PartnersAnswer>((call) => ({
    data: audienceOf(call, promotionAsked(call).one).map((entry) => partnerRow(call, entry)),
  })),

  'amazon_promotion_v2/create': seller((call) => {
    const { world, input } = call
    // The product is searched in the asked store only, so a product from another store of the same
    // brand is refused as well.
    const product =
      productsInStore(call).find(({ id }) => id === input.number('datafeed_id')) ??
      refuse(1, 'This product is not in the storefront')
    // `sound` runs before the push, so a refused promotion never reaches the records.
    world.get(promotions).push(sound(promotionFrom(call, input, product, input.number('type'))))
  }),

  'amazon_promotion_v2/update': seller((call) => {
    const { one, product } = promotionAsked(call)
    // Checked before the new fields are read, so a promotion that has started stays as it is.
    if (statusOf(one) !== 'Upcoming') refuse(1, 'Only an upcoming promotion can be edited')
    // Product and type are taken from the stored promotion, so an edit can't change them.
    // `promotionFrom` makes a fresh id and creation time, which must be left out for the promotion
    // to keep its own.
    Object.assign(one, omit(sound(promotionFrom(call, call.input, product, one.type)), ['id', 'created']))
  }),

  'amazon_promotion_v2/cancel': seller((call) => {
    const { one } = promotionAsked(call)
    if (!['Active', 'Upcoming'].includes(statusOf(one)))
      refuse(1, 'This promotion can no longer be cancelled')
    // The record stays in place and is only marked, so it can still be looked up by its id.
    one.held = 'Canceled'
  }),

  'amazon_promotion_v2/comm_adj_detail': seller<typeof api.getAdjustment>((call) => {
    const owned = promotionAsked(call)
    const { one, product } = owned
    const row = promotionRow(call, owned)
    const adjustment = adjustmentOf(one)
    // There may be no public rule, and then `public` is empty. The same holds for `comm_adj` as a
    // whole when the promotion has no adjustment.
    const rule = publicRule(call, one, product)
    // The percentage is rounded to two places for display only; `impactOf` works with the exact
    // one.
    return {
      product: row.product,
      promotion: { ...row, type: typeNames[one.type - 1]! },
      comm_adj: adjustment && {
        status: adjustment.status,
        adj_start_datetime: clockIn(product.marketplace, adjustment.start),
        adj_end_datetime: clockIn(product.marketplace, adjustment.end),
        discount_percent: Number(adjustment.percent.toFixed(2)),
        public: rule && impactOf(rule, adjustment.percent),
      },
    }
  }),

  'amazon_promotion_v2/comm_adj_partner': seller<typeof api.findExamplePartner>((call) => {
    const { one, product } = promotionAsked(call)
    const { percent } = adjustmentOf(one) ?? refuse(1, 'This promotion adjusts no commission')
    // Stops at the first channel that both fits the keywords and has a private rule for this
    // product. The keyword test comes first, so rules are looked up only for hits.
    for (const entry of audienceOf(call, one)) {
      const rule =
        call.input.finds('keywords', entry.channel.title, entry.channel.id) &&
        privateRule(call, product, entry.relation!)
      if (rule) return { ...partnerRow(call, entry), ...impactOf(rule, percent) }
    }
    // No match is a valid answer here, not a refusal.
    return null
  }),

  'amazon_promotion_v2/cancel_comm_adj': seller((call) => {
    const { one } = promotionAsked(call)
    // The optional chaining lets a promotion without an adjustment fail this test too.
    if (adjustmentOf(one)?.status !== 'enabled') refuse(1, 'This adjustment is not in force')
    // The mark is still a filled value, so `promotionRow` goes on reporting `comm_adj_enabled` as
    // 1 after the cancellation.
    one.adjustment = 'cancelled'
  }),

  'static/template/Bulk_Add_Promotion_V1.0.0.xlsx': open(() =>
    xlsxFile('Bulk_Add_Promotion_V1.0.0.xlsx', [
      Object.fromEntries(columns.map(([head, , example]) => [head, example])),
    ]),
  ),

  'amazon_promotion_v2/batch_import': seller(async (call) => {
    // Looked up once for all rows, and it refuses a foreign store before the file is opened.
    const own = productsInStore(call)
    const { upload, made } = await importSheet(call, 'promotions', (row, nth) => {
      // `nth` starts at 0, so rows 0 to 1999 are taken and the 2001st is the first to fail.
      // Because one error blocks the import, a longer file adds nothing at all.
      if (nth >= MOST_ROWS) return `A file may have ${MOST_ROWS} rows at most`
      // Renames the cells from column heads to the field names that `promotionFrom` reads.
      const told = Object.fromEntries(columns.map(([head, field]) => [field, row.text(head)]))
      // The match is exact, so an ASIN in lower case is not found unless the product's own is
      // written that way.
      const product = own.find(({ sku }) => sku === told.asin)
      if (!product) return 'This ASIN is not in the storefront'
      // 'Percent' becomes 1 and 'Amount' 2. Any other word gives 0, which `promotionFrom` reports
      // as an unknown discount type.
      const fields = new Input({
        ...told,
        discount_type: ['Percent', 'Amount'].indexOf(told.discount_type!) + 1,
      })
      // The type works the same way: 'Deal' gives 2, and an unknown word gives 0 and a row error.
      return promotionFrom(call, fields, product, typeNames.indexOf(told.type!) + 1)
    })
    // All or nothing: a single bad row keeps the good ones out too. The history has the upload in
    // either case, and the batch list calls it 'Failed' as soon as it has errors.
    if (!upload.errors.length) call.world.get(promotions).push(...made)
  }),

  'amazon_promotion_v2/batch_list': seller<typeof api.listUploads>((call) =>
    page(
      uploadsOf(call, 'promotions').map(({ id, file, file_name, upload_time, errors }) => ({
        ...{ id, file, file_name, upload_time },
        status: errors.length ? 4 : 3,
        status_desc: errors.length ? 'Failed' : 'Uploaded',
      })),
      call.input,
    ),
  ),

  'amazon_promotion_v2/batch_err_export': seller((call) => errorFile(call, 'promotions')),

  /** For measuring: Fennick Audio gets 2,000 further channels. */
  'outside/fill_eligible_partners': open(({ world }) => {
    // Needs an adopted relation of this brand whose channel exists; both serve as patterns for the
    // copies.
    const member = world.get(relations).find(({ brand, status }) => brand === 13304 && status === 'adopt')!
    const model = world.get(channels).find(({ id }) => id === member.channel)!
    // Both ends are included, which makes 2,000 ids.
    for (let id = 9_000_001; id <= 9_002_000; id++) {
      world.get(channels).push({ ...model, id, title: `Channel ${id}` })
      // A channel belongs to the brand only through a relation, so each new channel needs its own.
      world.get(relations).push({ ...member, channel: id })
    }
  }),
})
