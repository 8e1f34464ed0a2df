/*
 * Gathers the names from amazon, feed and library that creatives offers to code outside it.
 */
import { lazy } from '@/core/lazy'

export { type StoreRule, listAmazonStores, storeOption } from './amazon/amazon.api'
export { statusMap } from './feed/availability'
export {
  type ProductFeedItem,
  type ProductFilter,
  listProductBrands,
  listProductCategories,
  listProducts,
} from './feed/feed.api'
export {
  type Creative,
  type CreativeFields,
  type ImageDescriptor,
  createCreative,
  listCreatives,
  modifyCreative,
} from './library/creatives.api'
/**
 * The import stands in a function, which leaves it to lazy when the component is loaded.
 */
export const MarkedText = lazy(() => import('./library/MarkedText.vue'))
export { measurePicture, releasePicture } from './library/pictures'
