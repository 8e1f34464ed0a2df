/**
 * Maps the roles of an application form's texts to text keys, once for each place the form
 * appears. The dialog and the brand's page share three keys by spreading this object, while a
 * product names its own. The number of `agree` keys varies: three for brands, one for a product.
 */
const ofBrands = {
  title: 'APPLY_MODAL_RIGHT_TITLE',
  notAgreed: 'ALL_PLEASE_AGREE',
  done: 'ALL_OK',
} as const

/** The server words the application's form for the dialog, for the brand's page and for a product. */
export const formTexts = {
  dialog: {
    ...ofBrands,
    reason: 'APPLY_MODAL_REASON',
    tooLong: 'APPLY_MODAL_RIGHT_REMIND',
    agree: ['APPLY_MODAL_CHECKED1', 'APPLY_MODAL_CHECKED2', 'APPLY_MODAL_CHECKED3'],
    apply: 'APPLY_MODAL_BTN',
  },
  page: {
    ...ofBrands,
    reason: 'DETAILS_RIGHT_CARD2_REASON',
    tooLong: 'DETAILS_RIGHT_CARD3_OVERMAX',
    agree: ['DETAILS_RIGHT_CARD1_CHECKED1', 'DETAILS_RIGHT_CARD2_CHECKED2_A', 'DETAILS_RIGHT_CARD2_CHECKED3'],
    apply: 'DETAILS_RIGHT_CARD2_BTN',
  },
  product: {
    title: 'PRODUCT_DETAILS_PART4_COPYWRITING',
    notAgreed: 'ALL_CHOOSE_PROGRAM2',
    done: 'ALL_SUCCESSFULLY',
    reason: 'APPLY_MODAL_REASON',
    tooLong: 'APPLY_MODAL_RIGHT_REMIND',
    agree: ['PRODUCT_DETAILS_PART5_COPYWRITING1'],
    apply: 'PRODUCT_DETAILS_PART4_BTN',
  },
} as const
