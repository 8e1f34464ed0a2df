import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

/** `id` names the row, `type_id` what is billed, and `payment_id` is the number that people see. */
export interface BillRow {
  id: Id
  type: string
  type_id: Id
  payment_id: Id
  amount: string
  paid_status: string
  status: Id
  description: string
  paymentBrand?: { id: Id }
  created_time: Id
  paid_type: string
  void_amount?: Id
  campaign_id?: Id
  proposal_id?: Id
  deal_site_campaign_id?: { is_expired: Flag }
}

export interface PrepaymentRow {
  id: Id
  amount: string
  m_id: Id
  created_time: Id
  paid_status: string
}

/** Several choices are joined by ",". */
export type FilterValues = Partial<
  Record<
    'start_date' | 'end_date' | 'brand_ids' | 'paid_type' | 'type' | 'paid_status' | 'search_word',
    string
  >
>
type ListQuery = FilterValues & { page_num: number; page_size: number }

export interface Bills {
  data: BillRow[]
  total_size: Id
  is_only_amazon: Flag
  balance: Id
  prepaid_locked: Id
  account_status: Id
}

const BILLS = '/a/account/billing_list'

/** `callback_query` is the page's own query, into which a provider may have written how a payment ended. */
export const listBills = (query: ListQuery & { callback_query: object }) =>
  // The list after a payment must not be answered by one that was asked for before it.
  ApiClient.post<Bills>(BILLS, query, { skipPending: true })

export const listPrepayments = (params: ListQuery) =>
  ApiClient.get<{ data: PrepaymentRow[]; total_size: Id }>('/a/account/pre_payment', { params })

/** Without `ids`, all that the filters find. */
type Exported = FilterValues & { ids?: string }

export const fetchBillSheet = (bills: Exported) =>
  ApiClient.getFile(BILLS, { params: { ...bills, is_export: 1 } })

/** Starts a job of the download centre. It answers JSON, which for a file is a refusal: only its code tells. */
export async function startInvoiceExport(bills: Exported) {
  const answer = await ApiClient.getFile(BILLS, { params: { ...bills, is_export: 2 } })
  return answer.code === 0 ? ({ ...answer, ok: true, outcome: 'done' } as const) : answer
}

export const fetchInvoice = (of: 'billing' | 'pre_payment', id: Id, type?: 'with_fee') =>
  ApiClient.getFile(`/a/account/${of}_pdf`, { params: { id, type } })
