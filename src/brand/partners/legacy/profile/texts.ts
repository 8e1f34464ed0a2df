import { defineTexts } from '@/core/i18n/texts'

/** The older profile of a partner. */
export const t = defineTexts(
  {
    COMMISSION_LASTBOX_NAME1: 'Categories',
    COMMISSION_LASTBOX_NAME4: 'Promotion methods',
    COMPONENT_PUBLISHER_MODAL_KEY15: 'Keywords',
    COMPONENT_PUBLISHER_MODAL_KEY16: 'Languages',
    COMPONENT_PUBLISHER_MODAL_KEY18: 'Commission rules',
    COMPONENT_PUBLISHER_MODAL_KEY2: 'About',
    COMPONENT_PUBLISHER_MODAL_KEY3: 'Hashtags',
    COMPONENT_PUBLISHER_MODAL_KEY4: 'Latest posts',
    COMPONENT_PUBLISHER_MODAL_KEY5: 'Channels',
    COMPONENT_PUBLISHER_MODAL_KEY6: 'Proposals and invitations',
    COMPONENT_PUBLISHER_MODAL_KEY7: 'Contact so far',
    GROUP: 'Group',
    INFLUENCER_FILTERS_KEY22: 'Declined',
    INFLUENCER_FILTERS_KEY23: 'Approved',
    INFLUENCER_FILTERS_KEY24: 'Invitation declined',
    INFLUENCER_FILTERS_KEY25: 'Invitation accepted',
    PARTNER_FILTERS_KEY4: 'Regions',
    PARTNER_OPEN_ACCOUNT: 'Open this account',
    PARTNER_PRIMARY_CHANNEL: 'Primary',
    PARTNER_PROFILE: 'Profile',
    PRODUCT_DETAILS_PART4_TIP3: 'Invited, and no answer yet',
    PRODUCT_DETAILS_PART4_TIP4: 'Applied, and waits for an answer',
    PUBLISH_ID: 'ID',
  },
  () => import('./texts.zh'),
)
