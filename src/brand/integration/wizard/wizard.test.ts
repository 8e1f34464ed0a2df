/*
 * Tests the roads, the check of an app's details and the verdict on a test as plain functions,
 * with no server or component. `setup` fills up a whole state from a few fields, and `walk`
 * follows one neighbour function until the road ends. The cases are tables, so a new platform or
 * rule mostly means a new row.
 */
import { expect, test } from 'vitest'
import type { TestOrder } from '@/brand/merchant'
import { appProblem } from './appCheck'
import { type Setup, barOf, canGoOn, stepAfter, stepBefore } from './roads'
import { TestStatus, judgeTest, untested } from './testResult'

const setup = (told: Partial<Setup>): Setup => ({
  step: 'platform',
  isDirect: false,
  costType: 'cps',
  fromType: 'appsflyer',
  appInfo: { id: '', link: '', event_token: '' },
  shop: { shop_id: '', shop_url_id: '' },
  test: untested(),
  ...told,
})

/**
 * Returns each state passed, the first included, and stops when `next` gives undefined. From
 * walmart's 'platform' that makes two states.
 */
function walk(from: Setup, next: typeof stepAfter): Setup[] {
  const step = next(from)
  return step ? [from, ...walk({ ...from, step }, next)] : [from]
}

// The columns are the platform, its steps, the label `barOf` marks at each, and the steps where an
// empty setup can't go on. Amazon's 'authorise' and 'profile' share a label, hence '1 2 2 3'.
// Walmart jumps from 1 to 3 because the label between them is shown though none of its steps
// belongs to it.
test.each([
  ['amazon', 'platform authorise profile done', '1 2 2 3', 'authorise profile'],
  ['walmart', 'platform walmart', '1 3', 'walmart'],
  ['aliexpress', 'platform aliexpress done', '1 3 5', 'aliexpress'],
  ['shopline', 'platform documents', '1 3', 'documents'],
  ['ueeshop', 'platform documents test done', '1 3 4 5', 'test'],
  ['app', 'platform cost provider app test done', '1 2 3 4 5 6', 'test'],
] as const)('the road of %s, forwards and back', (platform, steps, marks, stops) => {
  const road = walk(setup({ platform }), stepAfter)
  const names = (all: Setup[]) => all.map(({ step }) => step).join(' ')
  expect(names(road)).toBe(steps)
  // The way back starts at the last state, so it is reversed before it is compared with the same
  // steps.
  expect(names(walk(road.at(-1)!, stepBefore).reverse())).toBe(steps)
  expect(road.map((one) => barOf(one).reached).join(' ')).toBe(marks)
  // 'walmart' and shopline's 'documents' stop because no step follows; the other stops lack input
  // or a complete test.
  expect(names(road.filter((one) => !canGoOn(one)))).toBe(stops)
})

test('nothing goes on without a platform, and one that was given cannot be left', () => {
  expect(canGoOn(setup({}))).toBe(false)
  // `isDirect` doesn't bind 'done', so one step back to 'profile' works and the walk ends there.
  const back = walk(setup({ platform: 'amazon', step: 'done', isDirect: true }), stepBefore)
  expect(back.map(({ step }) => step)).toEqual(['done', 'profile'])
})

/**
 * `af_force_deeplink` has no value: the check asks only whether a parameter is present.
 */
const LINK = 'https://app.test/1?pid=a&af_dp=b&af_force_deeplink=&is_retargeting=true'

test.each([
  ['appsflyer', 'cps', {}, undefined],
  ['appsflyer', 'cps', { id: '', link: '' }, 'App ID'],
  ['appsflyer', 'cps', { link: LINK.replace('is_retargeting', 'other') }, 'must require'],
  ['branch', 'cps', { link: 'https://app.test' }, undefined],
  ['branch', 'cps', { link: 'http://app.test' }, 'correct link'],
  ['branch', 'cps', { link: 'https://' }, 'correct link'],
  ['branch', 'cps', { link: 'javascript:alert(1)//https://app.test' }, 'correct link'],
  ['adjust', 'cps', { event_token: 'abC123' }, undefined],
  ['adjust', 'cps', { event_token: 'abc12!' }, '6-digit'],
  ['adjust', 'cps', { event_token: ' abc123' }, '6-digit'],
  ['adjust', 'cpi', {}, undefined],
] as const)('%s, %s with %o: %s', (fromType, costType, told, problem) => {
  const appInfo = { id: 'id1', link: LINK, event_token: '', ...told }
  // `problem &&` passes undefined through, so those rows expect no message; the others expect a
  // part of it.
  expect(appProblem({ fromType, costType, appInfo })).toEqual(problem && expect.stringContaining(problem))
})

/**
 * A price of 0 counts as given, since only null, undefined and '' are gaps; a quantity of 0 is
 * one.
 */
const sku = { sku_id: 'A', quantity: 1, ori_amount: 0 }
const order = { order_number: '1', currency: 'USD' }
const params_exception = 'Currency should be EUR'

// The last two columns are the status and the number of rows. An empty `skus` counts as an order
// reported by totals, so it gives one row. The last case lacks order number and currency, which
// outranks its exception.
test.each<[string, TestOrder[], keyof typeof TestStatus, number]>([
  ['no order', [], 'nothing', 0],
  ['two free products', [{ ...order, skus: [sku, sku] }], 'complete', 2],
  ['an entry without its SKU', [{ ...order, skus: [sku, { ...sku, sku_id: '' }] }], 'incomplete', 2],
  ['a quantity of 0', [{ ...order, skus: [{ ...sku, quantity: '0' }] }], 'incomplete', 1],
  ['totals only', [{ ...order, quantity: 2, ori_amount: 9, skus: [] }], 'complete', 1],
  ['neither entries nor totals', [{ ...order, skus: [] }], 'incomplete', 1],
  ['another currency', [{ ...order, params_exception, skus: [sku] }], 'wrongCurrency', 1],
  ['another currency, and a gap', [{ params_exception, skus: [sku] }], 'incomplete', 1],
])('a test with %s', (_, orders, status, rows) => {
  expect(judgeTest(orders, 'cps')).toMatchObject({ status: TestStatus[status], rows: { length: rows } })
})
