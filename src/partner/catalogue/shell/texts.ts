import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  ALL_NO_CHANNEL: 'Choose one of the brands found',
  ALL_BRANDS: 'All Brands',
  BRANDS_LISTS: 'Lists of brands',
  BRANDS_SEARCH: 'Search by name or ID',
  BRANDS_TITLE: 'Brands',
  FEATURED_TITLE: 'Featured',
  MIX_TITLE1: 'New',
  MIX_TITLE2: 'Mine',
  MIX_TITLE3: 'Applied',
  MIX_TITLE4: 'Followed',
  MIX_TITLE5: 'Declined',
  MIX_TITLE6: 'Suspended',
})
