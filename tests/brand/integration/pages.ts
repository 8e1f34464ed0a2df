/*
 * Supplies store queries, plus one refused sample for shopify.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  shopline: { query: { handle: 'wrenfield' } },
  shopify: [{ query: { shop: 'wrenfield.myshopify.example' } }, { isRefused: true }],
}
