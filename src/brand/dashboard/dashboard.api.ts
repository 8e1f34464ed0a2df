/*
 * Fetches the figures and lists of the dashboard. Totals, summary and top publishers go through
 * `report`, one address that tells reports apart by name, while the trend, the recent orders and
 * the to-dos have addresses of their own. They all share one timeout.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { TrendPoint } from '@/shared/charts/figures'
import type { ChartPeriod, SummaryPeriod } from './periods'
import { chartRange } from './periods'

/** Since the programme began. */
export interface DashboardTotals {
  /**
   * May come as text, so convert it before calculating.
   */
  amount: number | string
  payments_amount: number | string
  estimated_commission: number | string
  /** "N/A" before the first click. */
  conversion_rate: number | string
}

interface DashboardSummaryStats {
  sales: number | string
  clicks: number | string
  /** Publishers with clicks or orders. */
  active: number | string
}

interface RecentOrderEntry {
  oid: string
  nickname: string
  trans_time: number
  /** With its currency. */
  amount: string
}

export interface TopPublisherEntry {
  uid: Id
  nickname: string
  logo: string
  /** Sales, with their currency. */
  total_cmsn: string
  total_order: string
}

export interface TodoItem {
  type: string
  desc: string
  campaign_id?: Id
}

/** A panel that waits longer says so and offers to try again. */
const timeout = 60_000

/**
 * `T` is only the caller's claim about the answer; nothing here checks it.
 */
const report = <T>(report_name: string, more?: { groupby: SummaryPeriod }) =>
  ApiClient.get<T>('/api_admin.php?a=report/call', { params: { report_name, ...more }, timeout })

export const fetchTotals = () => report<DashboardTotals>('totalStats')

/**
 * Sends the period by name and leaves its dates to the server, unlike `fetchTrend`.
 */
export const fetchSummary = (groupby: SummaryPeriod) =>
  report<{ data: DashboardSummaryStats }>('dtcForUnamesTotalInfos', { groupby })

export const fetchTopPublishers = () => report<TopPublisherEntry[]>('dtcForMidTopAffiliates')

/**
 * The dates are worked out at the moment of the call. A week becomes the seven days from eight
 * days ago to two days ago, as unix seconds, with one point per day asked for.
 */
export const fetchTrend = (type: 'gross_sales' | 'clicks', period: ChartPeriod, m_id: Id) =>
  ApiClient.get<{ list?: TrendPoint[] }>('/a/performance/charts_v2', {
    params: { type, arranged_by: 'time', ...chartRange(period), time_group: 'daily', m_id },
    timeout,
  })

/**
 * Asks for ten orders at most.
 */
export const fetchRecentOrders = () =>
  ApiClient.get<RecentOrderEntry[]>('/a/transaction/nearly_list', { params: { page_size: 10 }, timeout })

export const fetchTodos = () => ApiClient.get<TodoItem[]>('/api_admin.php?a=account/todo_list', { timeout })
