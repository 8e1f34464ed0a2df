/*
 * Describes the question and the answer of the transactions report and sends the one to get the
 * other. The query is made of free text filters plus fixed choices. A row is split by whether a
 * field comes as text or as an `Id`. `fetchTransactions` hands both types to the shared
 * `fetchReport`, which evens out the list and the paging.
 */
import type { Id } from '@/core/session/records'
import { type Report, type ReportChannel, fetchReport } from '../table/report'

/**
 * The template multiplies out to four names, from 'amz_attribution' to 'wmt_affiliate_vantor'.
 */
export type OrderType =
  | `${'amz' | 'wmt'}_${'attribution' | 'affiliate_vantor'}`
  | 'dtc'
  | 'tiktok'
  | 'placement_fee'
  | 'merchant_bonus'
  | 'amazon_cpc'

export type TextFilter =
  | 'conversion_id'
  | 'order_id'
  | 'sku'
  | 'tag'
  | 'uid1'
  | 'uid2'
  | 'payment_sn'
  | 'payment_id'
  | 'promo_code'
  | 'acc_keywords'
  | 'acc_creator_keywords'

export interface TransactionQuery extends Partial<Record<TextFilter, string>> {
  mod?: string
  op?: string
  view: string
  startdate: string
  enddate: string
  /** Which of a transaction's days the range applies to. */
  date_type: string
  /**
   * Left undefined for all brands; `firstQuery` turns an empty text into that.
   */
  m_id?: string
  site_id: string
  status: string
  payment_currency?: string
  /**
   * Goes into the address as a repeated `order_type[]`.
   */
  order_type?: OrderType[]
  per_page?: number
  page?: number
}

/**
 * Fields that come as texts.
 */
type Told =
  | 'sitename'
  | 'link'
  | 'validation_date'
  | 'updated_date'
  | 'c_order_id'
  | 'commission_id'
  | 'status'
  | 'promo_code'
  | 'customer_country'
  | 'client_type'
  | 'voucher_code'
  | 'note'
  | 'tag'
  | `tag${2 | 3 | 4 | 5}`
  | 'ip'
  | 'referer'
  | 'acc_creator_name'
  | 'acc_campaign_name'
  | 'order_type'
/**
 * Amounts, counts and ids may come as numbers or as texts, so `Number()` is needed before
 * calculating: `amount` can be 5 or '2500'.
 */
type Counted =
  | 'merchant_id'
  | 'm_id'
  | 'c_transaction_date'
  | 'c_quantity'
  | 'amount'
  | 'aff_brokerage'
  | 'sign_id'
  | 'payment_sn'
  | 'payment_id'
  | 'acc_campaign_id'

/** `merchant_id` is the brand as partners see it, `m_id` what filters take. Any field may be missing. */
export type TransactionRow = Partial<Record<Told, string> & Record<Counted, Id>>

export interface TransactionsAnswer extends Report<TransactionRow> {
  site_list: ReportChannel[]
  /** `total_sales` counts the transactions. */
  total?: { total_sales: Id; amount: Id; aff_brokerage: Id }
}

export const fetchTransactions = (query: TransactionQuery) =>
  fetchReport<TransactionsAnswer, TransactionQuery>('transaction', query)
