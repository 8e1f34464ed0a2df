/*
 * Holds the English texts for the token pages, among them the three status labels that the coupon
 * statuses look up.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  SITTINGS_MENU_TITLE2_CHILD6: 'API tokens',
  CHANNEL_ID: 'Channel ID',
  TOKEN: 'Token',
  STATUS: 'Status',
  ACTION: 'Actions',
  APPLY: 'Apply',
  COPY_CODE: 'Copy',
  PENDING: 'Pending',
  APPROVED: 'Approved',
  REJECTED: 'Declined',
  SELECT_A_CHANNEL: 'Select a channel',
})
