/*
 * Holds the English titles of the tools pages and hands no loader for a second language to
 * defineTexts. The page families take the names of the commission and payment pages from these
 * keys, so a renamed key has to be renamed there too.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  BREAD_TOOLS: 'Tools',
  TOOLS_TITLE_CHILD1: 'API',
  TOOLS_TITLE_CHILD2: 'Postbacks',
  TOOLS_TITLE_CHILD3: 'Quillanderix Link Generator',
  TOOLS_TITLE_CHILD4: 'Broken links',
  TRANSACTION_API: 'Transaction API',
  CLICK_REPORT_API: 'Click report API',
  MONEETIZATION_API: 'Monetization API',
  COMMISSION_VALIDATION_API: 'Commission validation API',
  COMMISSION_DETAILS_API: 'Commission details API',
  DATAFEED_LIST_API: 'Datafeed API',
  DATAFEED_LIST_API_SON1: 'Amazon link API',
  DATAFEED_LIST_API_SON2: 'Request download API',
  DATAFEED_LIST_API_SON3: 'Download URL API',
  COUPON_API: 'Coupon API',
  NAV_TYPE6_1_8: 'Payment summary API',
  NAV_TYPE6_1_9: 'Payment details API',
  NAV_TYPE6_2_1: 'Amazon API',
  NAV_TYPE12_4: 'Walmart API',
})
