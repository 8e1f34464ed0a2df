/*
 * Opens two pages a second time, as ben and as lena.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = {
  channel: [{}, { user: 'ben' }],
  basic_info: [{}, { user: 'lena' }],
}
