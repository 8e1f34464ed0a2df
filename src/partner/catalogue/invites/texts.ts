import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  AFFILIATE_CARD_DES_BTN: 'Answer',
  AFFILIATE_CARD_DES_TITLE: 'Invited you at',
  APPLY_MODAL_RIGHT_TITLE_1: 'You answer for all your channels at once.',
  DETAILS_RIGHT_ADD_CARD_BTN: 'Accept',
  DETAILS_RIGHT_ADD_CARD_TITLE: 'Invitation',
  DETAILS_RIGHT_CARD1_BTN1: 'Decline',
  INVITE_JOIN_WITH: 'Join with {name}',
  INVITES_NO_DATA: 'No open invitations',
  INVITES_NO_DATA_HINT: 'Invitations from brands that want to work with you appear here.',
  INVITES_TO_BRANDS: 'Look for brands',
  INVITES_TITLE: 'Invitations',
  VIEW_IMAGE: 'View Image',
})
