/*
 * Checks the compared days where months differ in length.
 */
import { expect, it } from 'vitest'
import { comparedDays } from './compare'

// A day that the earlier month lacks becomes its last: 31 May goes to 30 April.
it.each([
  ['pop', '2024-03-01', '2024-03-31', '2024-01-30 2024-02-29'],
  ['pop', '2025-01-01', '2025-01-01', '2024-12-31 2024-12-31'],
  ['mom', '2024-03-01', '2024-03-31', '2024-02-01 2024-02-29'],
  ['mom', '2025-03-30', '2025-05-31', '2025-02-28 2025-04-30'],
  ['yoy', '2024-02-29', '2024-03-01', '2023-02-28 2023-03-01'],
] as const)('%s of %s to %s', (mode, first, last, compared) => {
  expect(comparedDays(mode, [first, last]).join(' ')).toBe(compared)
})
