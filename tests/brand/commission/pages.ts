import type { Samples } from '../../support/samples'

export const brand: Samples = {
  tools_rules: [
    {},
    { user: 'priya', query: { norm_type: 'associate' } },
    { query: { id: '118422', type: 'copyAdd' } },
  ],
  private_publisher_rates: { params: { id: '118421' } },
  link_parameters: { mayShow: /\{[A-Z_]+\}/ },
}
