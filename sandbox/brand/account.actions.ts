/*
 * Answers what a signed-in brand user asks about the account: its record, the brand's type, the
 * permissions held in a brand and the brands open to the user. The record and the type both come
 * from brandAccount.
 */
import type { BrandUserInfo, UserPermission } from '@/core/session/records'
import type { SwitchBrand } from '@/core/session/brandStore'
import { actions, brand, brands, refuse, scopesOf } from '~sandbox/core'
import { brandAccount } from '~sandbox/world/account/account'

/** Hollin & Rye Europe has a shop of its own and sells on Amazon too. */
const SELLS_EVERYWHERE = 11843

/**
 * In the brands list SELLS_EVERYWHERE gives 'mixed' whatever its special_type; elsewhere an empty
 * special_type becomes 'dtc'.
 */
export default actions({
  'user/userInfo': brand<BrandUserInfo>((call) => brandAccount(call.world, call.me, call.brand.id)),

  'user/brand_type': brand<{ main_type: string }>(
    (call) => brandAccount(call.world, call.me, call.brand.id).merchant.brand_type,
  ),

  'user/myPermission': brand<UserPermission>(({ me, input }) => {
    // The brand asked about comes from the input, so it must be among the user's own before its
    // scopes are told.
    if (!me.brands.includes(input.number('brand_id'))) refuse(1003, 'You may not open this brand')
    return {
      permissions: scopesOf(me, input.number('brand_id')).join(','),
      isMainUser: me.is_main,
      program_level: 100,
    }
  }),

  'business_group/my_brands_list': brand<SwitchBrand[]>(({ me, world }) =>
    world
      .get(brands)
      .filter(({ id }) => me.brands.includes(id))
      .map(({ id, m_id, sitename, logo, program_status, isUnverified, special_type }) => ({
        id,
        m_id,
        sitename,
        logo,
        program_status,
        status: isUnverified ? 1 : 2,
        direct_brand_type: id === SELLS_EVERYWHERE ? 'mixed' : special_type.toLowerCase() || 'dtc',
      })),
  ),
})
