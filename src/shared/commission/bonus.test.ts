/*
 * Checks how bonus tiers are worded, as shares and as amounts, by sales and by orders.
 */
import { expect, it } from 'vitest'
import { type PerformanceBonus, tierRows } from './bonus'

const bonus = (changes: Partial<PerformanceBonus>, ...tiers: [string, string][]): PerformanceBonus => ({
  based_on: 'sales_amount',
  based_on_range: 'per_month',
  paid_as: 'for_each_order',
  type: '%',
  tiers: tiers.map(([condition, value], key) => ({ condition, value, key })),
  ...changes,
})

// The first case gives its tiers out of order. A range ends one cent below the next tier, 200.1 -
// 0.01 = 200.09, or one order below it, 50 - 1 = 49.
it.each([
  [
    'shares by sales',
    bonus({}, ['500', '10'], ['100', '5'], ['200.1', '8']),
    ['$100~$200.09: 5% of sale amount', '$200.1~$499.99: 8% of sale amount', '$500+: 10% of sale amount'],
  ],
  [
    'amounts by orders',
    bonus({ based_on: 'order_numbers', type: '€' }, ['10', '20'], ['50', '120']),
    ['10~49 orders: €20', '50+ orders: €120'],
  ],
  ['amounts by sales', bonus({ type: '£' }, ['1000', '40']), ['£1000+: £40']],
])('tells the tiers of a bonus: %s', (_, item, rows) => {
  expect(tierRows(item).map(({ range, bonus }) => `${range}: ${bonus}`)).toEqual(rows)
})
