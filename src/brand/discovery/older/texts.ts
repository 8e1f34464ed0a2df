/*
 * Holds the English wording for filters, sorting and featured partners in the older directory,
 * read by key through `t`. The Chinese module is imported on demand and has to answer to the same
 * keys.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    AGE: 'Age',
    BRAND_BILLING_KEY2: 'Selected',
    DATAFEEDS_CARD2_TITLE1: 'Sort by',
    GALLERY_CHANNEL_URL: 'Channel URL',
    GENDER: 'Gender',
    GENDER_FEMALE: 'Female',
    GENDER_MALE: 'Male',
    INFLUENCER_FEAT_TITLE: 'Featured influencers',
    INFLUENCER_FILTERS_KEY1: 'Category',
    INFLUENCER_FILTERS_KEY10: 'Sort by',
    INFLUENCER_FILTERS_KEY14: 'Hashtags',
    INFLUENCER_FILTERS_KEY15: 'Influencers',
    INFLUENCER_FILTERS_KEY3: 'Platform',
    INFLUENCER_FILTERS_KEY31: 'Popularity',
    INFLUENCER_FILTERS_KEY9: 'Relationship',
    PARTNER_FILTERS_KEY6_2: 'Rank',
    PUBLISH_FEAT_PUB: 'Featured publishers',
  },
  () => import('./texts.zh'),
)
