import { shallowReactive } from 'vue'
import { sayFailure } from '@/core/api'
import { $bus, onBus } from '@/core/bus'
import { isSet, sameId } from '@/core/session/records'
import { toggleFavorite } from './products.api'
import type { Product } from './records'

const turning = shallowReactive(new Set<string>())
export const isTurning = ({ id }: Product) => turning.has(String(id))

/** The heart turns at once, and then shows what the server holds. The product must be reactive. */
export async function turnHeart(product: Product) {
  if (isTurning(product)) return
  const { id, is_favorite: before } = product
  turning.add(String(id))
  product.is_favorite = !isSet(before)
  const answer = await toggleFavorite(id)
  turning.delete(String(id))
  if (!answer.ok) {
    product.is_favorite = before
    return sayFailure(answer)
  }
  const heart = { id, is_favorite: answer.data.act === 'ADD', favorite_num: answer.data.count }
  Object.assign(product, heart)
  $bus.emit('product-favorite', heart)
}

/** Keeps these products' hearts the same as those turned elsewhere. */
export function useHearts(products: () => Product[]) {
  onBus('product-favorite', ({ id, ...heart }) => {
    for (const product of products()) if (sameId(product.id, id)) Object.assign(product, heart)
  })
}
