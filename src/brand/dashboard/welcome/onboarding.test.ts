/*
 * Checks currentStep and percentDone together, from nothing done to everything done.
 */
import { createPinia } from 'pinia'
import { expect, it } from 'vitest'
import { useBrandStore } from '@/core/session/brandStore'
import { currentStep, percentDone } from './onboarding'

const nothing = useBrandStore(createPinia()).amazonOnboardData
/**
 * Every need is set to true, so that a case can switch off single ones.
 */
const everything = Object.fromEntries(
  Object.keys(nothing).map((need) => [need, true]),
) as never as typeof nothing

// Step 3 means two of three pages are done: 100 * 2 / 3 rounds to 67.
it.each([
  [nothing, 1, 0],
  [{ ...nothing, product_filter: true }, 1, 0],
  [{ ...everything, logo: false, product_filter: false }, 2, 33],
  [{ ...everything, product_filter: false }, 3, 67],
  [everything, 4, 100],
])('goes on with the first step that is not done', (data, step, percent) => {
  expect(currentStep(data)).toBe(step)
  expect(percentDone(step)).toBe(percent)
})
