/*
 * Maps a titled scenario to the fulfillment page of campaign 3102, where it starts.
 */
import type { Entrances } from '~sandbox/core'

export default (() => ({
  "Nora's proposals": {
    'Samples to ship: a tracking code that ends in -D arrives, one in -X becomes an exception':
      '/brand/campaign/index/fulfillment/3102',
  },
})) satisfies Entrances
