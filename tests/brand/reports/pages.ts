/*
 * Gives the samples for the brand's report pages; an empty entry names no user.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  'reports-performance': [{}, { user: 'lou' }],
  'platform-performance': [{}, { user: 'felix' }],
  'reports-transaction': [{}, { user: 'priya' }],
  'platform-transaction': [{}, { user: 'felix' }],
  brb_reports: { user: 'priya' },
  walmart_sales_rewards: { user: 'dana' },
}
