import type { Scope } from '@/core/session/rights'
import { brand, checkScope, type BrandCall } from '~sandbox/core'

/** As `brand`, for those who have one of the scopes. */
const withScope =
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
