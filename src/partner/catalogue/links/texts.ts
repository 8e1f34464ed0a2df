import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  COUPON_CODES_TITLE: 'Tracking code',
  DETAILS_RIGHT_CARD3_BTN1: 'Make link',
  DETAILS_RIGHT_CARD3_BTN2: 'Shorten',
  DETAILS_RIGHT_CARD3_BTN3: 'Copy',
  DETAILS_RIGHT_CARD3_LABEL0: 'Choose a channel',
  DETAILS_RIGHT_CARD3_LABEL1: 'Channel',
  DETAILS_RIGHT_CARD3_LABEL2_1: 'Page it leads to',
  DETAILS_RIGHT_CARD3_LABEL2_2: 'any page',
  DETAILS_RIGHT_CARD3_LABEL3: 'Your link',
  DETAILS_RIGHT_CARD3_LABEL_ADD1: 'Campaign',
  DETAILS_RIGHT_CARD3_LABEL_ADD2: 'Set-up',
  DETAILS_RIGHT_CARD3_TITLE: 'Get a link',
  LINK_CHOOSE: 'Choose one',
  LINK_NOTHING: 'This brand has no links to offer yet',
  LINK_OPEN_NO: 'not possible',
  LINK_OPEN_YES: 'possible',
  LINK_TAG_ADD: 'Add a UID',
  LINK_TAG_COMMA: 'Comma is not allowed.',
  LINK_TAG_INPUT: 'Input UID {0}',
  LINK_TAG_REMOVE: 'Remove UID {0}',
  LINK_URL_INPUT: 'Input url',
  MINE_CARD_BTN1: 'Get link',
})
