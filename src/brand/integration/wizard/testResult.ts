/*
 * Turns the orders recorded for a test into one status and a flat list of rows. For 'cps',
 * `isComplete` checks the same rows from `rowsOf` that the result carries, so the verdict fits
 * what is shown.
 */
import type { TestOrder, TestRow } from '@/brand/merchant'
import type { CostType } from './wizard.api'

export const TestStatus = { waiting: 0, nothing: 1, complete: 2, incomplete: 3, wrongCurrency: 4 } as const

export interface TestResult {
  status: (typeof TestStatus)[keyof typeof TestStatus]
  rows: TestRow[]
  /** What the server has against the first order's parameters. */
  exception?: string
}

export const untested = (): TestResult => ({ status: TestStatus.waiting, rows: [] })

/**
 * The order's fields overwrite the SKU's of the same name, except `amount`, which is set back to
 * the SKU's own. Two SKUs give two rows, an order without SKUs gives one.
 */
const rowsOf = ({ skus, ...order }: TestOrder): TestRow[] =>
  skus?.length ? skus.map((sku) => ({ ...sku, ...order, amount: sku.amount })) : [order]

/** An order reported by its totals has no SKU to name. */
const isComplete = (order: TestOrder) =>
  rowsOf(order).every(
    (row) =>
      row.order_number &&
      (row.sku_id || !order.skus?.length) &&
      row.currency &&
      Number(row.quantity) &&
      (row.ori_amount ?? '') !== '',
  )

/** What the platform recorded of a test, judged. */
export function judgeTest(orders: TestOrder[] | null | undefined, costType: CostType): TestResult {
  if (!orders?.length) return { status: TestStatus.nothing, rows: [] }
  // For 'cpi' one record is enough: the order fields are not checked.
  if (costType === 'cpi') return { status: TestStatus.complete, rows: orders }
  const exception = orders[0]!.params_exception
  const ifComplete = exception?.includes('Currency should be')
    ? TestStatus.wrongCurrency
    : TestStatus.complete
  // A gap outranks the currency: `wrongCurrency` is given only when every order is complete.
  return {
    status: orders.every(isComplete) ? ifComplete : TestStatus.incomplete,
    rows: orders.flatMap(rowsOf),
    exception,
  }
}
