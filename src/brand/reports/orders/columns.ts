import { formatMDYHI } from '@/core/format'
import type { Column } from '@/shared/reports/table'
import { type ReportText, t } from '../texts'
import type { BrandTransaction as Row } from './orders.api'
import { typeLabels, wordFor } from './words'

/** Amazon, a shop of its own, Walmart. */
export type BrandType = 'amz' | 'dtc' | 'wmt'

export interface OrderColumn extends Column<Row> {
  /** Offered only for brands of these types. */
  merchantType?: BrandType[]
  /** Until somebody ticks it. */
  isHidden?: boolean
}

export const column = (
  key: keyof Row | 'item',
  title: ReportText,
  more?: Partial<OrderColumn>,
): OrderColumn => ({ key, label: t(title), ...more })

export const figure = { kind: 'number' } as const
export const hidden = { isHidden: true }

/** SKU rows leave what is the order's to their order. */
export const orderTime = (field: 'trans_time' | 'click_time', format = formatMDYHI) => ({
  text: (row: Row) => row.sku_list && format(Number(row[field]) || undefined),
})

export const typeColumn = () =>
  column('type', 'TRANS_TH_TYPE', { ...hidden, text: ({ type }) => wordFor(typeLabels, type) })

export const firstChoice = (columns: OrderColumn[]) => ({
  hidden: columns.filter(({ isHidden }) => isHidden).map(({ key }) => key),
})
