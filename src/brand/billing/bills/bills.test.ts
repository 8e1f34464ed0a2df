/*
 * Checks which number a bill is paid by, which page it leads to, and which top-up amounts are
 * refused. Bills are built from a few fields, with different values for the three ids, so a mix-up
 * of them shows in the result.
 */
import { expect, it } from 'vitest'
import { billPayment, detailsOf, refillProblem } from './bills'
import type { BillRow } from './bills.api'

/**
 * The amount is negative and has a thousands comma, so the payment tests also cover dropping both.
 * The cast is needed because many fields are left out.
 */
const bill = (type: string, more?: Partial<BillRow>) =>
  ({ type, id: 1, type_id: 2, payment_id: 3, amount: '-1,200.50', ...more }) as BillRow

// The first two rows fall back to "withdraw": one kind names no number of its own, the other isn't
// in the table.
it.each([
  ['campaign_bonus', { payment_type: 'withdraw', withdraw_id: 2 }],
  ['never heard of', { payment_type: 'withdraw', withdraw_id: 2 }],
  ['fee', { payment_type: 'fee', payment_id: 3 }],
  ['support_fee', { payment_type: 'support_fee', payment_id: 3 }],
  ['deal_site_fee_admin', { payment_type: 'deal_site_fee_admin', type_id: 2 }],
  ['create_sub_merchant_admin', { payment_type: 'create_sub_merchant_admin', type_id: 2 }],
  ['partner_bonus_admin', { payment_type: 'partner_bonus_admin', type_id: 2 }],
])('pays a bill of the kind %s by the right number', (kind, data) => {
  expect(billPayment(bill(kind))).toEqual({
    type: 'pay',
    pid: 3,
    amount: 1200.5,
    data: { bonus: 1200.5, ...data },
  })
})

// The support report gets the row's id, 1, under the name `payment_id`, whereas the transactions
// get the real payment id, 3.
it.each([
  [bill('withdraw'), { name: 'reports-transaction', query: { payment_id: 3 } }],
  [bill('support_fee'), { name: 'support_report', query: { payment_id: 1 } }],
  [bill('campaign_bonus', { campaign_id: 8 }), { name: 'campaign_proposals', params: { id: 8 } }],
  [
    bill('rate_card_proposal_pay', { proposal_id: 9 }),
    { name: 'brand_proposal_detail', query: { id: 9, type: 'RateCard' } },
  ],
  [
    bill('deal_site_ad_link', { deal_site_campaign_id: { is_expired: '1' } }),
    { query: { status: 'expired' } },
  ],
  [bill('deal_site_fee_admin'), { name: 'deal_site', query: { status: 'current' } }],
])('leads from a bill to its details: %#', (row, page) => expect(detailsOf(row)).toMatchObject(page))

// A fee has no details at all; a rate card has them, but not without a proposal id.
it.each(['fee', 'rate_card_proposal_pay'])('has no details for a bare %s', (kind) =>
  expect(detailsOf(bill(kind))).toBeUndefined(),
)

// An accepted amount gives false, which String turns into "false". The limit of 200000 itself is
// accepted, and a cent more is refused.
it.each([
  ['', /^Enter an amount$/],
  ['5,000', /digits only/],
  ['-5', /digits only/],
  ['0', /above 0 and up to 200000/],
  ['200000.01', /up to 200000/],
  ['200000', /^false$/],
])('judges a top-up of "%s"', (amount, problem) => expect(String(refillProblem(amount))).toMatch(problem))
