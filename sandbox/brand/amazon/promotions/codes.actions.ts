/*
 * Answers the promo code requests of a brand from the `promoCodes` records: listing, saving,
 * taking offline, exporting and importing by sheet. A form and a sheet row both pass through
 * `codeFrom`, which gives either a record or the reason against it as text. A single save turns
 * that text into a refusal through `sound`, while an import keeps it as the error of that row.
 * Codes are looked up through `ownCodes`, so a brand reaches only its own. Times are stored in
 * seconds and read or shown by the clock of the store's marketplace.
 */
import { pick, uniq } from 'es-toolkit'
import type * as api from '@/brand/amazon/promotions/codes/codes.api'
import { Input, actions, csvFile, open, page, refuse, xlsxFile, type BrandCall } from '~sandbox/core'
import { clockIn, momentIn } from '~sandbox/world/amazon/promotions/clock'
import { membersOf } from '~sandbox/world/commission/rules'
import { withScope } from '~sandbox/world/creatives/allowed'
import { promoCodes, statusOf, type PromoCode } from '~sandbox/world/offers/promotions.records'
import { storesOf } from '../../creatives/stores.actions'
import { audienceOf, sound, strangerAmong } from './promotions'
import { errorFile, importSheet, productsInStore, storeAsked, uploadsOf } from './seller'

const seller = withScope('view_campaigns_menu')

const ownCodes = ({ world, brand }: BrandCall) =>
  world.get(promoCodes).filter((one) => one.brand === brand.id)
/**
 * Searches the brand's own codes only, so the id of another brand's code is refused just like an
 * unknown one.
 */
const codeAsked = (call: BrandCall) =>
  ownCodes(call).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This promo code does not exist')
/**
 * The offline flag wins over the dates. 'Upcoming' becomes 'Pending' here, and the status filter
 * and the handlers below compare with these words, not with those of `statusOf`.
 */
const stateOf = (one: PromoCode) => (one.isOffline ? 'Offline' : statusOf(one).replace('Upcoming', 'Pending'))
/**
 * Relies on the code's store being among the brand's stores; otherwise reading `country_code`
 * throws.
 */
const marketplaceOf = (call: BrandCall, one: PromoCode) =>
  storesOf(call).find(({ amazon_shop_id }) => amazon_shop_id === one.amazon_shop_id)!.country_code

function codeRow(call: BrandCall, one: PromoCode): api.AmazonPromoCode {
  const at = (seconds: number, form: string) => clockIn(marketplaceOf(call, one), seconds, form)
  // A code without `channels` is public. Its partner lists stay empty here, although `audienceOf`
  // would return every member for it.
  const audience = one.channels ? audienceOf(call, one) : []
  return {
    ...pick(one, ['id', 'amazon_shop_id', 'buyer_gets', 'tracking_id', 'claim_code', 'commission_rate']),
    ...pick(one, ['combine_coupon', 'redemptions_per_customer']),
    title: `${one.buyer_gets}% off with ${one.claim_code}`,
    asin_list: one.asins.join('\n'),
    start_date: at(one.start, 'MM/DD/YYYY'),
    start_time: at(one.start, 'HH:mm'),
    end_date: at(one.end, 'MM/DD/YYYY'),
    end_time: at(one.end, 'HH:mm'),
    channel_ids: one.channels ?? [],
    status_desc: stateOf(one),
    is_public: one.channels ? '0' : '1',
    publishers: uniq(audience.map(({ partner }) => partner)).map(({ uid, name }) => ({
      uid,
      nickname: name,
    })),
    channel_names: audience.map(({ channel }) => channel.title),
  }
}

function isMatching(call: BrandCall, one: PromoCode) {
  const { input } = call
  // Passes when the filter is absent, else needs one audience entry that fits. A public code has
  // all members as its audience, so it is found under any of them.
  const isFor = (field: string, idOf: (entry: ReturnType<typeof membersOf>[number]) => number) =>
    !input.has(field) || audienceOf(call, one).some((entry) => input.allows(field, idOf(entry)))
  // Year-first text sorts like the dates themselves, so the range check can compare strings.
  const day = (seconds: number) => clockIn(marketplaceOf(call, one), seconds, 'YYYY-MM-DD')
  // The date filter asks for overlap, not containment: a code from 2040-03-01 to 2040-03-15 is
  // found by 2040-03-10 to 2040-03-20. `end_date` is read only if `start_date` is given.
  return (
    input.allows('business_type', one.business_type) &&
    input.allows('status', stateOf(one)) &&
    input.finds('keywords', one.tracking_id, one.claim_code, ...one.asins) &&
    isFor('publisher_uid', ({ partner }) => partner.uid) &&
    isFor('channel_id', ({ channel }) => channel.id) &&
    (!input.has('start_date') ||
      (day(one.end) >= input.text('start_date') && day(one.start) <= input.text('end_date')))
  )
}

