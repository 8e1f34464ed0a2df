/*
 * Samples the rate card page plainly, for ben, and for marta with card 4101 in `edit`.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = {
  rate_card_management: [{}, { user: 'ben' }, { user: 'marta', query: { edit: '4101' } }],
}
