/*
 * Answers the requests for bills and prepayments, as JSON lists, as a spreadsheet or as PDF
 * invoices. The lists and the prepayment PDF start from billsAsked or prepaymentsAsked, which
 * check the right and then narrow the rows to the user's brands and the asked filters. From there
 * rowOf shapes bills for the table, and invoiceOf shapes bills and prepayments alike for
 * invoiceFile. Amounts pass through inOwnCurrency on their way out, and only bills in the list and
 * the spreadsheet carry a sign.
 */
import type { BillRow, listBills, listPrepayments } from '@/brand/billing/bills/bills.api'
import {
  actions,
  brand,
  brands,
  checkScope,
  dayOf,
  moneyText,
  open,
  page,
  refuse,
  startExport,
  xlsxFile,
  type BrandCall,
} from '~sandbox/core'
import {
  accountStatus,
  endMonth,
  groupBills,
  isCredit,
  ordersOfBill,
  type Bill,
} from '~sandbox/world/billing/bills.records'
import { inOwnCurrency } from '~sandbox/world/billing/paymentTypes'
import { lockedOf, prepayments } from '~sandbox/world/billing/prepayments.records'
import { redirect } from './checkout'
import { invoiceFile, type Invoice } from './invoices'

/**
 * The row's own day is the fallback for both limits, so a limit that was not given cannot shut the
 * row out. Both end days count as inside.
 */
function isAsked({ input, me, brand }: BrandCall, row: { brand: number; time: number }) {
  const day = dayOf(brand, row.time)
  const isInDays = day >= input.text('start_date', day) && day <= input.text('end_date', day)
  return me.brands.includes(row.brand) && input.allows('brand_ids', row.brand) && isInDays
}

/**
 * The right is checked before any bill is gathered, so a user without it gets a refusal and not an
 * empty list.
 */
function billsAsked(call: BrandCall) {
  checkScope(call, 'view_payments_menu')
  const { world, me, input } = call
  return groupBills(world, me.brands).filter(
    (bill) =>
      isAsked(call, bill) &&
      input.allows('ids', bill.id) &&
      (['type', 'paid_type', 'paid_status'] as const).every((key) => input.allows(key, bill[key])) &&
      input.finds('search_word', bill.description, bill.payment_id),
  )
}

function prepaymentsAsked(call: BrandCall) {
  checkScope(call, 'view_payments_menu')
  return call.world.get(prepayments).filter((row) => isAsked(call, row))
}

/**
 * Looks only among the rows it is handed, so the caller must have narrowed them to the user's
 * brands first. An id outside them is refused just like one that doesn't exist.
 */
const named = <Row extends { id: number }>(rows: Row[], { input }: BrandCall) =>
  rows.find(({ id }) => id === input.number('id')) ?? refuse(1, 'This bill does not belong to your account')

/** Charges are negative, as on a bank statement. */
const signed = (call: BrandCall, bill: Bill) => inOwnCurrency(call, bill) * (isCredit(bill) ? 1 : -1)

/**
 * An unpaid charge of 120 leaves with an amount of -120, and with the status overdue once
 * isOverdue is set. A void bill also gets void_amount, which has no sign: 120 in this case.
 */
function rowOf(call: BrandCall, bill: Bill): BillRow {
  const { id, type, type_id, payment_id, description, paid_status, paid_type, campaign_id, proposal_id } =
    bill
  return {
    ...{ id, type, type_id, payment_id, description, paid_status, paid_type, campaign_id, proposal_id },
    amount: moneyText(signed(call, bill), 'MIX'),
    status: bill.isOverdue && paid_status === 'unpaid' ? 'overdue' : paid_status,
    paymentBrand: { id: bill.brand },
    created_time: bill.time,
    void_amount: paid_status === 'void' ? moneyText(inOwnCurrency(call, bill), 'MIX') : '',
    deal_site_campaign_id: { is_expired: bill.is_expired },
  }
}

/**
 * The given facts are spread last, so one named To or Date would replace the standard one.
 */
const invoiceOf = (
  call: BrandCall,
  title: string,
  row: { brand: number; amount: number; time: number },
  facts: Invoice['facts'],
): Invoice => ({
  title,
  facts: { To: call.brand.sitename, Date: dayOf(call.brand, row.time), ...facts },
  amount: inOwnCurrency(call, row),
  currency: call.brand.currency,
})

/**
 * Uses the plain amount, not the signed one, so a charge of 120 is invoiced as 120.
 */
const billInvoice = (call: BrandCall, bill: Bill) =>
  invoiceOf(call, bill.paid_status === 'paid' ? 'Invoice' : 'Proforma invoice', bill, {
    'Payment ID': bill.payment_id,
    For: bill.description,
    Orders: ordersOfBill(call.world, bill).length,
  })

const withFee = ({ input }: BrandCall) => input.text('type') === 'with_fee'

export default actions({
  /** Plays the turn of the month. */
  'account/end_month': open(({ world, input }) => {
    endMonth(
      world,
      world.get(brands).find(({ id }) => id === input.number('brand')) ?? refuse(1, 'Which brand?'),
    )
    return redirect('/brand/billing')
  }),

  'account/billing_list': brand<typeof listBills>(async (call) => {
    const { world, brand, input } = call
    const bills = billsAsked(call)
    if (input.number('is_export') === 1) {
      const rows = bills.map((bill) => ({
        'Payment ID': bill.payment_id,
        Description: bill.description,
        Date: dayOf(brand, bill.time),
        Status: bill.paid_status,
        Amount: signed(call, bill),
      }))
      return xlsxFile('payment_history.xlsx', rows)
    }
    // Unlike the spreadsheet, this export doesn't end the request: the invoices are started, and
    // the usual page of bills is still the answer.
    if (input.number('is_export') === 2)
      startExport(call, 'Invoices', invoiceFile(bills.map((bill) => billInvoice(call, bill))))
    const { data, ...counts } = page(bills, input)
    return {
      ...counts,
      data: data.map((bill) => rowOf(call, bill)),
      is_only_amazon: brand.special_type === 'AMAZON',
      balance: moneyText(brand.balance, 'MIX'),
      prepaid_locked: lockedOf(world, brand.id),
      account_status: String(accountStatus(world, brand)),
    }
  }),

  'account/pre_payment': brand<typeof listPrepayments>((call) => {
    const rows = prepaymentsAsked(call).map((row) => ({
      id: row.id,
      m_id: row.brand,
      amount: moneyText(inOwnCurrency(call, row), 'MIX'),
      created_time: row.time,
      paid_status: row.paid_status,
    }))
    return page(rows, call.input)
  }),

  'account/billing_pdf': brand((call) => {
    // This lookup goes round billsAsked, so it has to check the right itself. The list's filters
    // don't apply to it.
    checkScope(call, 'view_payments_menu')
    const bill = named(groupBills(call.world, call.me.brands), call)
    return invoiceFile([billInvoice(call, bill)], withFee(call))
  }),

  'account/pre_payment_pdf': brand((call) => {
    const row = named(prepaymentsAsked(call), call)
    return invoiceFile([invoiceOf(call, 'Proforma invoice', row, { Prepayment: row.id })], withFee(call))
  }),
})
