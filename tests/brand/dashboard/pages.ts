import type { Samples } from '../../support/samples'

export const brand: Samples = { dashboard: [{}, { user: 'priya' }, { user: 'lou' }] }
