import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  // The bank account comes with the server's pack.
  PARTNER_PAYMENT_KEY1: 'Ask your contact at Quillanderix for the bank account.',
})
