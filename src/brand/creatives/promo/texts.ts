/*
 * Holds the English texts around promo links, found by key through `t`. The Chinese ones are a
 * module of their own, imported on demand. `{name}` is a slot for the caller's value.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    COPY_CODE: 'Copy',
    PRODUCT_FEED_PROMO_LINK_BY: 'by {name}',
    PRODUCT_FEED_PROMO_LINK_DESC: 'Choose the partner for whom links to this product are made.',
    PRODUCT_FEED_PROMO_LINK_EMPTY: 'No partner found',
    PRODUCT_FEED_PROMO_LINK_INFLUENCER: 'Influencer',
    PRODUCT_FEED_PROMO_LINK_NO_LINK: 'There is no link',
    PRODUCT_FEED_PROMO_LINK_PARTNER: 'Partner',
    PRODUCT_FEED_PROMO_LINK_PLATFORM: 'Platform',
    PRODUCT_FEED_PROMO_LINK_PUBLISHER: 'Publisher',
    PRODUCT_FEED_PROMO_LINK_SEARCH: 'Search partners',
    PRODUCT_FEED_PROMO_LINK_TITLE: 'Get promo link',
  },
  () => import('./texts.zh'),
)
