import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  DETAILS_TAP1: 'About',
  DETAILS_TAP2: 'Terms',
  DETAILS_TAP3: 'Commission',
  DETAILS_TAP4: 'Campaigns',
  DETAILS_TAP5: 'Creatives',
  DETAILS_TAP6: 'Agreement',
  DETAILS_TAP7: 'Advertisements',
  MIX_LIST_TITLE9: 'Pricing models',
  POLICIES_OF: 'Policies of {name}',
  PROGRAM_DETAILS_ADD1: 'Links',
  PROGRAM_DETAILS_TITLE1: 'Description',
  PROGRAM_DETAILS_TITLE2: 'Orders are counted by',
  PROGRAM_DETAILS_TITLE3: 'Regions',
  PROGRAM_DETAILS_TITLE4: 'Keywords',
  PROGRAM_DETAILS_TITLE5: 'Policies',
  PROGRAM_DETAILS_TRAFFIC1: 'Only visitors from these regions count:',
  PROGRAM_DETAILS_TRAFFIC2: 'Visitors from these regions do not count:',
  PROGRAM_DETAILS_TRAFFIC_TITLE: 'Visitors',
  PROGRAMME_TABS: 'The programme',
  VIEW_DETAILS: 'View details',
})