/**
 * 100 is allowed and 0 is not. Empty text counts as 0 and '15%' as NaN, so both fail.
 */
const isPercent = (text: string) => Number(text) > 0 && Number(text) <= 100

/**
 * Gives the first problem, or undefined for a valid code; `codeFrom` relies on that undefined to
 * move on to its next check.
 */
function problemOf(one: PromoCode) {
  if (!one.asins.length) return 'None of these ASINs is in the storefront'
  if (!isPercent(one.buyer_gets)) return "The buyer's discount must be a percentage"
  if (!one.start || one.end <= one.start) return 'The end must be later than the start'
  if (!one.claim_code) return 'The claim code is missing'
  if (
    one.business_type === '2' &&
    !(one.tracking_id && isPercent(one.commission_rate) && one.channels?.length === 1)
  )
    return 'An SP-API code needs a tracking ID, a commission rate and one channel'
}

/**
 * Upper case comes before `uniq`, so 'b01, B01;b02' gives B01 and B02. The filter drops the empty
 * pieces that separators at either end leave.
 */
const asinsIn = (fields: Input) =>
  uniq(
    fields
      .text('asin_list')
      .toUpperCase()
      .split(/[\s,;]+/)
      .filter(Boolean),
  )
/**
 * The ASINs come from `fields` but the store from the call, since a sheet row names no store.
 */
const strangeAsins = (call: BrandCall, fields: Input) => {
  const own = productsInStore(call)
  return asinsIn(fields).filter((asin) => !own.some(({ sku }) => sku === asin))
}

/** The code that these fields describe, without the ASINs that the store lacks; or why there can be none. */
function codeFrom(call: BrandCall, fields: Input) {
  const { amazon_shop_id, country_code } = storeAsked(call)
  // Turns '03/01/2040' into '2040-03-01' and leaves a date in that form alone. Date cells arrive
  // from the sheet as '2040-03-01 00:01', so the first ten characters serve as the date and the
  // last five as the time.
  const moment = (edge: string) =>
    momentIn(
      country_code,
      `${fields
        .text(`${edge}_date`)
        .replace(/(\d\d)\/(\d\d)\/(\d{4})/, '$3-$1-$2')
        .slice(0, 10)} ${fields.text(`${edge}_time`).slice(-5)}`,
    )
  const strangers = strangeAsins(call, fields)
  const channels = fields.list('channels').map(Number)
  // `business_type` is read from the call, so it holds for all rows of an import. An empty channel
  // list becomes undefined, which makes the code public.
  const one: PromoCode = {
    id: call.world.newId(),
    brand: call.brand.id,
    amazon_shop_id: Number(amazon_shop_id),
    business_type: call.input.text('business_type') === '2' ? '2' : '1',
    asins: asinsIn(fields).filter((asin) => !strangers.includes(asin)),
    buyer_gets: fields.text('buyer_gets'),
    start: moment('start'),
    end: moment('end'),
    tracking_id: fields.text('tracking_id'),
    claim_code: fields.text('claim_code'),
    commission_rate: fields.text('commission_rate'),
    channels: channels.length ? channels : undefined,
    combine_coupon: fields.flag('combine_coupon') ? '1' : '0',
    redemptions_per_customer: fields.text('redemptions_per_customer') === 'yes' ? 'yes' : 'no',
  }
  // Both checks return undefined when they find nothing, so the record comes out only if neither
  // objects. It is not stored yet; the caller does that.
  return problemOf(one) ?? strangerAmong(call, channels) ?? one
}

/** The templates' columns, with the fields that they fill and an example. The last is for SP-API codes. */
const columns = [
  ['ASINs', 'asin_list', 'B0FENUS002'],
  ['Buyer Gets (%)', 'buyer_gets', 15],
  ['Start Date (MM/DD/YYYY)', 'start_date', '03/01/2040'],
  ['Start Time', 'start_time', '00:01'],
  ['End Date (MM/DD/YYYY)', 'end_date', '03/15/2040'],
  ['End Time', 'end_time', '23:59'],
  ['Tracking ID', 'tracking_id', 'spring'],
  ['Claim Code', 'claim_code', 'SPRING15'],
  ['Channel IDs', 'channels', ''],
  ['One Redemption (yes, no)', 'redemptions_per_customer', 'no'],
  ['Combines With Coupons (1, 0)', 'combine_coupon', 0],
  ['Base Commission Rate (%)', 'commission_rate', 10],
] as const

