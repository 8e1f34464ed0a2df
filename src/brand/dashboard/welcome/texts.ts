/*
 * Holds the English wording of the welcome and set-up steps and exports `t`, which gives a text by
 * its key. Names in braces, such as {brandName} and {bid}, are places for values and must be spelt
 * the same in every language.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * The other language is passed as a function with a dynamic import, so its module is fetched only
 * when that function is called.
 */
export const t = defineTexts(
  {
    AMAZON_GUIDE_KEY18_1: 'Three steps, and partners can begin to sell for you.',
    AMAZON_GUIDE_KEY18_2: 'Set up {brandName} ({bid})',
    AMAZON_GUIDE_KEY20: 'Everything is set up',
    AMAZON_GUIDE_KEY20_1: 'Partners can now find your brand and apply.',
    AMAZON_GUIDE_KEY22_1: 'What partners read about your brand',
    AMAZON_GUIDE_KEY22_2: 'Time zone, currency, commission and tracking',
    AMAZON_GUIDE_KEY22_3: 'Products',
    AMAZON_GUIDE_KEY22_4: 'What partners may promote',
    AMAZON_GUIDE_KEY23: 'Programme',
    BASIC_INFO: 'Brand profile',
    KESTROM_FIRST_MODAL_TEXT1:
      'You came from Kestrom. Here, partners bring you orders and earn a share of each.',
    KESTROM_FIRST_MODAL_TEXT2: 'The reports show which partner brought which order.',
    KESTROM_FIRST_MODAL_TEXT3: 'Have a look: it takes two minutes.',
    ONBOARDING_DONE: 'Done',
    WELCOME_BTN1: 'Look around first',
    WELCOME_BTN2: 'Show me',
    WELCOME_P1: 'Your e-mail address is confirmed, and your account is open.',
    WELCOME_P2:
      'A few details about your brand are next, so that partners can find you. It takes about five minutes.',
    WELCOME_WELCOME: 'Welcome to Quillanderix',
  },
  () => import('./texts.zh'),
)
