/*
 * Lists the paths of brand pages that no menu entry leads to, grouped under one heading by title.
 */
import type { Entrances } from '~sandbox/core'

export default (() => ({
  'Brand pages without a menu entry, once signed in': {
    'Amazon Creator Connections (priya)': '/brand/campaign/acc',
    'Amazon promo codes (priya)': '/brand/campaign/promo-code',
    'Amazon promotions of the first generation (priya)': '/brand/campaign/promotions',
  },
})) satisfies Entrances
