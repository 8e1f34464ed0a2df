import type { Samples } from '../../support/samples'

export const brand: Samples = {
  'account-edit': [{}, { user: 'lou' }],
  'program-settings': [{}, { user: 'lou' }, { user: 'dana' }, { user: 'zoe' }],
  'order-settings': { user: 'felix' },
}
