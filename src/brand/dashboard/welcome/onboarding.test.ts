import { expect, it } from 'vitest'
import { currentStep, onboardingSteps, percentDone } from './onboarding'

const nothing = Object.fromEntries(
  onboardingSteps().flatMap(({ needs }) => needs.map((need) => [need, false])),
) as unknown as Parameters<typeof currentStep>[0]
const doneUpTo = (count: number) => ({
  ...nothing,
  ...Object.fromEntries(
    onboardingSteps()
      .slice(0, count)
      .flatMap(({ needs }) => needs.map((need) => [need, true])),
  ),
})

it.each([
  [nothing, 1, 0],
  [{ ...nothing, product_filter: true }, 1, 0],
  [doneUpTo(1), 2, 33],
  [{ ...doneUpTo(3), logo: false }, 2, 33],
  [doneUpTo(2), 3, 67],
  [doneUpTo(3), 4, 100],
])('goes on with the first step that is not done', (data, step, percent) => {
  expect(currentStep(data)).toBe(step)
  expect(percentDone(step, 3)).toBe(percent)
})
