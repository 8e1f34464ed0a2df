import { lazy } from '@/core/lazy'

export { listCampaigns } from './campaigns.api'
export { type CampaignCreativePick, type Picks, withCover } from './creatives/picks'
export { createShipment, type NewShipment, type SentTracking } from './fulfillment/fulfillment.api'
export { type FreeChange, withFree } from './products/freeSample'
export { decideCoupon } from './results/results.api'

export const CampaignCouponSettings = lazy(() => import('./coupons/CampaignCouponSettings.vue'))
export const CampaignDetailLayout = lazy(() => import('./detail/CampaignDetailLayout.vue'))
export const CreativePicker = lazy(() => import('./creatives/CreativePicker.vue'))
export const CreativeRows = lazy(() => import('./creatives/CreativeRows.vue'))
export const FulfillmentDrawer = lazy(() => import('./fulfillment/FulfillmentDrawer.vue'))
export const TrackingCodeModal = lazy(() => import('./fulfillment/TrackingCodeModal.vue'))
export const UploadPlus = lazy(() => import('./fields/UploadPlus.vue'))
export const ProductCard = lazy(() => import('./products/ProductCard.vue'))
export const ProductPicker = lazy(() => import('./products/ProductPicker.vue'))
