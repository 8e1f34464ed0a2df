import type { Id } from '@/core/session/records'
import { type Report, type ReportChannel, type Status, fetchReport } from '../table/report'

export interface PerformanceReportQuery {
  startdate: string
  enddate: string
  status: Status
  payment_currency?: string
  /** What a search adds. */
  groupby?: string
  m_id?: string[]
  site_id?: string
  per_page?: number
  page?: number
  order_field?: string
  order_seq?: 'asc' | 'desc'
  tag?: string
  addr?: string[]
  /** What the first load and a reset add. */
  mod?: 'analysis'
  op?: 'new_index'
  overview?: 'dayly'
  channel?: string
}

export interface PerformanceReportRow {
  /** The day, week, month, brand, channel or country. */
  date: string
  group_info?: { merchant_id?: Id }
  /** The query of the transactions behind the row. */
  url_param?: string
  total_click: Id
  cps_total_order: Id
  conversion_rate: Id
  sale_amount: Id
  est_commission: Id
  average_payout: Id
  epc: Id
  approved_commission: Id
  approved_rate: Id
}

type Summed = Exclude<
  keyof PerformanceReportRow,
  'date' | 'group_info' | 'url_param' | 'total_click' | 'cps_total_order'
>
export type PerformanceReportTotal = Pick<PerformanceReportRow, 'date' | 'total_click' | 'cps_total_order'> &
  Record<`total_${Summed}`, Id>

export interface PerformanceAnswer extends Report<PerformanceReportRow> {
  /** The groupings and their labels. */
  groupby_array: Record<string, string>
  medium_array: ReportChannel[]
  /** By the codes of the countries. */
  addr_array?: Record<string, unknown>
  total?: PerformanceReportTotal
  /** The query of the transactions behind the total. */
  totalJumpUrl?: string
}

export const fetchPerformance = (query: PerformanceReportQuery) =>
  fetchReport<PerformanceAnswer, PerformanceReportQuery>('report_information', query)

/** The totals under the names of the columns. */
export const totalsRow = (total: PerformanceReportTotal): PerformanceReportRow => ({
  date: total.date,
  total_click: total.total_click,
  cps_total_order: total.cps_total_order,
  conversion_rate: total.total_conversion_rate,
  sale_amount: total.total_sale_amount,
  est_commission: total.total_est_commission,
  average_payout: total.total_average_payout,
  epc: total.total_epc,
  approved_commission: total.total_approved_commission,
  approved_rate: total.total_approved_rate,
})
