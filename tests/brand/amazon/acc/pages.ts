/*
 * Lists the inputs for the creator campaign pages, with shared users for most and the campaign
 * detail opened both plainly and on its creator tab.
 */
import type { Samples } from '../../../support/samples'

const seller = { user: 'priya' }
const both = [seller, { user: 'lou' }]

export const brand: Samples = {
  acc_dashboard: both,
  acc_campaign: both,
  acc_creator: seller,
  acc_asin: seller,
  acc_detail: [
    { ...seller, query: { id: '301' } },
    { ...seller, query: { id: '301', tab: 'creator' } },
  ],
  acc_history: seller,
  upload_acc_transaction: seller,
  support_report: { query: { payment_id: '1184203' } },
}
