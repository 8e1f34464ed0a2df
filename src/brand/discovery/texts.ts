import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BREAD_INFLU_DISCOVERY: 'Influencer discovery',
    COMMON_BATCHFOLLOW: 'Follow selected',
    COMMON_BATCH_INVITE: 'Invite selected',
    COMPONENT_PUBLISHER_BENLIST_KEY8: 'No longer following',
    COMPONENT_PUBLISHER_BENLIST_KEY9: 'You follow them now',
    COMPONENT_PUBLISHER_MODAL_KEY25: 'Global rank',
    COMPONENT_PUBLISHER_MODAL_KEY27: 'Category rank',
    INFLUENCER_FILTERS_KEY16: 'Name, ID or topic',
    PARTNER_FILTERS_KEY6_1: 'Monthly visits',
    PARTNER_FILTERS_KEY6_3: 'Default',
    PARTNER_FILTERS_KEY6_4: 'Newest',
  },
  () => import('./texts.zh'),
)
