import { defineTexts } from '@/core/i18n/texts'
import type { Availability } from './feed.api'

const t = defineTexts(
  {
    CREATICE_PRO_FEED_KEY21: 'In stock',
    CREATICE_PRO_FEED_KEY22: 'Out of stock',
    CREATICE_PRO_FEED_KEY23: 'Pre-order',
  },
  () => import('./availability.zh'),
)

/** The words for each stock state, in the language of the moment in which they are read. */
export const statusMap: Record<Availability, string> = {
  get IN_STOCK() {
    return t('CREATICE_PRO_FEED_KEY21')
  },
  get OUT_STOCK() {
    return t('CREATICE_PRO_FEED_KEY22')
  },
  get PRE_ORDER() {
    return t('CREATICE_PRO_FEED_KEY23')
  },
}

export const availabilityOptions = () => Object.entries(statusMap).map(([value, label]) => ({ value, label }))
