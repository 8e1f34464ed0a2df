/*
 * Pins how a row's rate card is recognised and how its accounts are grouped, whatever shape they
 * come in.
 */
import { expect, test } from 'vitest'
import { hasRateCard, platformGroups } from './rows'

test.each([
  [{ has_rate_card: '1' }, true],
  [{ has_rate_card: true }, true],
  [{ rate_card_id: 0 }, true],
  [{ has_rate_card: 0, rate_card_id: '' }, false],
])('%j has a rate card: %s', (item, expected) => {
  expect(hasRateCard(item)).toBe(expected)
})

/**
 * The two differ in the case of the platform and the type of the count, yet must end in one group,
 * as numbers.
 */
const small = { platform: 'TikTok', fans: '90' }
const large = { platform: 'tiktok', fans: 1000 }
test.each([
  [{ platforms: [small, { fans: 5 }, large] }, [1000, 90]],
  [{ platforms: { one: [small], other: [large] } }, [1000, 90]],
  [{ platforms: small }, [90]],
  [{ platforms: {}, channel_list: [large] }, [1000]],
])('the accounts of %j', (item, fans) => {
  expect(platformGroups(item)).toEqual([{ platform: 'tiktok', fans }])
})
