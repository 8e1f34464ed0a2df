/*
 * Checks how often the notice comes back, passing fixed days to topTips so that the result doesn't
 * depend on the clock.
 */
import { beforeEach, expect, it } from 'vitest'
import { topTips } from './topTips'

beforeEach(() => localStorage.clear())

it('returns once after it was closed, and then never', () => {
  // Each round calls topTips anew, because the count is read at the call: 0, 1, then 2, which is
  // no longer below the limit.
  const seen = [1, 2, 3].map(() => {
    const { isWanted, close } = topTips('20260301')
    if (isWanted) close()
    return isWanted
  })
  expect(seen).toEqual([true, true, false])
})

it("counts the season's notice by itself and anew each day", () => {
  topTips('20240214').close()
  topTips('20240214').close()
  expect(topTips('20240214').isWanted).toBe(false)
  expect(topTips('20240215')).toMatchObject({ isSeason: true, isWanted: true })
  topTips('20240215').close()
  topTips('20240215').close()
  expect(topTips('20240215').isWanted).toBe(false)
  expect(topTips('20240227')).toMatchObject({ isSeason: true, isWanted: true })
  // The usual count still stands at 2 from the 14th.
  expect(topTips('20240228')).toMatchObject({ isSeason: false, isWanted: false })
})
