import { actions, brand } from '~sandbox/core'

export default actions({
  'user/amazon_onboarding': brand<{ list: Record<string, boolean> }>(({ brand }) => {
    const isSetUp = !brand.isNew
    return {
      list: {
        timezone: true,
        currency: true,
        default_commission: true,
        setup: true,
        auto_approve: true,
        logo: isSetUp,
        site_desc: isSetUp,
        program_agreement: isSetUp,
        support_region: isSetUp,
        keyword_and_category: isSetUp,
        contact_info: isSetUp,
        billing_address: isSetUp,
        contact_address: isSetUp,
        product_filter: isSetUp,
      },
    }
  }),
})
