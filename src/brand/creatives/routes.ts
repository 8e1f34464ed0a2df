/*
 * Declares the brand's pages for creatives and for the product feed. The three creative pages
 * share one component and one scope and differ in the `type` that the route hands over as a prop.
 * They also share the path prefix under which their layout is listed.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const creatives = (
  name: 'creative_text' | 'creative_banner' | 'creative_coupon',
  path: string,
  type: string,
) => ({
  path: `campaign/creatives/${path}`,
  name,
  // An import inside a function loads the page's code only when the function is called.
  component: () => import('./library/CreativePage.vue'),
  props: { type },
  meta: { scope: 'view_text_email_banner_image_coupon' as const },
})

export default defineRoutes({
  brand: {
    pages: [
      creatives('creative_text', 'text', 'TEXT'),
      creatives('creative_banner', 'image', 'IMAGE'),
      creatives('creative_coupon', 'coupon', 'COUPON'),
      {
        path: 'program/product-feed',
        name: 'product_feed',
        component: () => import('./feed/ProductFeed.vue'),
        meta: { scope: 'view_product_feed' },
      },
      {
        path: 'program/product-feed/upload-history',
        name: 'upload_history',
        component: () => import('./history/ProductFeedUploadHistory.vue'),
        meta: { scope: 'view_product_feed' },
      },
    ],
    layouts: { 'campaign/creatives': () => import('./library/CreativesLayout.vue') },
  },
})
