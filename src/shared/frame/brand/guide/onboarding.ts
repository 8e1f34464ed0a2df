/*
 * Names the fields of the store's onboarding data that each set-up page has to fill, and derives
 * the page order and the test for a finished page from that one table.
 */
import type { useBrandStore } from '@/core/session/brandStore'

type Onboarding = ReturnType<typeof useBrandStore>['amazonOnboardData']

/**
 * The order of these keys is the order of the pages.
 */
const needs = {
  'program-settings': ['timezone', 'currency', 'default_commission', 'setup'],
  'account-edit': [
    'logo',
    'site_desc',
    'program_agreement',
    'support_region',
    'keyword_and_category',
    'contact_info',
    'billing_address',
    'contact_address',
    'setup',
  ],
  product_feed: ['product_filter'],
} as const satisfies Record<string, (keyof Onboarding)[]>

export type OnboardingPage = keyof typeof needs

/** The pages on which an Amazon seller sets up the programme, in order. */
export const onboardingPages = Object.keys(needs) as OnboardingPage[]

export const isPageDone = (page: OnboardingPage, data: Onboarding) => needs[page].every((need) => data[need])
