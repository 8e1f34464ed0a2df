/*
 * Calls the servers behind the two marketplace rewards reports and types what they answer. Both
 * have a list, a chart and a download, but the lists differ in shape: one puts its totals beside
 * the rows as `total_` fields, the other in a `summary`. The report definitions level these
 * differences, while the chart points are alike for both.
 */
import { ApiClient } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { Id } from '@/core/session/records'

export interface BrbReportRow {
  channel_name: string
  publisher_site_id: Id
  nickname: string
  uid: Id
  /**
   * May be absent or null, and its name may be missing too, so readers need `?.`.
   */
  partner_group?: { name?: string } | null
  clicks: Id
  dpvs: Id
  add_to_cart: Id
  sales: Id
  quantity: Id
  brb: Id
}

/**
 * Also builds the names of the totals: "clicks" stands for the field `total_clicks` in the list's
 * answer.
 */
export type BrbMetric = 'brb' | 'clicks' | 'dpvs' | 'add_to_cart' | 'sales' | 'quantity'

/**
 * The amounts may come as text with a currency sign, such as "$1234.5", hence the wide `Id` type
 * and the formatting in the columns.
 */
export interface WalmartWsrRow {
  /** These two are the channel's. */
  publisher_name: string
  publisher_id: Id
  /** These two are the publisher's. */
  publisher_group_account: string
  publisher_group_id: Id
  custom_group: string
  clicks: Id
  orders: Id
  sales: Id
  quantity: Id
  sales_rewards: Id
  other_rewards: Id
  total_rewards: Id
}

/** One for each channel. */
export interface RewardPoint {
  channel_name: string
  publisher_site_id?: Id
  value: Id
}

/**
 * The totals are partial, so a caller must cope with a missing one.
 */
export const listBrb = (params: Params) =>
  ApiClient.get<{ data: BrbReportRow[]; total: Id } & Partial<Record<`total_${BrbMetric}`, Id>>>(
    '/amazon-service/brand/brb_report',
    { params },
  )
export const fetchBrbChart = (params: Params) =>
  ApiClient.get<RewardPoint[]>('/amazon-service/brand/brb_report_chart', { params })
/**
 * Sends its parameters in the body of a POST, whereas the Walmart download puts them in the
 * address.
 */
export const downloadBrb = (body: Params) =>
  ApiClient.postFile('/amazon-service/brand/brb_report_download', body)

/**
 * `summary` has the fields of a row, each optional, and may itself be missing.
 */
export const listWsr = (params: Params) =>
  ApiClient.get<{ data: WalmartWsrRow[]; summary?: Partial<WalmartWsrRow>; total_size: Id }>(
    '/a/walmart/wsr_list',
    { params },
  )
export const fetchWsrChart = (params: Params) =>
  ApiClient.get<RewardPoint[]>('/a/walmart/wsr_charts', { params })
export const downloadWsr = (params: Params) => ApiClient.getFile('/a/walmart/wsr_export', { params })
