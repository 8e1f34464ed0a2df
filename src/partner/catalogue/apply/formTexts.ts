/** The server words the application's form once for the dialog and once for the brand's page. */
export const formTexts = {
  dialog: {
    reason: 'APPLY_MODAL_REASON',
    tooLong: 'APPLY_MODAL_RIGHT_REMIND',
    agree: ['APPLY_MODAL_CHECKED1', 'APPLY_MODAL_CHECKED2', 'APPLY_MODAL_CHECKED3'],
    apply: 'APPLY_MODAL_BTN',
  },
  page: {
    reason: 'DETAILS_RIGHT_CARD2_REASON',
    tooLong: 'DETAILS_RIGHT_CARD3_OVERMAX',
    agree: ['DETAILS_RIGHT_CARD1_CHECKED1', 'DETAILS_RIGHT_CARD2_CHECKED2_A', 'DETAILS_RIGHT_CARD2_CHECKED3'],
    apply: 'DETAILS_RIGHT_CARD2_BTN',
  },
} as const
