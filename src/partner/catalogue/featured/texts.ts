import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  BREAD_FEATURED: 'Featured',
  CREATIVES_BTN1: 'View all',
  FEATURED_BANNER: 'Open banner {0}',
  FEATURED_BANNERS: 'News from brands',
  FEATURED_BTN_VIEW_ALL: 'View all',
  FEATURED_NONE: 'No featured brands today',
  FEATURED_SEE_ALL: 'See all brands',
  FEATURED_TYPE1: 'Recommended Brands',
  FEATURED_TYPE1_CARD_APPLY: 'Apply',
  FEATURED_TYPE2: 'Premium Brands',
  FEATURED_TYPE3: 'Campaigns for influencers',
})
