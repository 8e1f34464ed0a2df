/*
 * Offers labelled shortcuts to the detail and contract pages of certain sample proposals.
 */
import type { Entrances } from '~sandbox/core'

const page = (name: string, id: number) => `/brand/campaign/proposal-${name}?id=${id}&type=RateCard`

/**
 * The ids rely on the order of the sample records: 600_026 is place 25, and 25 % 11 = 3 picks
 * "Sign Required".
 */
export default (() => ({
  "Nora's proposals": {
    'A draft, a coupon and a parcel wait: no carrier knows a tracking code that ends in -N': page(
      'detail',
      600_018,
    ),
    'A contract of files that cannot be trusted': page('contract', 600_015),
    'A proposal that waits for a contract': page('detail', 600_026),
  },
})) satisfies Entrances
