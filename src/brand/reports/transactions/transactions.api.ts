/*
 * Defines the requests of the transaction report and the shapes of their answers: list, export,
 * figures, status file and manual order. Reading a status file and settling its orders are two
 * separate requests, so the UploadResult of the first can be looked at before the second is sent.
 */
import { ApiClient } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { Id } from '@/core/session/records'
import { type OrderPage, door } from '../orders/orders.api'

/** With the options that the present filters leave. */
export interface TransactionListPage extends OrderPage {
  partners?: { uid: Id; nickname: string }[]
  mediums?: { id: Id; title?: string }[]
  norms?: Record<string, { id: Id; display: string }>
  amazon_shop_countries?: { code: string; domain: string }[]
  amazon_product_brands?: string[]
}

export type TransactionMetric =
  'transactions' | 'quantities' | 'sales' | 'commissions' | 'network_fee' | 'total_spend'

/**
 * Partial, because a metric may be absent from an answer; readers have to allow for that as well
 * as for a null comparison.
 */
export type TransactionStats = Partial<
  Record<TransactionMetric, { value?: Id; compare_value?: Id | null; growth_rate?: Id | null }>
> & {
  top_asin?: { list?: { asin: string; value: Id; product_image?: string }[] }
}

/** What the server would make of a file. */
export interface UploadResult {
  count: Id
  void_order_count: Id
  lock_order_count: Id
  fail_order_count: Id
  void_order?: { id: Id }[]
  lock_order?: { id: Id }[]
  fail_order?: string[]
}

export type UploadKind = 'order' | 'sku'

export const listTransactions = (params: Params) =>
  ApiClient.get<TransactionListPage>('/a/transaction/list4', { params })
/**
 * Asks the same address as the list. export comes after the spread, so a parameter of that name
 * can't override it.
 */
export const exportTransactions = (params: Params) =>
  ApiClient.get('/a/transaction/list4', { params: { ...params, export: 1 } })
export const fetchTransactionStats = (params: Params) =>
  ApiClient.get<TransactionStats>('/a/transaction/list_stats', { params })

export function readStatusFile(file: File, kind: UploadKind) {
  // A file can't travel in JSON, so the upload goes as form data, with kind under the name
  // order_type.
  const body = new FormData()
  body.append('file', file)
  body.append('order_type', kind)
  return ApiClient.post<UploadResult>('a/transaction/bulk_order_status', body, { skipPending: true })
}

export const settleUploaded = (body: {
  msg: string
  other_msg: string
  void_skuids?: string
  lock_skuids?: string
}) => ApiClient.post(`${door}/batch_sku_edit_status`, body)

export const addManualOrder = (
  order: Record<'medium_id' | 'oid' | 'trans_time' | 'currency' | 'ori_amount' | 'norm_id' | 'remark', Id>,
) => ApiClient.post(`${door}/manual_order`, order)
