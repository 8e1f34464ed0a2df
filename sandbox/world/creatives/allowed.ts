import type { Scope } from '@/core/session/rights'
import { brand, checkScope, type BrandCall } from '~sandbox/core'

/** As `brand`, for those who have one of the scopes. */
export const withScope =
  (...anyOf: Scope[]): typeof brand =>
  (run) =>
    brand<never>(((call: BrandCall) => {
      checkScope(call, ...anyOf)
      return run(call)
    }) as never)

export const library = withScope('view_text_email_banner_image_coupon')
export const feed = withScope('view_product_feed')
/** Proposals make creatives too. */
export const maker = withScope('view_text_email_banner_image_coupon', 'view_influencer_campaign')
/** The lists also fill the pickers of rules, campaigns and promotions. */
export const reader = withScope(
  'view_text_email_banner_image_coupon',
  'view_product_feed',
  'view_commission_rules',
  'view_campaigns_menu',
  'view_influencer_campaign',
  'view_deal_site_campaign',
  'view_amazon_promotions_v2',
)
