/*
 * Checks how bought-in traffic figures become chart series: order, labels, rounding, and input
 * that is no map at all.
 */
import { expect, test } from 'vitest'
import { ageSeries, countryShares, visitSeries } from './traffic'

test.each<[unknown, string[], number[]]>([
  [
    { age_35_to_44: 1 / 3, age_18_24: 1 / 3, age_25_to_34: 1 / 3 },
    ['18-24', '25-34', '35-44'],
    [33.3, 33.3, 33.4],
  ],
  [{ age_18_to_24: 0.2, age_25_to_34: 0.7 }, ['18-24', '25-34'], [20, 80]],
  ['unknown', [], []],
])('the ages %j', (age, xAxis, series) => {
  // Three thirds round to 33.3 each, so the last becomes 33.4. With 0.2 and 0.7 the last shows 80,
  // not 70, because it takes the whole rest.
  expect(ageSeries({ age: age as never })).toEqual({ xAxis, series })
})

test('visits begin with the oldest month, and an unknown country keeps its number', () => {
  expect(visitSeries({ estimated_monthly_visits: { '2024-02-01': 2, '2023-12-01': '1' } })).toEqual({
    xAxis: ['12/01/2023', '02/01/2024'],
    series: [1, 2],
  })
  expect(
    countryShares({
      top_country_shares: [
        { country: '036', value: 0.1234 },
        { country: 999, value: 0 },
      ],
    }),
  ).toEqual([
    { name: 'AU', value: '12.3' },
    { name: '999', value: '0.0' },
  ])
})
