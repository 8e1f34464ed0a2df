/*
 * Requests for inquiries about missing orders, from the choices of the form to the list of those
 * already sent. One `Inquiry` serves two steps: `findTrackedOrders` looks for orders that were
 * tracked around its date, and `sendInquiry` files it with a remark.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { LostOrderInquiry } from '@/shared/reports/inquiry'

/**
 * Already holds the start of the query, so each request appends its action to this value after a
 * slash and leaves the rest to `params`.
 */
const door = '/api_admin.php?a=payments'

export interface Reason {
  id: Id
  name: string
}

export interface FoundOrder {
  c_order_id: string
  c_transaction_date: Id
  c_currency: string
  c_purchase_amount: Id
  status: string
}

export interface Inquiry {
  order_site: number
  /** Unix seconds. */
  order_date: number
  /**
   * Read as a number by `findTrackedOrders`: above 1 the order number narrows the search,
   * otherwise it is left out.
   */
  order_type: Id
  order_number: string
  order_mid: Id
  order_amount: number
  order_currency: string
  order_comment: string
}

/**
 * Everything beyond the rows and their count may be absent, so readers have to cope without the
 * lists of sites, reasons, currencies and statuses.
 */
export interface InquiryList {
  list: LostOrderInquiry[]
  count: Id
  site_list?: { id: Id; medium_id: Id }[]
  sub_reason_list?: Reason[]
  currency_list?: Record<string, { sign: string }>
  handle_status_list?: Record<string, { name: string }>
}

export const fetchInquiryChoices = () =>
  ApiClient.get<{
    sitelist: { id: Id; title: string; medium_id: Id }[]
    sub_reason_list: Reason[]
    currencies: { id: Id; simple_name: string }[]
  }>(`${door}/payments_information`)

/**
 * The typed text goes out under two names, `q` and `keywords`, so both must change together.
 */
export const findJoinedBrands = (text: string) =>
  ApiClient.get<{ id: Id; m_id: Id; sitename: string }[] | undefined>(`${door}/select_brand`, {
    params: { q: text, keywords: text, mod: 'ad', op: 'ajax_s_mc', joined: 1, limit: 25 },
  })

/**
 * In seconds to match `order_date`: a date of 1,000,000 is searched from 913,600 to 1,086,400.
 */
const DAY_SECONDS = 86_400

/** What was tracked a day either side. A missing order may have been tracked under another number. */
export const findTrackedOrders = ({ order_site, order_date, order_mid, order_type, order_number }: Inquiry) =>
  ApiClient.get<{ list?: FoundOrder[] } | undefined>(`${door}/order_simple_list`, {
    params: {
      site_id: order_site,
      startdate: order_date - DAY_SECONDS,
      enddate: order_date + DAY_SECONDS,
      m_id: order_mid,
      order_number: Number(order_type) > 1 ? order_number : undefined,
    },
  })

/**
 * The inquiry's fields are sent flat, next to the remark and not nested under a key.
 */
export const sendInquiry = (inquiry: Inquiry, order_remark: string) =>
  ApiClient.post(`${door}/save_lost_order`, { ...inquiry, single: 1, order_remark })

export const listOwnInquiries = (
  params: Record<
    'start_date' | 'end_date' | 'handle_status' | 'm_id' | 'order_id' | 'search_date' | 'page',
    Id
  >,
) => ApiClient.get<InquiryList>(`${door}/lost_order_list`, { params })
