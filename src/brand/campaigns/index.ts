import { lazy } from '@/core/lazy'

export { listCampaigns } from './campaigns.api'
export type { CampaignCreativePick } from './creatives/picks'

export const CampaignCouponSettings = lazy(() => import('./coupons/CampaignCouponSettings.vue'))
export const CampaignDetailLayout = lazy(() => import('./detail/CampaignDetailLayout.vue'))
export const CreativePicker = lazy(() => import('./creatives/CreativePicker.vue'))
export const ProductCard = lazy(() => import('./products/ProductCard.vue'))
export const ProductPicker = lazy(() => import('./products/ProductPicker.vue'))
