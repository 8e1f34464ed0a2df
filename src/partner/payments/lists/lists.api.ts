import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

export const HISTORY = '/api_admin.php?a=payments/withdraw'
export const DETAILS = '/api_admin.php?a=payments/payments_details'

/** What the table adds to a page's filter. */
export type Turn = { page?: number; per_page?: number; order_field?: string; order_seq?: 'asc' | 'desc' }

/** A page of either list. Its amounts are all in its `currency`. */
export interface PaymentList<Row> {
  rows: Row[]
  count: number
  page: number
  total: Id
  currency: string
}

export type PaymentHistoryQuery = { payment_currency: string; type?: string; month?: string }

export interface PaymentHistoryRow {
  id: Id
  created_date: string
  updated_date: string
  /** "successed" once it is paid. */
  status: string
  atype: Id
  accountcard: string
  invoice?: string
  amount: Id
  payment_currency: string
}

export interface HistoryAnswer {
  withdraws: PaymentHistoryRow[]
  totalWithdrawAmount: Id
  count: Id
  curpage: Id
}

const counts = ({ count, curpage }: { count: Id; curpage: Id }) => ({
  count: Number(count) || 0,
  page: Number(curpage) || 1,
})

export async function listPayments(params: PaymentHistoryQuery & Turn) {
  const answer = await ApiClient.get<HistoryAnswer>(HISTORY, { params })
  return reading(answer, (data): PaymentList<PaymentHistoryRow> => ({
    ...counts(data),
    rows: data.withdraws ?? [],
    total: data.totalWithdrawAmount,
    currency: params.payment_currency,
  }))
}

export type PaymentDetailsQuery = {
  /** "order", "bonus" or empty. */
  type: string
  m_id?: string
  payment_sn: string
  payment_id: string
  payment_currency?: string
  s_time: string
  e_time: string
  /** Only what is not in a payment yet. */
  is_available?: number
}

export interface PaymentDetailRow {
  date: string
  payment_sn: Id
  payment_id: Id
  type: string
  m_id: Id
  merchant_id: Id
  merchant_name: string
  note: string
  amount: Id
  /** Filters of the transactions report, as query text. */
  url_param?: string
}

export interface DetailsAnswer {
  list: PaymentDetailRow[]
  total_amount: Id
  count: Id
  curpage: Id
  payment_currency?: string
}

export async function listDetails(params: PaymentDetailsQuery & Turn) {
  const answer = await ApiClient.get<DetailsAnswer>(DETAILS, { params })
  return reading(answer, (data): PaymentList<PaymentDetailRow> => ({
    ...counts(data),
    rows: data.list ?? [],
    total: data.total_amount,
    currency: data.payment_currency || 'USD',
  }))
}
