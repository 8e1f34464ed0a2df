/*
 * Holds what is known about each kind of bill and derives from it the label, the details page and
 * the payment. The central table is keyed by the bill's type; the functions look a bill up there
 * and fall back to a default when its type is unknown. Payments are only described here, as data
 * for the caller to hand on. The check of a top-up amount stands apart from the table.
 */
import type { PayInfo } from '@/core/session/brandStore'
import { isSet } from '@/core/session/records'
import type { PageRequest } from '@/shared/global/brandPages'
import { centsOf, isPlainAmount } from '../money'
import type { BillRow, PrepaymentRow } from './bills.api'
import { t } from './texts'

/**
 * The keys that `t` accepts, so a misspelt label in the tables fails to compile.
 */
type Text = Parameters<typeof t>[0]
/**
 * Undefined means that there is no page to lead to.
 */
type Details = (bill: BillRow) => PageRequest | undefined

const orders: Details = ({ payment_id }) => ({
  name: 'reports-transaction',
  scope: 'view_reports_menu',
  query: { payment_id },
})
/**
 * Without a campaign id the page would lack its route parameter, so no link is given.
 */
const proposals: Details = ({ campaign_id: id }) =>
  id ? { name: 'campaign_proposals', scope: 'view_influencer_campaign', params: { id } } : undefined
const proposal: Details = ({ proposal_id: id }) =>
  id
    ? { name: 'brand_proposal_detail', scope: 'view_influencer_campaign', query: { id, type: 'RateCard' } }
    : undefined
/**
 * A bill without a deal site campaign leads to the current placements, since a missing flag counts
 * as not set.
 */
const placements: Details = ({ deal_site_campaign_id: deal }) => ({
  name: 'deal_site',
  scope: 'view_deal_site_campaign',
  query: { status: isSet(deal?.is_expired) ? 'expired' : 'current' },
})
/**
 * The report is asked for by the row's `id`, though the query calls it `payment_id`. There is no
 * scope, so opening it doesn't switch the brand.
 */
const support: Details = ({ id }) => ({ name: 'support_report', query: { payment_id: id } })

interface Kind {
  label: Text
  details?: Details
  /** It is paid under its own kind, by this number; all others as "withdraw". */
  paidBy?: 'payment_id' | 'type_id'
  /** Money that came in is neither paid nor unpaid. */
  isCredit?: true
}

/**
 * A type that isn't listed still works: it is labelled by its raw name, has a status, leads
 * nowhere and is paid as "withdraw". A new kind needs `paidBy` if it is to be paid under its own
 * name.
 */
export const kinds: Record<string, Kind> = {
  withdraw: { label: 'BILL_KIND_COMMISSION', details: orders },
  deposit: { label: 'BILL_KIND_DEPOSIT', isCredit: true },
  refund: { label: 'BILL_KIND_REFUND', isCredit: true },
  fee: { label: 'BILL_KIND_FEE', paidBy: 'payment_id' },
  support_fee: { label: 'BILL_KIND_SUPPORT', details: support, paidBy: 'payment_id' },
  partner_bonus: { label: 'BILL_KIND_PARTNER_BONUS', details: orders },
  partner_bonus_admin: { label: 'BILL_KIND_PLATFORM_BONUS', details: orders, paidBy: 'type_id' },
  performance_bonus: { label: 'BILL_KIND_PERFORMANCE_BONUS', details: orders },
  media_campaign: { label: 'BILL_KIND_MEDIA', details: orders },
  campaign_proposal_pay: { label: 'BILL_KIND_PROPOSAL', details: proposals },
  campaign_bonus: { label: 'BILL_KIND_CAMPAIGN_BONUS', details: proposals },
  campaign_proposal_bonus: { label: 'BILL_KIND_PROPOSAL_BONUS', details: proposals },
  rate_card_proposal_pay: { label: 'BILL_KIND_RATE_CARD', details: proposal },
  deal_site_ad_coupon: { label: 'BILL_KIND_DEAL_COUPON', details: placements },
  deal_site_ad_link: { label: 'BILL_KIND_DEAL_LINK', details: placements },
  deal_site_ad_proposal: { label: 'BILL_KIND_DEAL_PROPOSAL', details: placements },
  deal_site_fee_admin: { label: 'BILL_KIND_DEAL_FEE', details: placements, paidBy: 'type_id' },
  create_sub_merchant_admin: { label: 'BILL_KIND_BRAND', paidBy: 'type_id' },
}

