import type { Samples } from '../../support/samples'

const unknownPayment = { user: 'nora', query: { token: 'unknown' }, isRefused: true }

export const brand: Samples = {
  billing: [{}, { query: { type: '2' } }, { user: 'lou' }],
  payment_methods: [{}, { user: 'lou' }],
  payment_success: unknownPayment,
  payment_error: unknownPayment,
}
