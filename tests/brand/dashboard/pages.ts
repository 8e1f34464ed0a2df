/*
 * Lists four samples for one page, three naming a user.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = { dashboard: [{}, { user: 'mina' }, { user: 'priya' }, { user: 'lou' }] }
