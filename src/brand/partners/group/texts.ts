import { defineTexts } from '@/core/i18n/texts'

/** What a business group decides together. */
export const t = defineTexts(
  {
    COMPONENT_SYNC_BRAND_KEY1: 'Approve for your other brands too?',
    COMPONENT_SYNC_BRAND_KEY2: 'Your group can approve for all its brands every time:',
    COMPONENT_SYNC_BRAND_KEY3: 'Brand integration',
    COMPONENT_SYNC_BRAND_KEY4: "Don't ask again",
    COMPONENT_SYNC_BRAND_KEY5: 'Only this brand',
    COMPONENT_SYNC_BRAND_KEY6: 'Approve',
    PARTNER_SYNC_MODAL_KEY1: 'Share your partners with other brands?',
    PARTNER_SYNC_MODAL_KEY2: 'Everyone who is a member here becomes one there too.',
    PARTNER_SYNC_MODAL_KEY3: 'Select all',
    PARTNER_SYNC_MODAL_KEY4: 'Share',
    PLEASE_SELECT_A_BRAND: 'Choose a brand first',
  },
  () => import('./texts.zh'),
)
