/*
 * Holds the logic of the promotion editor: values from a stored row or for a new one, the problems
 * in them, and the body to send. Loose fields of a row are first made into numbers, so the checks
 * can compare them directly. Problems come back by field, falsy where there is none, and the body
 * leaves out what doesn't suit the type or an update.
 */
import { type Id, sameId } from '@/core/session/records'
import { required } from '@/shared/forms/problems'
import { AMOUNT, type AmazonPromotionV2, DEAL, PERCENT, PROMO_CODE } from './records'
import { t } from './texts'

export const NOTE_LENGTH = 5000

/**
 * Times are cut to the minute: "2031-03-09 02:30:00" becomes "2031-03-09 02:30". Channel ids start
 * empty even for a stored row, so they must be filled in separately.
 */
export const editorValues = (row?: AmazonPromotionV2) => ({
  amazon_shop_id: row?.amazon_shop_id || null,
  datafeed_id: row?.product?.datafeed_id || undefined,
  type: Number(row?.type) || null,
  promo_code_value: row?.promo_code_value ?? '',
  full_price: (Number(row?.full_price) || 0) as number | null,
  discount_type: Number(row?.discount_type) || PERCENT,
  discount_value: Number(row?.discount_value) || null,
  start_time: row?.start_datetime?.slice(0, 16) ?? '',
  end_time: row?.end_datetime?.slice(0, 16) ?? '',
  channel_ids: [] as Id[] | 'all',
  comm_adj_enabled: sameId(row?.comm_adj_enabled, 1),
  note: row?.note ?? '',
})
export type EditorValues = ReturnType<typeof editorValues>

function discountProblem({ discount_type, discount_value, full_price }: EditorValues) {
  // Comes first because the comparisons below need a number.
  if (!discount_value || discount_value < 0.01) return t('PROMOTION_NEEDS_DISCOUNT')
  if (discount_type === PERCENT && discount_value > 100) return t('PROMOTION_PERCENT_TOO_HIGH')
  // Without a price there is nothing to compare with, and the price field has its own message.
  if (discount_type === AMOUNT && full_price && discount_value > full_price)
    return t('PROMOTION_AMOUNT_TOO_HIGH')
}

function noteProblem(note: string) {
  if (note.length > NOTE_LENGTH) return t('AMAZON_PROMO_V2_KEY_NOTE_MAX_LENGTH')
  // Tabs, line breaks and the printable ASCII characters from space to tilde pass; "é" doesn't.
  if (/[^\t\n\r -~]/.test(note)) return t('AMAZON_PROMO_V2_KEY_NOTE_ENGLISH_ONLY')
}

export function editorProblems(values: EditorValues) {
  // Both are text with the year first and of equal length, so comparing them as text follows time:
  // an end equal to the start is refused, one minute later passes. With an empty start the
  // comparison finds nothing wrong, and only the start is reported.
  const { start_time, end_time } = values
  const isCode = values.type === PROMO_CODE
  return {
    amazon_shop_id: required(values.amazon_shop_id, t('PROMOTION_NEEDS_STOREFRONT')),
    datafeed_id: required(values.datafeed_id, t('PROMOTION_NEEDS_PRODUCT')),
    type: required(values.type, t('PROMOTION_NEEDS_TYPE')),
    promo_code_value: isCode && required(values.promo_code_value, t('PROMOTION_NEEDS_CODE')),
    full_price: (values.full_price ?? 0) < 0.01 && t('PROMOTION_NEEDS_PRICE'),
    discount_value: discountProblem(values),
    start_time: required(start_time, t('PROMOTION_NEEDS_START')),
    end_time:
      required(end_time, t('PROMOTION_NEEDS_END')) ||
      (end_time <= start_time && t('PROMOTION_END_TOO_EARLY')),
    channel_ids: isCode && required(values.channel_ids, t('PROMOTION_NEEDS_PARTNER')),
    note: noteProblem(values.note),
  }
}

/** With `editedId` the body of an update, otherwise of a new promotion. */
export function promotionBody(values: EditorValues, editedId?: Id) {
  // These five are taken out of `rest` so that they return only where they belong: code and
  // partners for a promo code; storefront, product and type for a new promotion. The flag and the
  // trimmed note come after `rest` and so replace its versions.
  const { amazon_shop_id, datafeed_id, type, promo_code_value, channel_ids, ...rest } = values
  return {
    ...rest,
    comm_adj_enabled: Number(type !== DEAL && values.comm_adj_enabled),
    note: values.note.trim(),
    ...(type === PROMO_CODE && { promo_code_value, channel_ids }),
    ...(editedId === undefined ? { amazon_shop_id, datafeed_id, type } : { promotion_id: editedId }),
  }
}
