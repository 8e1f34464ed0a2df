/*
 * Answers the payments pages from one ledger, worked out anew for each request. The summary adds
 * up facts, entries and payments, in total and per month. The two lists filter, then sort, and
 * then either export all rows or cut out one page, so an export holds every match in the order
 * that was asked for.
 */
import type { DetailsAnswer, HistoryAnswer } from '@/partner/payments/lists/lists.api'
import type { PaymentSummaryData } from '@/partner/payments/summary/summary.api'
import { actions, csvFile, day, partner, sum, toCents, xlsxFile, type PartnerCall } from '~sandbox/core'
import { type Fact, currencyAsked, sorted } from '~sandbox/world/earnings/facts'
import { ledgerOf } from './ledger'

type Row = Record<string, string | number>

const written = (amount: number) => amount.toLocaleString('en-US', { minimumFractionDigits: 2 })
/**
 * Without `asked`, facts of every status are added up.
 */
const commission = (facts: Fact[], asked?: Fact['status']) =>
  written(
    sum(
      facts.filter(({ status }) => !asked || status === asked),
      'commission',
    ),
  )
const methods: Record<number, string> = { 10: 'PayPal', 11: 'Payoneer' }

function inOrder<One extends Row>(
  { input }: PartnerCall,
  rows: One[],
  usual: string,
  fields: Record<string, string> = {},
) {
  // `fields` translates names that the request uses but the rows don't, such as `sitename` for
  // `merchant_name`. Other names are used as they are, and a missing value sorts as an empty text.
  const asked = input.text('order_field', usual)
  return sorted(rows, input.text('order_seq'), (row) => row[fields[asked] ?? asked] ?? '')
}

function pageOf<One>({ input }: PartnerCall, rows: One[]) {
  // Pages count from 1: page 2 with a size of 10 takes rows 10 to 19. `count` covers all rows, not
  // just the page.
  const [size, curpage] = [input.number('per_page', 10), input.number('page', 1)]
  return { list: rows.slice((curpage - 1) * size, curpage * size), count: String(rows.length), curpage }
}

const fileOf = ({ input }: PartnerCall, name: string, rows: Row[]) =>
  input.text('export_type') === 'csv' ? csvFile(`${name}.csv`, rows) : xlsxFile(`${name}.xlsx`, rows)

export default actions({
  'payments/payments_summary': partner<PaymentSummaryData>((call) => {
    const { facts, entries, payments, since } = ledgerOf(call)
    const paid = payments.filter(({ status }) => status === 'successed')
    // A payment arrives in a later month than its orders, so its month is added too; otherwise a
    // month with a payout but no orders would have no row.
    const months = new Set(
      [...facts.map(({ day }) => day), ...paid.map((one) => one.updated_date)].map((day) => day.slice(0, 7)),
    )
    // Money is in progress while its payment is not yet paid, and available while its entry has no
    // payment at all. The ledger sorts payments newest first, so `paid[0]` is the last one.
    return {
      summary: {
        progress_amount: written(
          sum(
            payments.filter((one) => !paid.includes(one)),
            'amount',
          ),
        ),
        paid_amount: written(sum(paid, 'amount')),
        available_amount: written(
          sum(
            entries.filter(({ payment_id }) => !payment_id),
            'amount',
          ),
        ),
        pending_amount: commission(facts, 'pending'),
        declined_amount: commission(facts, 'expired'),
        last_withdraw_date: paid[0]?.updated_date,
        user_register_date: since,
      },
      list: sorted([...months], 'desc', String).map((month) => {
        const own = facts.filter(({ day }) => day.startsWith(month))
        const payment = paid.find(({ updated_date }) => updated_date.startsWith(month))
        // Without a payment this compares with undefined, which no entry has, so available entries
        // (id 0) don't slip in.
        const types = entries.filter(({ payment_id }) => payment_id === payment?.id).map(({ type }) => type)
        // `paid_amount` belongs to the month of the payout, the other amounts to the month of the
        // facts, so they need not add up within a row.
        return {
          month,
          approved_amount: commission(own, 'effective'),
          pending_amount: commission(own, 'pending'),
          declined_amount: commission(own, 'expired'),
          all_amount: commission(own),
          payment_types: payment ? (methods[payment.atype] ?? 'Bank transfer') : '',
          income_types: [...new Set(types)].join(', '),
          paid_amount: written(payment?.amount ?? 0),
        }
      }),
    }
  }),

  'payments/withdraw': partner<HistoryAnswer>((call) => {
    const { input } = call
    // Unpaid payments have an empty `updated_date`, so asking for a month leaves them out.
    const found = ledgerOf(call).payments.filter(
      ({ status, updated_date }) =>
        (input.text('type') !== 'paid' || status === 'successed') &&
        updated_date.startsWith(input.text('month')),
    )
    const rows = inOrder(call, found, 'id')
    if (input.text('act') === 'export') return fileOf(call, 'payments', rows)
    const { list, ...counts } = pageOf(call, rows)
    // The total covers all matches, not only the page shown.
    return { ...counts, withdraws: list, totalWithdrawAmount: sum(rows, 'amount') }
  }),

  'payments/payments_details': partner<DetailsAnswer>((call) => {
    const { input } = call
    const { entries, since } = ledgerOf(call)
    // Dates are YYYY-MM-DD texts, so comparing them as text follows the calendar. `e_time` needs
    // its check, since no date comes before an empty text.
    const found = entries.filter(
      ({ date, type, brand, payment_sn, payment_id }) =>
        date >= input.text('s_time') &&
        (!input.has('e_time') || date <= input.text('e_time')) &&
        !(input.flag('is_available') && payment_id) &&
        input.allows('type', type.toLowerCase()) &&
        input.allows('m_id', brand.m_id) &&
        input.allows('payment_sn', payment_sn) &&
        input.allows('payment_id', payment_id),
    )
    // Rows are flattened for sorting and export: the brand becomes plain fields, and payment id 0
    // is shown as blank.
    const told = found.map(({ brand, payment_id, amount, ...entry }) => ({
      ...entry,
      payment_id: payment_id || '',
      m_id: brand.m_id,
      merchant_id: brand.id,
      merchant_name: brand.sitename,
      amount: toCents(amount),
    }))
    const rows = inOrder(call, told, 'date', { id: 'merchant_id', sitename: 'merchant_name' })
    if (input.text('act') === 'export') return fileOf(call, 'payment-details', rows)
    const { list, ...counts } = pageOf(call, rows)
    // The total is taken from `found`, before amounts were rounded per row. `url_param` turns a
    // blank payment id back into 0, and its dates span everything from the ledger's first day
    // until today.
    return {
      ...counts,
      list: list.map((row) => ({
        ...row,
        url_param: `startdate=${since}&enddate=${day(0)}&status=effective&payment_id=${row.payment_id || 0}`,
      })),
      total_amount: sum(found, 'amount'),
      payment_currency: currencyAsked(call),
    }
  }),
})
