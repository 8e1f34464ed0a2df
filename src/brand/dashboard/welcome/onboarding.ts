import type { useBrandStore } from '@/core/session/brandStore'
import { t } from './texts'

type Onboarding = ReturnType<typeof useBrandStore>['amazonOnboardData']

interface OnboardingStep {
  title: string
  desc: string
  /** All must be done. */
  needs: (keyof Onboarding)[]
  /** Name of the page where it is done. */
  page: string
}

/** What an Amazon seller sets up first. */
export const onboardingSteps = (): OnboardingStep[] => [
  {
    title: t('AMAZON_GUIDE_KEY23'),
    desc: t('AMAZON_GUIDE_KEY22_2'),
    needs: ['timezone', 'currency', 'default_commission', 'setup'],
    page: 'program-settings',
  },
  {
    title: t('BASIC_INFO'),
    desc: t('AMAZON_GUIDE_KEY22_1'),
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
    page: 'account-edit',
  },
  {
    title: t('AMAZON_GUIDE_KEY22_3'),
    desc: t('AMAZON_GUIDE_KEY22_4'),
    needs: ['product_filter'],
    page: 'product_feed',
  },
]

/** The first step that isn't done, counted from 1; one more than there are when all are. */
export function currentStep(data: Onboarding) {
  const steps = onboardingSteps()
  const place = steps.findIndex(({ needs }) => !needs.every((need) => data[need]))
  return (place < 0 ? steps.length : place) + 1
}

export const percentDone = (step: number, steps: number) =>
  Math.round((100 * Math.min(steps, Math.max(0, step - 1))) / steps)
