/*
 * Checks that a fee survives the way from percentage to sent fraction and back.
 */
import { expect, test } from 'vitest'
import { impactCredentials, valuesOf } from './connection'

// In the last case 1.005 / 100 is 0.01005, which rounds up to 0.0101 at four decimals and is shown
// as 1.01.
test.each([
  [12.5, 0.125, 12.5],
  [33.33333, 0.3333, 33.33],
  [1.005, 0.0101, 1.01],
])('a fee of %d%% is sent as %d and shown as %d', (percent, sent, shown) => {
  const credentials = impactCredentials({ ...valuesOf(), percent })
  expect(credentials.auth_detail).toMatchObject({ fee_rate_value: sent, is_all_campaign: 1, campaign_id: '' })
  expect(valuesOf(credentials).percent).toBe(shown)
})
