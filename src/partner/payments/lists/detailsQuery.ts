import { DAY, inZone } from '@/core/dates'
import type { Id } from '@/core/session/records'
import type { PaymentDetailRow, PaymentDetailsQuery } from './lists.api'

/** From the day that the address names, or today, to today. */
export function blankDetailsQuery(time: string | undefined, payment_currency?: string): PaymentDetailsQuery {
  const today = inZone().format(DAY)
  const s_time = time && inZone(time).isValid() ? inZone(time).format(DAY) : today
  return { type: '', payment_sn: '', payment_id: '', payment_currency, s_time, e_time: today }
}

/** What the history or the summary hands over. One payment is shown whole, whatever its days. */
export const openingQuery = (
  { time, currency }: { time?: string; currency?: string },
  {
    payment_id,
    payment_currency,
    is_available,
  }: { payment_id?: Id; payment_currency?: string; is_available?: number },
): PaymentDetailsQuery => ({
  ...blankDetailsQuery(time, payment_currency || currency || 'USD'),
  ...(payment_id && { payment_id: String(payment_id), s_time: '', e_time: '' }),
  is_available,
})

/** The filters of the orders behind a row; a bonus has none. */
export function transactionsOf({ type, payment_sn, url_param }: PaymentDetailRow) {
  if (!url_param || type === 'Bonus') return
  return Object.fromEntries(
    new URLSearchParams(`payment_sn=${encodeURIComponent(payment_sn)}&${url_param}&view=1`),
  )
}
