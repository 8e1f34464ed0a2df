/*
 * Holds the English texts of the details inline and hands `defineTexts` a function that imports
 * the Chinese ones as a module of their own.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CAMP_CREATE_DONTS: "Don'ts",
    CAMP_CREATE_DOS: 'Dos',
    COLLAB_APPROVED: 'Approved',
    COLLAB_BASIC_INFO: 'Basic Info',
    COLLAB_COUPON_DURATION: 'Coupon Duration',
    COLLAB_CREATED: 'Created',
    COLLAB_GUIDELINES: 'Guidelines',
    COLLAB_OFF: 'Off',
    COLLAB_ON: 'On',
    COLLAB_TERMS: 'Terms',
  },
  () => import('./texts.zh'),
)
