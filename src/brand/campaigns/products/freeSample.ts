import type { ProductFeedItem } from '@/brand/creatives'
import { type Id, sameId } from '@/core/session/records'

export interface FreeChange {
  id: Id
  free: 0 | 1
}

/** The mark belongs to the product, so every list that holds it follows. */
export const withFree = (products: ProductFeedItem[], { id, free }: FreeChange) =>
  products.map((product) => (sameId(product.id, id) ? { ...product, is_free_product: free } : product))
