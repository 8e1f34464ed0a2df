import { allowing, outsidePage } from '~sandbox/auth/outsidePage'
import { actions, brand, open, records } from '~sandbox/core'
import { redirect } from './checkout'

/** The stores whose offline token is gone, by their brand. */
const tokenless = records('shopifyTokenless', () => new Set<number>())

export default actions({
  'user/check_shopify_offline_token': brand<{ mode: string; auth_url: string }>(
    ({ world, brand, request }) =>
      world.get(tokenless).has(brand.id)
        ? {
            mode: 'redirect',
            auth_url: new URL(`/a/shopify_store/authorize?brand=${brand.id}`, request.url).href,
          }
        : { mode: 'none', auth_url: '' },
  ),

  'shopify_store/revoke': open(({ world, input }) => {
    world.get(tokenless).add(input.number('brand'))
    return redirect('/brand/dashboard')
  }),

  'shopify_store/authorize': open(({ input }) =>
    outsidePage(
      'Shopify',
      'Let Quillanderix reach your store?',
      allowing(`/a/shopify_store/grant?brand=${input.number('brand')}`),
    ),
  ),

  'shopify_store/grant': open(({ world, input }) => {
    world.get(tokenless).delete(input.number('brand'))
    return redirect('/brand/dashboard')
  }),
})
