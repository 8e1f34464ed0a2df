/*
 * Defines the columns of figures and the sort parameters for grouped reports. A report names the
 * figures it lacks, and figureColumns builds the rest from the titles below.
 */
import type { Id } from '@/core/session/records'
import type { Column, Sort } from '@/shared/reports/table'
import { type ReportText, t } from '../texts'

/**
 * The order of the keys is the order of the columns. With satisfies the texts are checked while
 * Figure still gets the exact keys.
 */
const titles = {
  clicks: 'PERFORMANCE_TH_CLICK',
  epc: 'PERFORMANCE_TH_EPC',
  orders: 'PERFORMANCE_TH_ORDER',
  quantity: 'QUANTITY',
  conversion: 'PERFORMANCE_TH_CONVERSION',
  gross_sales: 'PERFORMANCE_TH_GROSS',
  AOV: 'PERFORMANCE_TH_AOV',
  avg_commission: 'PERFORMANCE_TH_AVG',
  commission: 'PERFORMANCE_TH_COMMISSION',
  network_fee: 'PERFORMANCE_TH_NET',
  performance_bonus_payouts: 'TRANS_TH_KEY3',
  total_payout: 'PERFORMANCE_TH_PAYOUT',
} satisfies Record<string, ReportText>

type Figure = keyof typeof titles

/** A row's figures, as the server writes them. */
export type FigureRow = Partial<Record<Figure, Id>>

export interface GroupedPage<Row> {
  total?: Row
  data: Row[]
  total_size: Id
}

export interface SortQuery {
  sort?: 'descend' | 'ascend'
  sort_by?: string
}

/**
 * Without a sort no parameters are sent.
 */
export const sortQuery = (sort: Sort | undefined): SortQuery =>
  sort ? { sort: sort.order === 'asc' ? 'ascend' : 'descend', sort_by: sort.key } : {}

/** Holds for texts too, such as "1,204" and "$0.00". */
export const isNonZero = (value: Id | undefined) => /[1-9]/.test(String(value ?? ''))

/**
 * These give an empty text at zero; the other figures show their zero.
 */
const dashedAtZero: Figure[] = ['epc', 'commission', 'performance_bonus_payouts']

/** All columns of figures in their usual order, but those that a report lacks. */
export const figureColumns = (without: Figure[]): Column<FigureRow>[] =>
  (Object.keys(titles) as Figure[])
    .filter((key) => !without.includes(key))
    .map((key) => ({
      key,
      label: t(titles[key]),
      kind: 'number',
      sortable: true,
      // "$0.00" has no digit from 1 to 9, so as an epc it becomes empty.
      text: (row) => (dashedAtZero.includes(key) && !isNonZero(row[key]) ? '' : row[key]),
    }))
