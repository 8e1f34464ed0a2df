/*
 * Lets a brand's Shopify store access be taken away and given back. The state is the tokenless set
 * of brand ids: removing or revoking adds the brand, and granting deletes it. The authorize page
 * changes nothing itself, but leads to the grant.
 */
import { actions, brand, open } from '~sandbox/core'
import { allowing, outsidePage } from '~sandbox/world/auth/outsidePage'
import { storeAccess, tokenless } from '~sandbox/world/billing/shopify.records'
import { redirect } from './checkout'

export default actions({
  'user/check_shopify_offline_token': brand<{ mode: string; auth_url: string }>(storeAccess),

  'user/rm_shopify_offline_token': brand(({ world, brand }) => void world.get(tokenless).add(brand.id)),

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
