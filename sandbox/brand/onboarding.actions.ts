/*
 * Reports how far a brand has come with its setup, as a map from step names to booleans. Nothing
 * is stored as done: each call works the answers out from the brand, its settings and its
 * integration.
 */
import { actions, brand } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/account/settings.records'
import { isConnected } from '~sandbox/world/integration/setups.records'

export default actions({
  'user/amazon_onboarding': brand<{ list: Record<string, boolean> }>(({ world, brand }) => {
    const own = settingsOf(world, brand)
    // A brand that is no longer new passes `auto_approve` and `product_filter` outright. Keywords
    // and categories count together, so 3 keywords without a category give false.
    return {
      list: {
        timezone: true,
        currency: Boolean(own.currency),
        default_commission: own.hasCommission,
        setup: isConnected(world, brand),
        auto_approve: !brand.isNew || own.approved.length > 0,
        logo: Boolean(brand.logo),
        site_desc: Boolean(own.merchant.site_desc),
        program_agreement: Boolean(own.merchant.program_agreement),
        support_region: own.hasRegions,
        keyword_and_category: own.keywords.length > 0 && own.categories.length > 0,
        contact_info: Boolean(own.merchant.contact_email),
        billing_address: Boolean(own.billing.billing_city),
        contact_address: Boolean(own.address.city),
        product_filter: !brand.isNew,
      },
    }
  }),
})