/**
 * `count` goes to `slice`: -1 drops the last column, the commission rate, and leaving it out keeps
 * all twelve. The import reads by the same heads, so template and import change together.
 */
const template = (name: string, count?: number) => ({
  [`static/template/${name}`]: open(() =>
    xlsxFile(name, [Object.fromEntries(columns.slice(0, count).map(([head, , example]) => [head, example]))]),
  ),
})

export default actions({
  'amazon_promo_code/promo_code_list': seller<typeof api.listCodes>((call) => {
    // New codes are pushed at the end, so reversing puts them first. The filter has made a copy,
    // which leaves the stored order alone.
    const { data, total_size } = page(
      ownCodes(call)
        .filter((one) => isMatching(call, one))
        .reverse(),
      call.input,
    )
    return { data: data.map((one) => codeRow(call, one)), total_size }
  }),

  'amazon_promo_code/partner_channels': seller<typeof api.searchPartners>((call) => {
    const found = membersOf(call).filter(({ partner, channel }) =>
      call.input.finds('keywords', partner.name, partner.uid, channel.title, channel.id),
    )
    // Regroups the hits by partner. Only channels among the hits are listed, so a partner can
    // appear with fewer channels than it has.
    return uniq(found.map(({ partner }) => partner)).map(({ uid, name }) => ({
      uid,
      nickname: name,
      channels: found.flatMap(({ channel }) => (channel.uid === uid ? [pick(channel, ['id', 'title'])] : [])),
    }))
  }),

  'amazon_promo_code/save_promo_code': seller<typeof api.saveCode>((call) => {
    const { world, input } = call
    // The whole form must be valid before anything changes, even for an active code, of which only
    // the end is then used.
    const made = sound(codeFrom(call, input))
    if (input.text('op_type') === 'edit') {
      const former = codeAsked(call)
      // A pending code takes over every field but its id. `made` carries `channels` even when
      // undefined, so a code that becomes public loses its old channels.
      if (stateOf(former) === 'Pending') Object.assign(former, made, { id: former.id })
      else if (stateOf(former) === 'Active') former.end = made.end
      else refuse(1, 'This promo code can no longer be changed')
    } else world.get(promoCodes).push(made)
    // Unknown ASINs don't stop a save: with B01 known and B99 not, the code is stored with B01 and
    // the answer names B99.
    const asins = strangeAsins(call, input)
    return { pop_up: asins.length > 0, asins }
  }),

  'amazon_promo_code/offline_promo_code': seller((call) => {
    const one = codeAsked(call)
    if (!['Active', 'Pending'].includes(stateOf(one))) refuse(1, 'This promo code is not online')
    one.isOffline = true
  }),

  'amazon_promo_code/export_asins': seller((call) => {
    // The first case needs a store in the call, the second the id of a code.
    const asins =
      call.input.text('type') === 'white_asin'
        ? productsInStore(call).map(({ sku }) => sku)
        : codeAsked(call).asins
    return csvFile(
      'asins.csv',
      asins.map((ASIN) => ({ ASIN })),
    )
  }),

  ...template('Bulk_Add_Promo_Code_V1.0.0.xlsx', -1),
  ...template('Bulk_Add_Promo_Code_Using_SP_API_V1.0.0.xlsx'),

  'amazon_promo_code/promo_code_batch_import': seller(async (call) => {
    // Called for its refusal alone, so that a wrong store ends the request before the file is
    // read.
    storeAsked(call)
    const { upload, made } = await importSheet(call, 'codes', (row) => {
      // Renames the row's cells from column heads to field names, so that `codeFrom` can read a
      // row like a form.
      const fields = new Input(Object.fromEntries(columns.map(([head, field]) => [field, row.text(head)])))
      // Stricter than a single save: one unknown ASIN rejects the whole row, and the first one is
      // named.
      const [stranger] = strangeAsins(call, fields)
      return stranger ? `${stranger} is not in the storefront` : codeFrom(call, fields)
    })
    // The upload is already in the history, and this changes that same object. Good rows are kept
    // even if others fail: two good and one bad give a success count of 2, a fail count of 1 and
    // the status 'Success'.
    upload.added = made.length
    call.world.get(promoCodes).push(...made)
  }),

  'amazon_promo_code/promo_code_batch': seller<typeof api.listCodeUploads>((call) =>
    page(
      uploadsOf(call, 'codes').map(({ id, file_name, upload_time, added, errors }) => ({
        ...{ id, file_name, upload_time },
        method: 'File',
        success_count: added,
        fail_count: errors.length,
        status_desc: added ? 'Success' : 'Failed',
      })),
      call.input,
    ),
  ),

  'amazon_promo_code/promo_code_batch_err_export': seller((call) => errorFile(call, 'codes')),
})
