/*
 * Holds the logic of the promo code form, without state of its own. A stored code, or none,
 * becomes form values; these are judged with regard to what is locked, and then turned into the
 * body to save. The business type decides which fields are required and how channels are sent.
 */
import type { Id } from '@/core/session/records'
import { required } from '@/shared/forms/problems'
import type { AmazonPromoCode, BusinessType } from './codes.api'
import { t } from './texts'

type Text = Parameters<typeof t>[0]

export const missing = (label: Text) => `${t('MODAL_TOOLS_COUPONATTRIBUTTION_KEY2')} ${t(label)}`
export const channelsLabel = (kind: BusinessType) => (kind === '1' ? 'PROMOCODE_KEY41' : 'PROMOCODE_KEY41_1')

/** "MM/DD/YYYY" in a form that sorts. */
export const isoDay = (day: string | null) => (day ?? '').replace(/(\d\d)\/(\d\d)\/(\d{4})/, '$3-$1-$2')

/** What can no longer be changed: all but the end of an active code, and all of a past one. */
export function locksOf(code?: AmazonPromoCode) {
  // A new code has no locks, and neither has one that is still pending.
  const isLocked = Boolean(code) && code!.status_desc !== 'Pending'
  return { isLocked, isEndLocked: isLocked && code!.status_desc !== 'Active' }
}

/**
 * Channel ids may be an array or a single value: String makes [5, 6] into "5,6", which is split
 * again, and the filter removes the empty entry that a code without channels would leave.
 */
export const codeValues = (code?: AmazonPromoCode) => ({
  amazon_shop_id: (code?.amazon_shop_id ?? null) as Id | null,
  asin_list: code?.asin_list ?? '',
  buyer_gets: String(code?.buyer_gets ?? ''),
  start_date: code?.start_date ?? null,
  start_time: code?.start_time ?? null,
  end_date: code?.end_date ?? null,
  end_time: code?.end_time ?? null,
  tracking_id: code?.tracking_id ?? '',
  claim_code: code?.claim_code ?? '',
  commission_rate: String(code?.commission_rate ?? ''),
  channels: String(code?.channel_ids ?? '')
    .split(',')
    .filter(Boolean),
  isOnce: code?.redemptions_per_customer === 'yes',
  combine_coupon: String(code?.combine_coupon || '0'),
})
export type CodeValues = ReturnType<typeof codeValues>

/**
 * The order of the checks picks the most helpful message: "7,5" is answered with the hint 7.5,
 * while "0", "100.5" and "1e1" fail as percentages.
 */
const percentProblem = (text: string, label: Text) =>
  required(text, missing(label)) ||
  (/^\d+,\d+$/.test(text) && t('PROMO_CODE_DECIMAL_POINT', { number: text.replace(',', '.') })) ||
  (!(/^\d+(\.\d+)?$/.test(text) && Number(text) > 0 && Number(text) <= 100) && t('PROMO_CODE_NO_PERCENTAGE'))

function asinProblem(list: string) {
  // Spaces, line breaks, commas and semicolons all separate. Empty pieces are skipped, and the
  // first entry that isn't ten letters or digits is the one named.
  const wrong = list.split(/[\s,;]+/).find((asin) => asin && !/^[A-Z\d]{10}$/i.test(asin))
  return required(list, t('PROMOCODE_KEY8_2')) || (wrong && t('PROMO_CODE_NO_ASIN', { asin: wrong }))
}

/** What is locked isn't judged, since nobody could mend it. */
export function codeProblems(values: CodeValues, kind: BusinessType, isLocked: boolean) {
  const { start_date, start_time, end_date, end_time } = values
  // Text compares in time order once the year leads: 12/31/2030 would otherwise sort after
  // 01/02/2031. An equal start and end counts as reversed. Missing parts would be compared as text
  // too, so the result is used only when both end fields and the start time are there; a missing
  // start date sorts first and raises no complaint.
  const isReversed = `${isoDay(end_date)} ${end_time}` <= `${isoDay(start_date)} ${start_time}`
  const end = {
    end_date: required(end_date, missing('MODAL_TOOLS_COUPONATTRIBUTTION_KEY7')),
    end_time:
      required(end_time, missing('PROMOCODE_KEY33')) ||
      (Boolean(end_date && start_time) && isReversed && t('PROMO_CODE_END_TOO_EARLY')),
  }
  if (isLocked) return end
  return {
    amazon_shop_id: required(values.amazon_shop_id, missing('PROMOCODE_KEY4')),
    asin_list: asinProblem(values.asin_list),
    buyer_gets: percentProblem(values.buyer_gets, 'PROMOCODE_KEY11'),
    start_date: required(start_date, missing('MODAL_TOOLS_COUPONATTRIBUTTION_KEY6')),
    start_time: required(start_time, missing('PROMOCODE_KEY32')),
    ...end,
    claim_code: required(values.claim_code, missing('PROMOCODE_KEY10')),
    ...(kind === '2' && {
      tracking_id: required(values.tracking_id, missing('PROMOCODE_KEY9')),
      commission_rate: percentProblem(values.commission_rate, 'BASE_COMMISSION_RATE'),
      channels: required(values.channels, missing(channelsLabel(kind))),
    }),
  }
}

/**
 * Type '1' sends the whole list of channels and no commission rate, the other type its first
 * channel and the rate. The id alone decides between adding and editing.
 */
export const codeBody = (
  { isOnce, commission_rate, channels, ...fields }: CodeValues,
  kind: BusinessType,
  id?: Id,
) => ({
  ...fields,
  ...(kind === '1' ? { channels } : { channels: channels[0], commission_rate }),
  id,
  op_type: id === undefined ? 'add' : 'edit',
  business_type: kind,
  redemptions_per_customer: isOnce ? 'yes' : 'no',
})
