/*
 * Names the samples for three payment pages, some with another user or a fixed date.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = {
  summary: [{}, { user: 'ben' }],
  payments_details: { query: { time: '2020-01-01' } },
  payment_settings: [{}, { user: 'noor' }],
}
