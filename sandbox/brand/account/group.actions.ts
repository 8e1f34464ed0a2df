/*
 * Serves the price of a new brand as a constant and leaves the check to checkNewBrand.
 */
import type { fetchBrandPrice } from '@/brand/account/group/group.api'
import { actions, brand } from '~sandbox/core'
import { BRAND_PRICE, checkNewBrand } from '~sandbox/world/account/group'

export default actions({
  'business_group/new_brand_cost': brand<typeof fetchBrandPrice>(() => BRAND_PRICE),
  'business_group/new_brand_check': brand(checkNewBrand),
})
