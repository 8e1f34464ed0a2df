import { ApiClient, isSilent, withoutToasts } from '@/core/api'
import type { PayInfo } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'

/** Shown as it is written. `amount` is `p_amount` and the platform's `fee`; all ways but the balance cost `total_amount`. */
export type PayAmountQuote = Record<
  'amount' | 'p_amount' | 'fee' | 'transaction_fee' | 'total_amount' | 'cny_amount',
  Id
>

type OutsideMethod = 'paypal' | 'stripe_alipay' | 'shopify'
export type PaymentMethod = 'balance' | 'stripe' | OutsideMethod

export interface PayOutcome {
  /** "over": settled. Anything else is finished on the page `payment_url`. */
  mode: string
  payment_url?: string
}

export const fetchQuote = ({ data }: PayInfo) =>
  ApiClient.post<PayAmountQuote>('/a/account/getPaymentPayAmount', data)

export function sendPayment(
  { type, amount, data, pre_payment_id }: PayInfo,
  payment_method: PaymentMethod,
  payment_method_id?: Id,
) {
  // Whatever else is cancelled, this answer is waited for.
  const options = { skipPending: true }
  if (type === 'refill')
    return ApiClient.post<PayOutcome>(
      '/a/account/createDeposit',
      { payment_method_id, amount, payment_method },
      options,
    )
  const prepayment = pre_payment_id ? { pre_payment_id, payment_type: 'pre_payment' } : {}
  return ApiClient.post<PayOutcome>(
    'a/account/payForPayment',
    { payment_method, ...data, payment_method_id, ...prepayment },
    options,
  )
}

/**
 * Tells the back end how a payment ended, with what the provider wrote into the address of the way back.
 * Whoever has to sign in first comes back to that address, which reports it anew: until then this goes on.
 */
export async function reportPaymentReturn(
  state: 'success' | 'cancel',
  { token, PayerID }: { token?: unknown; PayerID?: unknown },
) {
  // The page says by itself what became of it.
  const answer = await withoutToasts(() =>
    ApiClient.post('/api_admin.php?a=payment/callback', { token, PayerID, state }),
  )
  return isSilent(answer) ? new Promise<never>(() => {}) : answer
}
