/*
 * Describes the brand's networks, their grouped performance and their orders, with the requests
 * for each. The chart, the table and the table's export build on the same `NetworkQuery`, so one
 * set of filters can serve all three. Both the table and the order list have an export, which
 * answers an address instead of rows.
 */
import { ApiClient } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { Id } from '@/core/session/records'
import type { TrendPoint } from '@/shared/charts/figures'
import type { FigureRow, GroupedPage, SortQuery } from '../grouped/figures'
import type { BrandTransaction, OrderPage } from '../orders/orders.api'

interface Named {
  id: Id
  name: string
}

/**
 * Which fields a row has depends on how the report is arranged, so all of these are optional;
 * `rowFilter` reads those of its arrangement and drops what is absent.
 */
export interface PlatformPerformanceRow extends FigureRow {
  group?: string
  start_date?: Id
  end_date?: Id
  network_id?: Id
  publisher_id?: Id
  publisher_location?: Id
  group_list?: PlatformPerformanceRow[]
}

/** Each filter adds its values joined by ",". Days are those of UTC. */
export interface NetworkQuery extends SortQuery {
  trans_time_start?: number
  trans_time_end?: number
}

type TableQuery = NetworkQuery & { arranged_by: string }

export interface NetworkRecord extends Named {
  logo: string
  /** Its set-up document. */
  doc_path?: string
  doc_name?: string
}

/** One connection of the brand to a network. */
export interface NetworkAuthRecord {
  id: Id
  network_id: Id
  origin_merchant_id: string
  /**
   * `Partial` spans both records, so any of these keys may be missing, as may the whole detail.
   */
  auth_detail?: Partial<
    Record<'token' | 'secret' | 'account_sid' | 'campaign_id' | 'fee_rate_type', string> &
      Record<'is_all_campaign' | 'fee_rate_value', Id>
  >
}

/**
 * Three lists in one answer; `useNetworkOptions` reads only `auth_network`, for the filter's
 * options.
 */
export const listNetworks = () =>
  ApiClient.get<{ auth_network: Named[]; network_list: NetworkRecord[]; auth_list: NetworkAuthRecord[] }>(
    '/a/multiplatform/network_list',
    { params: { has_auth: 1 } },
  )

export const listNetworkPublishers = () => ApiClient.get<Named[]>('/a/multiplatform/publisher_list')

export const fetchNetworkTrend = (params: NetworkQuery & { type: Id; group: Id; network_id?: Id }) =>
  ApiClient.get<TrendPoint[]>('/a/multiplatform/performance_charts', { params: { ...params } })

/**
 * The page's number and size are added here and not in `TableQuery`, because the export takes the
 * same query without them.
 */
export const listNetworkPerformance = (params: TableQuery & { page_num: number; page_size: number }) =>
  ApiClient.get<GroupedPage<PlatformPerformanceRow>>('/a/multiplatform/performance_table', {
    params: { ...params },
  })

/** Answers the file's address. */
export const exportNetworkPerformance = (query: TableQuery & { format_id?: Id }) =>
  ApiClient.post<string>('/a/multiplatform/performance_export', query)

/**
 * The rows come as `list` where an `OrderPage` has `data`, so code that reads `data`, such as
 * `useOrderList`, can't take this page as it is.
 */
export interface NetworkOrderPage extends Omit<OrderPage, 'data'> {
  list: BrandTransaction[]
  /**
   * Spells out `total_orders`, `total_sales`, `total_commission` and `total_spend`; `summaryCards`
   * shows one that is missing as 0.
   */
  total_amount?: Partial<Record<`total_${'orders' | 'sales' | 'commission' | 'spend'}`, Id>>
}

export const listNetworkOrders = (params: Params) =>
  ApiClient.get<NetworkOrderPage>('/a/multiplatform/trans_list', { params })

/** Answers the file's address. */
export const exportNetworkOrders = (filter: Params) =>
  ApiClient.post<string>('/a/multiplatform/trans_export', filter)
