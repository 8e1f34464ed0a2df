/*
 * Fetches the payment totals and the monthly rows for one currency and hands them on with that
 * currency attached.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

/** Amounts come formatted, without a sign. */
export interface PaymentSummaryTotals extends Partial<
  Record<`${'progress' | 'paid' | 'available' | 'pending' | 'declined'}_amount`, Id>
> {
  last_withdraw_date?: string
  user_register_date?: string
}

export interface PaymentMonthRow extends Record<
  `${'approved' | 'pending' | 'declined' | 'all' | 'paid'}_amount`,
  Id
> {
  /** "YYYY-MM". */
  month: string
  /**
   * Unlike the amounts, this and the income types are text.
   */
  payment_types: string
  income_types: string
}

export interface PaymentSummaryData {
  summary: PaymentSummaryTotals
  list: PaymentMonthRow[]
}

/** The amounts keep the currency that they were asked in. */
export async function fetchSummary(currency: string) {
  const answer = await ApiClient.get<PaymentSummaryData>('/a/payments/payments_summary', {
    params: { payment_currency: currency },
  })
  // A missing summary or list becomes an empty one, so readers can go through the rows without a
  // check, though single totals may still be undefined.
  return reading(answer, ({ summary, list }) => ({ summary: summary ?? {}, list: list ?? [], currency }))
}
