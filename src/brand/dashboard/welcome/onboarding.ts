import { isPageDone, onboardingPages } from '@/shared/frame/brand/guide/onboarding'

/** The first step that isn't done, counted from 1; one more than there are when all are. */
export function currentStep(data: Parameters<typeof isPageDone>[1]) {
  const place = onboardingPages.findIndex((page) => !isPageDone(page, data))
  return (place < 0 ? onboardingPages.length : place) + 1
}

export const percentDone = (step: number) =>
  Math.round((100 * Math.min(onboardingPages.length, step - 1)) / onboardingPages.length)
