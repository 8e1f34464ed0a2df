import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  COMPANY_INFO_FORM_BTN: 'Save',
  COMPANY_INFO_FORM_LABEL1: 'Company name',
  COMPANY_INFO_FORM_LABEL2: 'Legal form',
  COMPANY_INFO_FORM_LABEL3: 'Company address',
  SIGNUP_FIFTH1_KEY1: 'Country',
  SIGNUP_FIFTH1_KEY4: 'State or province',
  SIGNUP_FIFTH1_KEY5: 'City',
  SIGNUP_FIFTH1_KEY6: 'Postal code',
  SIGNUP_FIFTH1_KEY7: 'Address line 1',
  SIGNUP_FIFTH1_KEY8: 'Address line 2',
})
