/*
 * Defines the default texts that discovery's modules share and the function `t` that looks them
 * up, with the `zh` texts behind a dynamic import so that they load separately.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BREAD_INFLU_DISCOVERY: 'Influencer discovery',
    COMMON_BATCHFOLLOW: 'Follow selected',
    COMMON_BATCH_INVITE: 'Invite selected',
    COMPONENT_PUBLISHER_BENLIST_KEY8: 'Not following',
    COMPONENT_PUBLISHER_BENLIST_KEY9: 'Following',
    COMPONENT_PUBLISHER_MODAL_KEY25: 'Global rank',
    COMPONENT_PUBLISHER_MODAL_KEY27: 'Category rank',
    INFLUENCER_FILTERS_KEY16: 'Name, ID or topic',
    PARTNER_FILTERS_KEY6_1: 'Monthly visits',
    PARTNER_FILTERS_KEY6_3: 'Default',
    PARTNER_FILTERS_KEY6_4: 'Newest',
  },
  () => import('./texts.zh'),
)
