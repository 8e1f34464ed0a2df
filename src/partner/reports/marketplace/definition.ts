import type { Column, Sort } from '@/shared/reports/table'
import type { FilterField } from './filterBar'
import type { ChartPoint, Market, ReportAnswer, ReportKind, ReportRow } from './marketplace.api'
import { type Text, t } from './texts'

export type Metric =
  'clicks' | 'dpvs' | 'add_to_cart' | 'orders' | 'conversion_rate' | 'sales' | 'quantity' | 'commission'

/** All that sets one of the marketplaces' reports apart from the others. */
export interface ReportDefinition {
  market: Market
  kind: ReportKind
  title: Text
  filters: FilterField[]
  /** The field that its search box fills. */
  search?: { name: string; placeholder: Text }
  cards: [metric: Metric, label: Text, help?: Text][]
  note: Text
  /** Under the table. */
  footnote?: Text
  /** The chart's, in the order of their buttons. */
  metrics: [metric: Metric, title: Text, button?: Text][]
  /** What the axis and the tip call a point. */
  point: (point: ChartPoint) => { name: string; heading: string; facts?: [name: string, value: string][] }
  /** `false` leaves one out. */
  columns: (byBrand: boolean) => (Column<ReportRow> | false)[]
  exportKinds: [all: Text, filter: Text]
}

export const figureColumn = (key: string, label: Text, help?: Text): Column<ReportRow> => ({
  key,
  label: t(label),
  help: help && t(help),
  kind: 'number',
  sortable: true,
  // No sales read as a dash.
  text: (row) => (key === 'sales' || key === 'avg_commission' ? row[key] || '' : row[key]),
})

export const totalOf = (answer: ReportAnswer, key: string) =>
  key === 'conversion_rate'
    ? answer.conversion_rate
    : (key === 'avg_commission' && answer.avg_commission) || answer[`total_${key}`]

export const totalsRow = (answer: ReportAnswer, columns: Column<ReportRow>[]): ReportRow =>
  Object.fromEntries(
    columns.filter(({ kind }) => kind === 'number').map(({ key }) => [key, totalOf(answer, key)]),
  )

/** Days are at first sorted by "date", though their column, once clicked, sorts by "group". */
export function firstSort(kind: ReportKind, arrangedBy?: string): Sort {
  const byPerformance = arrangedBy === 'brand' ? 'sales' : 'date'
  return { key: { product: 'sales', performance: byPerformance, source: 'clicks' }[kind], order: 'desc' }
}
