/*
 * Holds the wording of the new user's guide and of the onboarding pages, in English here and in a
 * second language behind a dynamic import. The guide's steps refer to these texts by key: steps -4
 * to 0 use the GUIDE_ pairs of title and body, steps 1 to 4 the COMPONENT_GUIDE_MODAL_ texts.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * The steps take their key type from this function's parameter, so removing or renaming a key that
 * a step names stops the build and doesn't leave a blank card. ONBOARDING_STEP has two numbered
 * places, {0} for the current step and {1} for the total, and a translation has to keep both.
 */
export const t = defineTexts(
  {
    AMAZON_GUIDE_KEY26: 'Back to the dashboard',
    COMPONENT_GUIDE_MODAL_KEY1:
      'Your settings are here: how you log in, which mails you get, who else may work here.',
    COMPONENT_GUIDE_MODAL_KEY2: 'Next',
    COMPONENT_GUIDE_MODAL_KEY3: 'Find partners here, and see who would like to work with you.',
    COMPONENT_GUIDE_MODAL_KEY4: 'Next',
    COMPONENT_GUIDE_MODAL_KEY5: 'Here you see what your partners bring: clicks, orders and sales.',
    COMPONENT_GUIDE_MODAL_KEY6: 'Next',
    COMPONENT_GUIDE_MODAL_KEY7: 'Programme settings',
    COMPONENT_GUIDE_MODAL_KEY8: 'Set your commission, currency and time zone before partners join.',
    COMPONENT_GUIDE_MODAL_KEY9: 'Orders are counted once tracking is set up.',
    COMPONENT_GUIDE_MODAL_KEY10: 'Done',
    GUIDE_AGAIN: 'Show the guide again',
    GUIDE_CLOSE: 'Close the guide',
    GUIDE_EMAIL: 'Verify Your Email',
    GUIDE_EMAIL_BODY:
      'Check your inbox for the email we sent you when you signed up. Click the link inside to verify your email and join the fun.',
    GUIDE_FOLD: 'Later',
    GUIDE_FUNDS: 'Power Up with $100',
    GUIDE_FUNDS_BODY:
      "Follow the prompts to preload $100 and activate your account. Let's get this party started!",
    GUIDE_NAME: 'Guide for new users',
    GUIDE_PARTNERS: 'Partners',
    GUIDE_PARTNERS_BODY:
      'Recruit suitable content creators, influencers, or media outlets to help promote your products and increase overall sales conversion rates.',
    GUIDE_PRODUCTS: 'Set Your Product Whitelist',
    GUIDE_PRODUCTS_BODY: 'Set up your product whitelist for the stuff you want to shout about.',
    GUIDE_REPORTS: 'Reports',
    GUIDE_REPORTS_BODY: 'View real-time order data and analyze the performance of partners.',
    ONBOARDING_INCOMPLETE: 'Something on this page is still missing.',
    ONBOARDING_PRODUCTS: 'Choose the products that partners may promote.',
    ONBOARDING_PROFILE: 'Tell partners who you are: logo, description, categories and contact.',
    ONBOARDING_PROGRAM: 'Set time zone, currency and default commission, and connect your store.',
    ONBOARDING_STEP: 'Set-up, step {0} of {1}',
  },
  () => import('./texts.zh'),
)
