/*
 * Decides whether a product can be linked and builds the tracking address for it. A request first
 * gets its product through offered or the stricter linkable, which both turn to refuse. Then
 * trackingLink checks the channel against the partner's own relations with the brand and packs
 * brand, channel and target into one query.
 */
import { productsOf, records, refuse, type PartnerCall, type Product } from '~sandbox/core'
import type { Entry } from '../catalogue/catalogue'

/** Short links, by their key. */
export const shortened = records('short-links', (): Record<string, string> => ({}))

export const offered = ({ world }: PartnerCall, id: number) =>
  productsOf(world).find((product) => product.id === id) ?? refuse(1, 'This product is no longer on offer')

export function linkable(call: PartnerCall, id: number) {
  const product = offered(call, id)
  if (!product.can_build_track_url) refuse(1, `There are no links for "${product.name}"`)
  return product
}

/** The link of the channel that a request names, if the brand has approved it. */
export function trackingLink({ input, request }: PartnerCall, entry: Entry, url: string, product?: Product) {
  const channel = input.number('site_id')
  if (!entry.mine.some((relation) => relation.channel === channel && relation.status === 'adopt'))
    refuse(1, 'The brand has not approved this channel')
  // URLSearchParams encodes the target, so the query inside url cannot run into these fields. The
  // spread fields appear only when the request or caller gives them.
  const query = new URLSearchParams({
    mid: String(entry.brand.id),
    pid: String(channel),
    plugs_id: input.text('plug_id', '1'),
    ...(input.has('banner_id') && { bid: input.text('banner_id') }),
    ...(input.has('u_tag') && { uid: input.text('u_tag') }),
    ...(product && { product_id: String(product.id) }),
    url,
  })
  return `${new URL(request.url).origin}/track?${query}`
}
