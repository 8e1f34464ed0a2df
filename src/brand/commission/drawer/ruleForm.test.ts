/*
 * Follows a rule from its stored form through the form's values to the request that is sent, and
 * checks conditions, rates and bonus tiers on the way. The clock and the brand's zone are set
 * before each test, so that expected times are exact to the second.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useBrandStore } from '@/core/session/brandStore'
import type { CommissionRule, RuleConditions } from '@/shared/commission/rule'
import { lackOf, summaryOf } from '../rules/conditions'
import { bonusValues, tierProblems } from './bonusForm'
import { createRequest, rateProblem, ruleValues, updateRequest } from './ruleForm'
import { t } from './texts'

// Vitest lifts this above the imports, so the modules under test see the brand's mode from the
// start.
vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'brand' }))

beforeEach(() => {
  // A fresh Pinia must be active before `useBrandStore` is called; it also keeps one test's store
  // out of the next.
  setActivePinia(createPinia())
  useBrandStore().accountDetails.merchant.timezone = 'GMT +08:00'
  // Lies before both dates of the stored rule, so a copy keeps them unless a test moves the clock.
  vi.setSystemTime(at('2026-02-01T12:00:00') * 1000)
})
afterEach(() => vi.useRealTimers())

/**
 * Unix seconds of a time in the brand's zone, whatever zone the machine is in.
 */
const at = (time: string) => Date.parse(`${time}+08:00`) / 1000
/**
 * Starts and ends off the bounds of a day, so that rounding shows. `more` is spread last and can
 * replace any field.
 */
const stored = (conditions?: RuleConditions, more?: Partial<CommissionRule>): CommissionRule => ({
  id: 7,
  name: 'Spring',
  aff_ba: 12,
  aff_ba_unit: '%',
  start_timestamp: at('2026-03-10T03:15:07'),
  end_timestamp: at('2026-05-20T01:00:00'),
  process_status: 'active',
  conditions,
  ...more,
})

// Empty lists, names and `promotional` are not sent, and nested lists come out as joined text.
it.each<[RuleConditions, Record<string, string>]>([
  [{ skus: [], sku_contains: ['A', 'B'], promotional: ['Mail'] }, { sku_contains: 'A,B' }],
  [{ medium_not: [1, 2], medium_name: ['One', 'Two'] }, { medium_not: '1,2' }],
  [{ publisher_not: [5] }, { publisher_not: '5' }],
  [{ parent_asin_not: { parent_asin: ['P1', 'P2'] } }, { parent_asin_not: 'P1,P2' }],
  [{ acc_campaign: { acc_campaign: [3, 4] } }, { acc_campaign: '3,4' }],
  [
    { customer_type: 'new', cates: ['Bowls'], coupon: [] },
    { customer_type: 'new', cates: 'Bowls' },
  ],
])('a copy of %j sends %j', (conditions, sent) =>
  expect(createRequest(ruleValues(stored(conditions), true), 'cps', '$').conditions).toEqual(sent),
)

// The stored rule runs from 10 March to 20 May; per click that widens to 1 March and 31 May. The
// copy of an expired rule starts out active.
it.each([
  ['cps', { norm_type: 'cps', aff_ba_unit: '%' }, '03-10', '05-20'],
  ['cpi', { norm_type: 'cpi', aff_ba_unit: 'ORIC' }, '03-10', '05-20'],
  ['cpc', { business_type: 5, aff_ba_unit: 'ORIC' }, '03-01', '05-31'],
  ['associate', { business_type: 3, aff_ba_unit: '%' }, '03-10', '05-20'],
  ['walmart_associate', { business_type: 4, aff_ba_unit: '%' }, '03-10', '05-20'],
] as const)("a new %s rule runs for whole days or months of the brand's zone", (model, fields, from, to) =>
  expect(
    createRequest(ruleValues(stored({}, { process_status: 'expired' }), true), model, '$'),
  ).toMatchObject({
    ...fields,
    process_status: 'active',
    start_timestamp: at(`2026-${from}T00:00:00`),
    end_timestamp: at(`2026-${to}T23:59:59`),
  }),
)

