/*
 * Builds a function that turns an order's sums, and those of its lines, into dollars, with each
 * brand's rate worked out once beforehand.
 */
import { brands, convert, type Order, type OrderLine, type World } from '~sandbox/core'

/** Partners of brands with other currencies see their sums in dollars. */
export function inDollars(world: World) {
  const rateOf = new Map(world.get(brands).map(({ id, currency }) => [id, convert(1, currency)]))
  return (order: Order): Order => {
    const rate = rateOf.get(order.brand)!
    // Hands back the order itself and not a copy, so callers must not change the result.
    if (rate === 1) return order
    const amounts = ({ amount, commission, fee }: Order | OrderLine) => ({
      amount: amount * rate,
      commission: commission * rate,
      fee: fee * rate,
    })
    return { ...order, ...amounts(order), lines: order.lines.map((line) => ({ ...line, ...amounts(line) })) }
  }
}
