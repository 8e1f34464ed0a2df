/*
 * Gathers what code outside the campaigns folder can import from one place: a few types, helpers
 * and requests, and six Vue components. The components go through `lazy` with dynamic imports, so
 * importing this module doesn't load them statically along with the helpers.
 */
import { lazy } from '@/core/lazy'

export { type CampaignCreativePick, type Picks, withCover } from './creatives/picks'
export type { NewShipment, SentTracking } from './fulfillment/fulfillment.api'
export { type FreeChange, withFree } from './products/freeSample'
export { decideCoupon } from './results/results.api'

export const CreativeRows = lazy(() => import('./creatives/CreativeRows.vue'))
export const FulfillmentDrawer = lazy(() => import('./fulfillment/FulfillmentDrawer.vue'))
export const TrackingCodeModal = lazy(() => import('./fulfillment/TrackingCodeModal.vue'))
export const UploadPlus = lazy(() => import('./fields/UploadPlus.vue'))
export const ProductCard = lazy(() => import('./products/ProductCard.vue'))
export const ProductPicker = lazy(() => import('./products/ProductPicker.vue'))
