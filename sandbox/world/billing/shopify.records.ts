import { records, type BrandCall } from '~sandbox/core'

/** The stores whose offline token is gone, by their brand. */
export const tokenless = records('shopifyTokenless', () => new Set<number>())

/** Whether the store must grant access first, and where. */
export const storeAccess = ({ world, brand, request }: BrandCall) =>
  world.get(tokenless).has(brand.id)
    ? {
        mode: 'redirect',
        auth_url: new URL(`/a/shopify_store/authorize?brand=${brand.id}`, request.url).href,
      }
    : { mode: 'none', auth_url: '' }
