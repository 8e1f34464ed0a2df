/*
 * Builds the columns of the transactions table and the texts of those cells that can't show the
 * raw field. `transactionColumns` is the entry: its small makers fill in keys and labels, and the
 * text functions above it turn codes and timestamps into words. Rows may lack any field, so each
 * of these functions has an answer for a missing value. The currency sign is fixed into the
 * amounts when the columns are built.
 */
import { formatMoney } from '@/core/format'
import type { Column } from '@/shared/reports/table'
import { t as shared } from '../texts'
import { type Text, t } from './texts'
import type { OrderType, TransactionRow as Row } from './transactions.api'

/**
 * Typed as a full record, so a new order type doesn't compile until it has a text here.
 */
export const orderTypes: Record<OrderType, Text> = {
  amz_attribution: 'ORDER_TYPE_AMZ_ATTRIBUTION',
  amz_affiliate_vantor: 'ORDER_TYPE_AMZ_AFFILIATE_VANTOR',
  wmt_attribution: 'ORDER_TYPE_WMT_ATTRIBUTION',
  wmt_affiliate_vantor: 'ORDER_TYPE_WMT_AFFILIATE_VANTOR',
  dtc: 'ORDER_TYPE_DTC',
  tiktok: 'ORDER_TYPE_TIKTOK',
  placement_fee: 'ORDER_TYPE_PLACEMENT_FEE',
  merchant_bonus: 'ORDER_TYPE_MERCHANT_BONUS',
  amazon_cpc: 'ORDER_TYPE_AMZ_CPC',
}

/**
 * The server may send a type outside the union, hence the cast to undefined. Such a type is shown
 * as it came: 'gift' reads 'gift'.
 */
function orderTypeText({ order_type }: Row) {
  const text = orderTypes[order_type as OrderType] as Text | undefined
  return text ? t(text) : order_type
}

const statusTexts: Record<string, Text> = { expired: 'REPORTS_STATUS_MAP2', effective: 'REPORTS_STATUS_MAP3' }
/**
 * A status that is neither expired nor effective reads as the pending one, so 'held' shows as
 * "Pending". A missing or empty status stays blank.
 */
const statusText = ({ status }: Row) => status && t(statusTexts[status] ?? 'REPORTS_STATUS_MAP1')

/** The platform's own clock, wherever the partner is. Swedish writes "2026-03-01 14:05:00". */
const clock = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Asia/Shanghai',
  dateStyle: 'short',
  timeStyle: 'medium',
})
/**
 * The field counts seconds and the formatter takes milliseconds. 1714579200 is 16:00 UTC on 1 May
 * 2024 and reads "2024-05-02 00:00:00" on the platform's clock. Zero, a missing value or a text
 * that is no number leaves the cell empty instead of showing 1970 or throwing on an invalid date.
 */
const timeText = ({ c_transaction_date: time }: Row) =>
  Number(time) ? clock.format(Number(time) * 1000) : ''

export function transactionColumns(sign: string): Column<Row>[] {
  // 'unit_price' is no field of the row, so its column has to bring its own `text`.
  const column = (key: keyof Row | 'unit_price', label: Text, more?: Partial<Column<Row>>) => ({
    key,
    label: t(label),
    ...more,
  })
  // Limited to the two fields that hold amounts, since the text reads the row by the same key.
  const money = (key: 'amount' | 'aff_brokerage', label: Text) =>
    column(key, label, { kind: 'number', text: (row) => formatMoney(row[key], sign) })
  // An amount of '2500' for a quantity of '2' gives 1250, written as "€1,250.00". A quantity of
  // zero would divide to Infinity, so it gives an empty text, as does a row without a transaction
  // date.
  const unitPrice = ({ amount, c_quantity, c_transaction_date }: Row) =>
    Number(c_transaction_date) && Number(c_quantity)
      ? formatMoney(Number(amount) / Number(c_quantity), sign)
      : ''
  return [
    column('merchant_id', 'TRANSACTIONS_CARD2_TABLE_TH1', { fixed: true }),
    column('sitename', 'TRANSACTIONS_CARD2_TABLE_TH2'),
    column('m_id', 'TRANSACTIONS_CARD2_TABLE_TH3'),
    column('c_transaction_date', 'TRANSACTIONS_CARD2_TABLE_TH4', {
      text: timeText,
      help: t('TRANSACTIONS_TIME_ZONE'),
    }),
    column('validation_date', 'TRANSACTIONS_CARD2_TABLE_TH5'),
    column('updated_date', 'TRANSACTIONS_CARD2_TABLE_TH6', { help: shared('SORTTABLE_TOOL_CONTENT5') }),
    column('c_order_id', 'TRANSACTIONS_CARD2_TABLE_TH7'),
    column('c_quantity', 'TRANSACTIONS_CARD2_TABLE_TH8', { kind: 'number' }),
    column('unit_price', 'TRANSACTIONS_CARD2_TABLE_TH9', { kind: 'number', text: unitPrice }),
    column('commission_id', 'TRANSACTIONS_CARD2_TABLE_TH10'),
    money('amount', 'TRANSACTIONS_CARD2_TABLE_TH11'),
    money('aff_brokerage', 'TRANSACTIONS_CARD2_TABLE_TH12'),
    column('status', 'TRANSACTIONS_CARD2_TABLE_TH13', { text: statusText }),
    column('promo_code', 'PRODUCTS_MENU_TITLE_ADD_1_1', { fixed: true }),
    column('customer_country', 'TRANSACTIONS_CARD2_TABLE_TH14'),
    column('client_type', 'TRANSACTIONS_CARD2_TABLE_TH15'),
    column('voucher_code', 'TRANSACTIONS_CARD2_TABLE_TH16'),
    column('note', 'TRANSACTIONS_CARD2_TABLE_TH17'),
    column('sign_id', 'TRANSACTIONS_CARD2_TABLE_TH18'),
    column('tag', 'TRANSACTIONS_CARD2_TABLE_TH19'),
    column('tag2', 'TRANSACTIONS_CARD2_TABLE_TH20'),
    column('tag3', 'TRANSACTIONS_CARD2_TABLE_TH21'),
    column('tag4', 'TRANSACTIONS_CARD2_TABLE_TH22'),
    column('tag5', 'TRANSACTIONS_CARD2_TABLE_TH23'),
    column('payment_sn', 'TRANSACTIONS_CARD2_TABLE_TH24'),
    column('payment_id', 'TRANSACTIONS_CARD2_TABLE_TH27'),
    column('ip', 'TRANSACTIONS_CARD2_TABLE_TH25'),
    column('referer', 'TRANSACTIONS_CARD2_TABLE_TH26'),
    column('acc_creator_name', 'TRANS_TH_ACC_CREATOR_NAME'),
    column('acc_campaign_id', 'ROUTE_CAMP_ACC_KEY32'),
    column('acc_campaign_name', 'CAMPAIGN_NAME'),
    column('order_type', 'ORDER_TYPE', { text: orderTypeText }),
  ]
}
