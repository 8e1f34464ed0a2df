/*
 * Quotes and takes payments for purchases and deposits. Both payment requests run through pay,
 * which settles at once for the balance or a card, and for other methods opens a checkout that
 * settles later. The quote and the payment share sumsOf, so the sums shown are the sums asked.
 */
import type { PayOutcome, fetchQuote } from '@/brand/billing/pay/pay.api'
import { actions, brand, convert, moneyText, refuse, toCents, type BrandCall } from '~sandbox/core'
import { deposit, purchaseOf, type Purchase } from '~sandbox/world/billing/paymentTypes'
import { cardAsked } from './cards.records'
import { openCheckout, transactionFee } from './checkout'

/**
 * A price of 100 with a fee of 5 makes an amount of 105. The transaction fee on that is 5.24, so
 * the total is 110.24.
 */
function sumsOf({ price, fee = 0 }: Purchase) {
  const amount = toCents(price + fee)
  return { price, fee, amount, total: toCents(amount + transactionFee(amount)) }
}

const companies: Record<string, string> = { paypal: 'PayPal', stripe_alipay: 'Alipay', shopify: 'Shopify' }

/**
 * The purchase comes as a function because settling happens in a later request: it is worked out
 * afresh then, and a refusal at that point makes checkout/answer cancel the payment.
 */
function toProvider(call: BrandCall, method: string, purchase: () => Purchase) {
  const waitsForCallback = method === 'paypal'
  return openCheckout(call, {
    company: companies[method] ?? refuse(1, 'This way of paying is not known'),
    price: moneyText(sumsOf(purchase()).total, call.brand.currency),
    back: waitsForCallback
      ? { approved: '/brand/payment/success?PayerID=PAYER', cancelled: '/brand/payment/error' }
      : {
          approved: `/brand/billing?_payment_source=${method}_success`,
          cancelled: '/brand/billing?payment_failed=PAYMENT_NOT_MADE',
        },
    settle: () => purchase().settle(method),
    waitsForCallback,
  })
}

function pay(call: BrandCall, purchase: () => Purchase): PayOutcome {
  const method = call.input.text('payment_method')
  const bought = purchase()
  if (method === 'balance') {
    // The balance pays the amount without the transaction fee, and may go down to exactly 0.
    const left = toCents(call.brand.balance - sumsOf(bought).amount)
    if (left < 0) refuse(1, 'Your balance is not enough')
    call.brand.balance = left
  } else if (method === 'stripe') {
    // Both card checks come before settle, so a refused card leaves the purchase untouched.
    const card = cardAsked(call, 'payment_method_id')
    if (card.wantsCode) refuse(1, "This card wants your bank's code first. Enter it under payment methods.")
    if (card.last4 === '0341') refuse(1, 'Your card was declined')
  } else return { mode: 'redirect', payment_url: toProvider(call, method, purchase) }
  return { ...bought.settle(method), mode: 'over' }
}

export default actions({
  'account/getPaymentPayAmount': brand<typeof fetchQuote>((call) => {
    const { price, fee, amount, total } = sumsOf(purchaseOf(call))
    // Rounds once more because a difference such as total - amount can carry stray digits past the
    // cent.
    const written = (value: number) => moneyText(toCents(value), 'MIX')
    return {
      p_amount: written(price),
      fee: written(fee),
      amount: written(amount),
      transaction_fee: written(total - amount),
      total_amount: written(total),
      cny_amount: written(convert(total, call.brand.currency, 'CNY')),
    }
  }),

  'account/payForPayment': brand<PayOutcome>((call) => pay(call, () => purchaseOf(call))),

  'account/createDeposit': brand<PayOutcome>((call) => pay(call, () => deposit(call, 'amount'))),
})
