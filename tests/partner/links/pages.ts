/*
 * Names samples of two link pages, two variants for each.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = {
  broken_link: [{}, { user: 'ben' }],
  invalid_link: [{}, { query: { track: 'gone' } }],
}
