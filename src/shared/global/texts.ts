import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    APP_PAYMENT_NOT_SUPPORTED: 'Payments are made on the website, not in the App',
    BRAND_SWITCH_FAILED: 'The brand was not changed. Try again.',
    COMMON_NO_AUTH: 'You do not have permission for this',
    MERCHANT_PROGRAM_STATUS_OFF_MSG: 'Your programme is switched off. Switch it on first.',
    PAGE_NOT_OPENED: 'Router Error',
    PAYMENT_NOT_MADE: 'The payment did not go through.',
  },
  () => import('./texts.zh'),
)
