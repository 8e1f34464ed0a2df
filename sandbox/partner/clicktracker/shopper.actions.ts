/*
 * Plays the shop behind a pool's short address. Opening the address records a click and shows a
 * form that carries the click's id; sending the form attaches an order to that click, which is
 * where the tracker's conversions come from.
 */
import { actions, now, open, refuse } from '~sandbox/core'
import { pools } from '~sandbox/world/clicktracker/pools.records'

const shopPage = (body: string) =>
  new Response(`<!doctype html><title>Shop</title>${body}`, {
    headers: { 'content-type': 'text/html; charset=utf-8' },
  })

/** What a shopper meets behind a pool's short address. */
export default actions({
  'pool/go': open(({ world, input }) => {
    const pool = world.get(pools).find(({ id }) => id === input.number('p'))
    // An unknown pool and a disabled one lead to the same page, and neither records a click.
    if (!pool || pool.isOff)
      return new Response(null, {
        status: 302,
        headers: { location: `/partner/invalid-link?track=pool${input.number('p')}` },
      })
    const id = world.newId()
    pool.clicks.unshift({ id, at: now() })
    return shopPage(
      `<h1>${pool.product.sku}</h1><form method="post" action="/a/pool/order?click=${id}"><button>Place order</button></form>`,
    )
  }),

  'pool/order': open(({ world, input }) => {
    const clicks = world.get(pools).flatMap((pool) => pool.clicks)
    const click = clicks.find(({ id }) => id === input.number('click')) ?? refuse(1, 'Nobody clicked')
    // Sending the form twice keeps the first order and shows its number again.
    click.order ??= { id: `114-${world.newId()}`, at: now(), isMatched: true }
    return shopPage(`<h1>Thank you</h1><p>Your order is <b id="order">${click.order.id}</b>.</p>`)
  }),
})
