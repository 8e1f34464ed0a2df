/*
 * Names two dashboard samples: one plain, one for user ben.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = { dashboard: [{}, { user: 'ben' }] }
