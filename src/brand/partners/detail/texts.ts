import { defineTexts } from '@/core/i18n/texts'

/** A publisher's own page. */
export const t = defineTexts(
  {
    COMPONENT_PUBLISHER_MODAL_KEY12: 'Let in further channels of this partner without asking',
    COMPONENT_PUBLISHER_MODAL_KEY13: 'Decline',
    COMPONENT_PUBLISHER_MODAL_KEY14: 'Approve',
    COMPONENT_PUBLISHER_MODAL_KEY1_1: 'Social networks',
    COMPONENT_PUBLISHER_MODAL_KEY1_2: 'Apps',
    COMPONENT_PUBLISHER_MODAL_KEY1_3: 'Websites',
    COMPONENT_PUBLISHER_MODAL_KEY1_4: 'Also waiting',
    COMPONENT_PUBLISHER_MODAL_KEY1_OTHER: 'Other channels',
    COMPONENT_PUBLISHER_MODAL_KEY8: 'Application',
    COMPONENT_PUBLISHER_MODAL_KEY9: 'Applied',
    PARTNER_NOTE: 'Note',
    PARTNER_NOTE_DESC: 'The partner may apply again later.',
    PARTNER_NOTE_DESC_COLLABORATION:
      'All channels of this partner are declined together. The partner may apply again later.',
    PARTNER_NOTE_TITLE: 'Decline this application?',
    PARTNER_PUBLISHER_KEY2: 'How they promote',
    PARTNER_PUBLISHER_KEY4: 'Partner',
    PARTNER_PUBLISHER_KEY5: 'One account',
    PARTNER_PUBLISHER_KEY6:
      'This partner works with you as one account: what you decide counts for all its channels.',
    PARTNER_PUBLISHER_KEY8: 'Group',
    PARTNER_READ_MORE: 'More',
    PUBLISHER_DETAIL_CATEGORIES_SUB: 'By share of what they publish',
    PUBLISHER_DETAIL_NETWORK_EARNINGS: 'Network earnings',
    PUBLISHER_DETAIL_PERFORMANCE: 'Performance',
    PUBLISHER_DETAIL_REGIONS_SUB: 'By share of their readers',
    PUBLISHER_DETAIL_TABS: 'About this publisher',
  },
  () => import('./texts.zh'),
)
