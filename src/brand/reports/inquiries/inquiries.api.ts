/*
 * Sends the requests for inquiries about lost orders, all to the `door` that the orders use too.
 * `listInquiries` brings a page of them and `checkInquiry` looks up what was tracked for one,
 * which may be null. An inquiry is then answered by `solveInquiry` or `declineInquiry`.
 */
import { ApiClient } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { Id } from '@/core/session/records'
import type { LostOrderInquiry } from '@/shared/reports/inquiry'
import { door } from '../orders/orders.api'

export interface InquiryPage {
  data: LostOrderInquiry[]
  total_size: Id
  handleStatusList?: Record<string, { name: string }>
  reasonList?: Record<string, { name: string }>
  /** The channels' names by id. */
  sites?: Record<string, string>
}

export interface TrackedOrder {
  id: Id
  oid: string
  medium_id: string
  trans_time: Id
  created_time: Id
  ori_currency: string
  ori_amount: Id
  ori_commission: Id
  status: string
}

export interface TrackedRow {
  id: Id
  sku_id?: string
  ori_amount: Id
  status: string
  norm_id?: Id
}

/**
 * Each part may be missing, and `order` and `norm` may also be null; `proposedCommission` falls
 * back to the claimed amount where the norm has no unit.
 */
export interface InquiryCheck {
  order?: TrackedOrder | null
  norm?: { aff_ba: Id; aff_ba_unit?: string } | null
  skus?: TrackedRow[]
}

type ManualOrder = Record<
  'medium_id' | 'oid' | 'currency' | 'ori_amount' | 'commission' | 'trans_time' | 'norm_id',
  Id
>
type OrderUpdate = { id: Id; currency: string; skus: (TrackedRow & { statusEdit: string })[] }

/** The tab travels as `activeType`; `type` is the same for both. */
export const listInquiries = (params: Params) =>
  ApiClient.get<InquiryPage>(`${door}/lost`, { params: { ...params, type: 'pending' } })

export const checkInquiry = ({ order_id, site_id }: LostOrderInquiry) =>
  ApiClient.get<InquiryCheck | null>(`${door}/lost_check`, { params: { order_id, site_id } })

/**
 * `inquiry_id` is written after the spread, so no field of the answer can replace it.
 */
export const solveInquiry = (inquiry_id: Id, answer: ManualOrder | OrderUpdate) =>
  ApiClient.post(`${door}/solve_inquiry`, { ...answer, inquiry_id })

export const declineInquiry = (inquiry_id: Id, reason: string) =>
  ApiClient.post(`${door}/decline_lost`, { inquiry_id, reason })
