import { defineTexts } from '@/core/i18n/texts'

/** Shoppers see English only. */
export const t = defineTexts({
  INVALID_LINK_BLOCKED: 'Your browser kept the page from opening. Follow this link:',
  INVALID_LINK_MORE: 'You May Also Like',
  INVALID_LINK_TEXT:
    'This link is no longer valid. Discover similar or recommended products available for purchase.',
  INVALID_LINK_TITLE: 'Invalid Link',
  INVALID_LINK_UNUSABLE: 'There is no working link for this.',
})
