import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { CompareMode } from '../filters/periods'
import type { FigureRow, GroupedPage, SortQuery } from '../grouped/figures'
import type { Grouping, Metric } from './reportDefinitions'

/** What the list, the figures and the export have in common; each further filter adds its values joined by ",". */
export interface PerformanceQuery extends SortQuery {
  start_date?: number
  end_date?: number
  /** The server then chooses the days of the notice. */
  source?: 'notice'
  m_id?: string
  arranged_by: Grouping
}

export interface PerformanceListRow extends FigureRow {
  group?: string
  date?: string
  country?: string
  /** A channel's name, among a publisher's channels. */
  title?: string
  site_id?: Id
  group_list?: PerformanceListRow[]
  partner_group_id?: Id
  custom_group_id?: Id
  product_name?: string
  product_image?: string
  sku_id?: string
  m_id?: Id
  u_id?: Id
  start_date?: Id
  end_date?: Id
}

export type PerformanceChartStats = Partial<
  Record<Metric, { value?: Id; compare_value?: Id | null; growth_rate?: Id | null }>
> & { list?: { group: string; num: Id; compare_num?: Id | null; compare_date?: string }[] }

export const listPerformance = (params: PerformanceQuery & { page_num: number; page_size: number }) =>
  ApiClient.get<GroupedPage<PerformanceListRow>>('/a/performance/list_v2', { params: { ...params } })

export const fetchStats = (
  params: PerformanceQuery & { dimension: Metric; time_group: string; compare_period?: CompareMode },
) => ApiClient.get<PerformanceChartStats>('/a/performance/charts_stats', { params: { ...params } })

export const exportPerformance = (params: PerformanceQuery & { format_id?: Id }) =>
  ApiClient.get('/a/performance/list_export_v2', { params: { ...params } })
