/*
 * Holds the English wording of the recommendations, read by key through `t`; {percent} is filled
 * in by the caller, and Chinese is imported on demand.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CAMP_INFLUENCER_KEY16: 'Platforms',
    CAMP_INFLUENCER_KEY17: 'Location',
    COLLAB_RATE_CARD_TAG: 'Rate Card',
    PARTNER_AI_SMART_RECOMMENDATION_TITLE: 'Recommended for you',
    PARTNER_PUBLISHER_AI_MATCH_BADGE: '{percent}% match',
    PARTNER_PUBLISHER_AI_MATCH_LOGIC: 'Why they fit',
    PARTNER_PUBLISHER_KEY1: 'Categories',
    PARTNER_PUBLISHER_KEY2: 'Promotion methods',
    PARTNER_PUBLISHER_KEY3: 'Regions',
  },
  () => import('./texts.zh'),
)