export const methods: Record<string, { label: Text }> = {
  balance: { label: 'COMMON_BALANCE' },
  stripe: { label: 'BILL_METHOD_CARD' },
  paypal: { label: 'BILL_METHOD_PAYPAL' },
  stripe_alipay: { label: 'BILL_METHOD_ALIPAY' },
  shopify: { label: 'BILL_METHOD_SHOPIFY' },
  transfer: { label: 'BILL_METHOD_TRANSFER' },
}

/**
 * The tone is kept beside the label, so a status takes both from one entry.
 */
export const statuses: Record<string, { label: Text; tone: 'success' | 'warning' | 'danger' | 'info' }> = {
  unpaid: { label: 'BILL_UNPAID', tone: 'warning' },
  overdue: { label: 'BILL_OVERDUE', tone: 'danger' },
  paid: { label: 'BILL_PAID', tone: 'success' },
  void: { label: 'BILL_VOID', tone: 'info' },
}

/** What isn't known is shown as the server calls it. */
export const labelOf = (table: Record<string, { label: Text }>, value: string) =>
  table[value] ? t(table[value].label) : value

/**
 * An unknown type counts as having a status, because only an entry marked as credit lacks one.
 */
export const hasStatus = ({ type }: BillRow) => !kinds[type]?.isCredit
/**
 * Gives undefined for an unknown type, for a kind without details and for a bill that lacks the id
 * its page needs.
 */
export const detailsOf: Details = (bill) => kinds[bill.type]?.details?.(bill)

/**
 * Works from cents and drops the sign: "-1,200.50" gives 1200.5.
 */
const unsigned = (amount: string) => Math.abs(centsOf(amount)) / 100

/**
 * A "fee" with payment id 3 yields payment_type "fee" and payment_id 3; a "media_campaign" with
 * type id 2 yields "withdraw" and withdraw_id 2. `pid` is the payment id in both cases, and the
 * amount is repeated as `bonus`.
 */
export function billPayment(bill: BillRow): PayInfo {
  const amount = unsigned(bill.amount)
  const paidBy = kinds[bill.type]?.paidBy
  const named = paidBy
    ? { payment_type: bill.type, [paidBy]: bill[paidBy] }
    : { payment_type: 'withdraw', withdraw_id: bill.type_id }
  return { type: 'pay', pid: bill.payment_id, amount, data: { bonus: amount, ...named } }
}

/**
 * A prepayment has no `pid`; its id is given both at the top and within `data`.
 */
export function prepaymentPayment({ id: pre_payment_id, amount: written }: PrepaymentRow): PayInfo {
  const amount = unsigned(written)
  return {
    type: 'pay',
    amount,
    pre_payment_id,
    data: { payment_type: 'pre_payment', pre_payment_id, bonus: amount },
  }
}

const MOST_REFILLED = 200_000

/**
 * Returns the message to show, or false when the amount is fine.
 */
export function refillProblem(amount: string) {
  if (!amount) return t('BRAND_BILLING_KEY43')
  // Has to come before the range check: "5,000" turns into NaN, for which both comparisons are
  // false, so it would pass as valid.
  if (!isPlainAmount(amount)) return t('BRAND_BILLING_KEY44')
  return (
    (Number(amount) <= 0 || Number(amount) > MOST_REFILLED) && t('BRAND_BILLING_KEY45', [0, MOST_REFILLED])
  )
}
