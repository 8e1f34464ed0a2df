import { SECOND_LEVEL_SUPPORT_EMAIL } from '../settings'

/** On the sibling platform's host these win over every other wording, in every language. */
export const siblingTextOverrides = {
  AVERAGE_COMMISSION_RATE_ON_QUILLANDERIX:
    'Average commission rate on Vostramelite. Formula: (Commission)/(Sale Amount)',
  FOOTER_TEXT1: `Questions? Send us an email at ${SECOND_LEVEL_SUPPORT_EMAIL}`,
  FOOTER_TEXT2_COPYRIGHT: '© {0} Vostramelite. All rights reserved.',
  FOOT_QX: 'Vostramelite',
  GENERATOR_DES_TITLE:
    "Generate your unique product link with one click. Follow these steps to start using Vostramelite's Link Generator:",
  GENERATOR_TITLE: 'Vostramelite Link Generator',
  PAYMENT_TYPE_DEFAULT_TEXT3:
    'Your Default Payment Method will receive payment from Vostramelite. Are you sure you want to set this account as your Default Payment Method?',
  REFER_FRIEND_TEXT1:
    'Vostramelite Referral Reward is coming soon. For now, use the referral link below to refer your friends to join Vostramelite!',
  TIPS_SPAN1:
    'Dear Publisher, the payment circles at Vostramelite are on every 10th and 20th of each month. To secure your validated commission to be paid in time, please ensure that you set up the payment method on default in your account. To set/change your default payment information, please',
  TIPS_SPAN2: `. Any questions about payment, please contact your account manager or seek help at ${SECOND_LEVEL_SUPPORT_EMAIL}. `,
  TOOLS_TITLE_CHILD3: 'Vostramelite Link Generator',
  TRANSACTIONS_CARD1_COPYWRITING3: 'Vostramelite ID',
  TRANSACTIONS_CARD2_TABLE_TH18: 'Vostramelite ID',
}
