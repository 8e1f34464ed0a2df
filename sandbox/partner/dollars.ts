import { brands, type Order, type World } from '~sandbox/core'

const rates: Record<string, number> = { USD: 1, EUR: 1.08, GBP: 1.27 }

/** Partners of brands with other currencies see their sums in dollars. */
export function inDollars(world: World) {
  const rateOf = new Map(world.get(brands).map(({ id, currency }) => [id, rates[currency]!]))
  return (order: Order): Order => {
    const rate = rateOf.get(order.brand)!
    return { ...order, amount: order.amount * rate, commission: order.commission * rate }
  }
}
