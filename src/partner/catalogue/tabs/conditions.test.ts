/*
 * Checks the lines that describe a commission rule's limits and the file behind each line. The
 * first test covers order, wording and the guest's view; the second reads the rows of the file.
 */
import { expect, it } from 'vitest'
import { conditionLines } from './conditions'
import type { CommissionRule, Conditions } from './records'

/**
 * The moment is noon UTC on 1 March 2026, so that the day stays the same in most time zones.
 */
const rule = (conditions: Conditions) =>
  ({ id: 5012, updated_timestamp: 1_772_366_400, conditions }) as CommissionRule
/**
 * Joins the parts of a line with spaces and skips empty ones, so a line without a comparison shows
 * no gap.
 */
const told = (conditions: Conditions, isGuest?: boolean) =>
  conditionLines(rule(conditions), isGuest).map(({ kind, comparison, text }) =>
    [kind, comparison, text].filter(Boolean).join(' '),
  )

/**
 * The keys stand in another order than the lines expected below, which shows that the order comes
 * from the code and not from the rule.
 */
const all: Conditions = {
  customer_type: ['New', 'Returning'],
  promotional: ['Coupons', 'Deals'],
  coupon: ['SPRING'],
  sku_end_with: ['-XL'],
  skus_not: ['A-1', 'A-2', 'A-3'],
  parent_asin: ['B0CXYZ'],
  cates: ['Kitchen'],
}

it('tells what a rule is for, kind by kind', () => {
  expect(told(all)).toEqual([
    'Category Category-5012',
    'Parent ASIN is one of Parent SKU-5012',
    'SKU is not one of SKU-5012',
    'SKU ends with SKU-5012',
    'Coupon Coupon-5012',
    'Promotion method Promotional Method-Coupons',
    'Customers New, Returning',
  ])
  // A guest gets no line for parent ASINs, though the rule has them.
  expect(told(all, true)).not.toContain('Parent ASIN is one of Parent SKU-5012')
  // One customer type may come as a plain string instead of a list, and a guest reads "=" where a
  // partner reads nothing.
  expect(told({ customer_type: 'New' }, true)).toEqual(['Customers = New'])
  // An empty list limits nothing, so it makes no line.
  expect(told({ cates: [] })).toEqual([])
})

it.each<[Conditions, string, string[], string[]]>([
  [
    { skus_not: ['A-1', 'A-2'] },
    'SKU_5012.xlsx',
    ['SKU', 'Permission'],
    ['A-1', 'is not one of', 'A-2', 'is not one of'],
  ],
  [{ parent_asin: ['B0', 'B1'] }, 'Parent ASIN_5012.xlsx', ['Parent ASIN'], ['B0', 'B1']],
])('lists the values of %j in a file, a row each', (conditions, name, heads, values) => {
  const { file } = conditionLines(rule(conditions))[0]!
  expect(file!.name).toBe(name)
  const [head, ...rows] = file!.rows
  expect(head).toEqual(['Norm ID', 'Last Updated Time', ...heads])
  expect(rows.every(([id, day]) => id === '5012' && day === '03/01/2026')).toBe(true)
  // The first two cells are the same in each row; what follows is the value and, for SKUs, the
  // comparison.
  expect(rows.flatMap((row) => row.slice(2))).toEqual(values)
})
