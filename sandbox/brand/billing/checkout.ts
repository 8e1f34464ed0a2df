import { randomUUID } from 'node:crypto'
import { records, type World } from '~sandbox/core'

/** A payment that waits on a provider's page. */
export interface Checkout {
  company: string
  price: string
  /** The addresses of the ways back; the provider adds its `token`. */
  back: { approved: string; cancelled: string }
  /** Moves the money. */
  settle(): unknown
  /** The money moves only when the application reports the approval. */
  waitsForCallback?: boolean
  state: 'open' | 'approved' | 'paid' | 'cancelled'
}

export const checkouts = records('checkouts', () => new Map<string, Checkout>())

/** Gives back the address of the provider's page. */
export function openCheckout(
  { world, request }: { world: World; request: Request },
  checkout: Omit<Checkout, 'state'>,
  token: string = randomUUID(),
) {
  world.get(checkouts).set(token, { ...checkout, state: 'open' })
  return new URL(`/a/checkout/page?token=${token}`, request.url).href
}

/** However often it is asked, the money moves once. */
export function capture(checkout: Checkout) {
  if (checkout.state !== 'approved') return
  checkout.settle()
  checkout.state = 'paid'
}

/** What providers take on top. */
export const transactionFee = (amount: number) => Number((amount * 0.0499).toFixed(2))

export const redirect = (location: string) => new Response(null, { status: 303, headers: { location } })
