import { defineTexts } from '@/core/i18n/texts'

/** Profiles that stand in a drawer. */
export const t = defineTexts(
  {
    CAMP_INFLUENCER_KEY17: 'Location',
    COMMON_SHOW_LESS: 'Show less',
    COMMON_SHOW_MORE: 'Show more',
    COMPONENT_PUBLISHER_MODAL_KEY15: 'Keywords',
    COMPONENT_PUBLISHER_MODAL_KEY16: 'Languages',
    COMPONENT_PUBLISHER_MODAL_KEY18: 'Commission rules',
    COMPONENT_PUBLISHER_MODAL_KEY2: 'About',
    PARTNER_PUBLISHER_KEY7: 'What the partner says the channel is about',
  },
  () => import('./texts.zh'),
)
