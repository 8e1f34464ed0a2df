/*
 * Sample visits by page name, sentBox both plain and as lou.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  sentBox: [{}, { user: 'lou' }],
  newsDetail: { params: { id: '8001' } },
  createTemp: { params: { id: '61' } },
}
