import type { useBrandStore } from '@/core/session/brandStore'
import type { t } from './texts'

type Onboarding = ReturnType<typeof useBrandStore>['amazonOnboardData']

/** What an Amazon seller sets up first, page by page, and what each page must have settled. */
export const onboardingPages: { page: string; tip: Parameters<typeof t>[0]; needs: (keyof Onboarding)[] }[] =
  [
    {
      page: 'program-settings',
      tip: 'ONBOARDING_PROGRAM',
      needs: ['timezone', 'currency', 'default_commission', 'setup'],
    },
    {
      page: 'account-edit',
      tip: 'ONBOARDING_PROFILE',
      needs: [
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
    },
    { page: 'product_feed', tip: 'ONBOARDING_PRODUCTS', needs: ['product_filter'] },
  ]
