import { defineTexts } from '@/core/i18n/texts'
import { SUPPORT_EMAIL } from '@/core/settings'

/** Partners see English only. */
export const t = defineTexts({
  NEW_CURRENCY_TIPS_TEXT1: 'You can be paid in your own currency.',
  TIPS_CLOSE: 'Close',
  TIPS_SPAN1_1: 'We pay on the 10th and 20th of each month to your default payment method.',
  TIPS_SPAN1_2: 'To set or change it,',
  TIPS_SPAN2: `. Questions? Ask your account manager, or write to ${SUPPORT_EMAIL}.`,
  TIPS_SPAN3: 'open your payment settings',
  TIPS_SPRING:
    'Notice: Due to the Chinese New Year holiday, the withdrawal payment for February will be postponed until before the 27th. Thank you for your understanding and support!',
})