// On 1 April only the start has passed, on 1 June both dates have.
it.each([
  ['2026-04-01', '', '2026-05-20'],
  ['2026-06-01', '', ''],
])('a copy made on %s runs from "%s" to "%s"', (day, start, end) => {
  vi.setSystemTime(at(`${day}T12:00:00`) * 1000)
  expect(ruleValues(stored(), true)).toMatchObject({ start, end })
})

it('an edit keeps untouched times and the status, and never adds whom the rule shuts out', () => {
  const rule = stored({ publisher_not: [5] }, { process_status: 'offline' })
  const { start_timestamp, end_timestamp } = rule
  const values = ruleValues(rule)
  // Per click the dates would widen to whole months, but untouched days bring back the stored
  // seconds. The publisher row has mode "2", so `add_publisher` stays undefined.
  expect(updateRequest(values, 'cpc', '$', rule)).toMatchObject({
    start_timestamp,
    end_timestamp,
    process_status: 'offline',
    add_publisher: undefined,
  })
  // The new end differs from the stored day and so becomes that day's last second.
  expect(updateRequest({ ...values, pickNow: true, end: '2026-06-01' }, 'cps', '$', rule)).toMatchObject({
    start_timestamp: 'now',
    end_timestamp: at('2026-06-01T23:59:59'),
  })
})

// A row without a type lacks nothing yet. Channels do without a mode, SKUs don't.
it.each([
  [{ values: [] }, undefined],
  [{ type: '2', values: [] }, 'values'],
  [{ type: '2', values: ['1'] }, undefined],
  [{ type: '0', values: ['A'] }, 'compare'],
] as const)('a row %j lacks: %s', (row, lack) =>
  expect(lackOf({ index: 0, names: {}, ...row, values: [...row.values] })).toBe(lack),
)

it('the summary calls ids by their names', () =>
  expect(
    summaryOf({
      medium_not: [1],
      medium_name: ['One'],
      skus: ['A', 'B'],
      list: [{ campaign_id: 3, campaign_name: 'Wave' }],
    }),
  ).toEqual([
    { label: 'SKU is', values: 'A, B' },
    { label: 'Channel is not', values: 'One' },
    { label: 'Campaign is', values: 'Wave(3)' },
  ]))

// The floor binds `cps` alone. 150 is too much for `cpi`, which has the bounds of a percentage,
// but not for `cpc`, which only refuses 0 and malformed numbers.
it.each([
  ['cps', '5', false],
  ['associate', '5', true],
  ['cpi', '150', false],
  ['cpc', '150', true],
  ['cpc', '0', false],
] as const)('over a floor of 10, a %s rate of %s passes: %s', (model, aff_ba, passes) => {
  const aff_ba_unit = model.startsWith('cp') && model !== 'cps' ? 'ORIC' : '%'
  expect(!rateProblem({ ...ruleValues(), aff_ba, aff_ba_unit }, model, 10)).toBe(passes)
})

// Each row has one tier, so the first entry is its problem. A bonus that is switched off gives an
// empty list, and thus undefined too.
it.each([
  [{ status: false }, '', '', undefined],
  [{}, '100', '', 'BONUS_RULE_TEXT1'],
  [{}, '0', '5', 'BONUS_RULE_TEXT3'],
  [{}, ' 100 ', '100', undefined],
  [{}, '100', '100.5', 'BONUS_RULE_TEXT2'],
  [{ based_on: 'order_numbers' }, '2.5', '5', 'BONUS_RULE_TEXT2'],
  [{ based_on: 'order_numbers' }, ' ', '5', 'BONUS_RULE_TEXT2'],
  [{ based_on: 'order_numbers', paid_as: 'fixed_bonus' }, '0', '250', undefined],
  [{ paid_as: 'fixed_bonus' }, '100', '5x', 'BONUS_RULE_TEXT3'],
] as const)('a bonus %j from "%s" of "%s": %s', (more, condition, value, key) =>
  expect(
    tierProblems({ ...bonusValues(), status: true, ...more, tiers: [{ condition, value, key: 0 }] })[0],
  ).toBe(key && t(key)),
)
