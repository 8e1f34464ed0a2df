/*
 * Plays the provider's side of a payment, and serves the public form for paying a balance. A
 * checkout opened elsewhere is shown by checkout/page, and checkout/answer records the choice and
 * sends the browser back. The money moves there through capture, unless the checkout waits for
 * payment/callback. Each step finds the checkout by its token, and its state decides what may
 * still happen.
 */
import { html } from 'hono/html'
import type { Bare } from '@/brand/billing/public/public.api'
import { actions, brand, moneyText, open, records, refuse, type Call } from '~sandbox/core'
import { Refusal } from '~sandbox/core/refuse'
import { outsidePage } from '~sandbox/world/auth/outsidePage'
import { capture, checkouts, openCheckout, redirect, transactionFee } from './checkout'

const checkoutAsked = ({ world, input }: Call) =>
  world.get(checkouts).get(input.text('token')) ?? refuse(1, 'This payment is not known')

/** Who paid through the public form, by the payment's number. */
const payers = records('publicPayers', () => new Map<string, string>())
const bare = (answer: Partial<Bare<object>>) => Response.json(answer)

export default actions({
  'checkout/page': open((call) => {
    const { company, price } = checkoutAsked(call)
    const buttons = html`<form action="/a/checkout/answer" method="post">
      <input type="hidden" name="token" value="${call.input.text('token')}" />
      <button name="state" value="approved">Pay</button>
      <button name="state" value="cancelled">Cancel</button>
    </form>`
    return outsidePage(company, `${price} to Quillanderix`, buttons)
  }),

  'checkout/answer': open((call) => {
    const checkout = checkoutAsked(call)
    // Only an open checkout takes an answer. Posting the form again after payment leaves it paid,
    // and capture then does nothing.
    if (checkout.state === 'open')
      checkout.state = call.input.text('state') === 'approved' ? 'approved' : 'cancelled'
    // When settle refuses, capture has not yet set the state to paid, so the checkout can still be
    // turned into a cancelled one. Other errors are passed on.
    try {
      if (!checkout.waitsForCallback) capture(checkout)
    } catch (problem) {
      // It was paid in another way meanwhile.
      if (!(problem instanceof Refusal)) throw problem
      checkout.state = 'cancelled'
    }
    // A paid checkout goes back by the approved address too. The token is joined with & if that
    // address has a query already, as in /brand/partner_result?status=success, and with ? if not.
    const back = checkout.back[checkout.state === 'cancelled' ? 'cancelled' : 'approved']
    return redirect(`${back}${back.includes('?') ? '&' : '?'}token=${call.input.text('token')}`)
  }),

  'payment/callback': brand((call) => {
    const checkout = checkoutAsked(call)
    const isSuccess = call.input.text('state') === 'success'
    if (isSuccess && call.input.has('PayerID')) capture(checkout)
    // Success must match a paid state. A reported success that was not approved is refused, and so
    // is a reported failure after the money has moved; a failure before that passes quietly.
    if (isSuccess !== (checkout.state === 'paid'))
      refuse(1, isSuccess ? 'PayPal has not approved this payment' : 'This payment is made already')
  }),

  'api/partner_payment/create': open((call) => {
    const { world, input } = call
    const amount = input.number('amount')
    if (amount <= 0) return bare({ status: 400, info: 'The amount must be above 0' })
    // This number serves as the checkout's token as well, which is how pay_result can find the
    // payer by token. For an amount of 100 the page asks for 104.99, the fee of 4.99 included.
    const number = `QX${world.newId()}`
    const checkout = {
      company: input.text('payment_method') === 'paypal' ? 'PayPal' : 'Stripe',
      price: moneyText(amount + transactionFee(amount), 'USD'),
      back: {
        approved: '/brand/partner_result?status=success',
        cancelled: '/brand/partner_payment?status=cancel',
      },
      settle: () => world.get(payers).set(number, input.text('contact_email')),
    }
    return bare({ status: 200, data: { payment_link: openCheckout(call, checkout, number) } })
  }),

  'api/partner_payment/pay_result': open(({ world, input }) => {
    const order_number = input.text('token')
    // The address is written only by settle, so an open or cancelled payment is not found here.
    const contact_email = world.get(payers).get(order_number)
    return bare(
      contact_email
        ? { status: 200, data: { order_number, contact_email } }
        : { status: 400, info: 'No payment was made under this number' },
    )
  }),
})
