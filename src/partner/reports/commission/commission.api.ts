/*
 * Asks the server for the brands and channels to filter by and for a page of products with their
 * past rates. The list takes the same kind of query as the marketplace reports, and its rows carry
 * the points that `stretchesOf` and `scaleOf` draw.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { AmazonReportQuery, FilterBrand, FilterChannel } from '../marketplace/marketplace.api'

export interface CommissionFilterData {
  brand_list: FilterBrand[]
  channel_list: FilterChannel[]
  default_channel_id?: Id
}

export interface CommissionHistoryPoint {
  /** In percent. */
  commission_rate: Id
  /** "normal" or "special". */
  rule_type?: string
  datetime: string
  channel_id?: Id
}

export interface AmazonCommissionRow {
  id: Id
  image: string
  brand_name: string
  bid: Id
  sku: string
  country_code: string
  commission_history: CommissionHistoryPoint[]
  /** The latest change, in percent. */
  changed_rate: Id
}

export interface CommissionList {
  data: AmazonCommissionRow[]
  total: Id
}

export const fetchCommissionFilter = () =>
  ApiClient.getZelto<CommissionFilterData>('/product/commission_filter')

/**
 * A missing or null `data` becomes an empty list, and `total` goes on as `total_size`.
 */
export async function listCommissions(params: AmazonReportQuery) {
  const answer = await ApiClient.getZelto<CommissionList>('/product/commission_list', { params })
  return reading(answer, ({ data, total }) => ({ data: data ?? [], total_size: total }))
}
