/*
 * Defines the proposal detail's texts by key and exports t to look them up. Some keys say little
 * of their words, as CAMPAIGN_CARD_COPYWRITING6 for "Free product", so it helps to search by the
 * text.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  ADVERTISEMENT_MODAL_KEY5: 'Period',
  APPLY_CUSTOM_COUPON: 'Apply for a coupon',
  ARE_YOU_SURE_YOU_WANT_TO: 'Are you sure you want to',
  CAMPAIGN_CARD_COPYWRITING6: 'Free product',
  CAMPAIGN_GETLINK_BTN: 'Get link',
  CANCEL: 'Cancel',
  COMPONENT_PUBLISHER_BENLIST_KEY2: 'Message',
  DELETE: 'Delete',
  EDIT: 'Edit',
  MY_FREE_SAMPLE: 'My free samples',
  NEXT_DUE_DATE: 'Next due date',
  OTHER_PRODUCTS: 'Other products',
  POSTED_AT: 'Posted at',
  PROPOSAL_ID: 'Proposal ID',
  PROPOSAL_MORE: 'More',
  SUPPORTED: 'Supported',
  TASK: 'Task',
  TERMINATE: 'Terminate',
  THIS_CAMPAIGN1: 'this campaign?',
  UNSUPPORTED: 'Not supported',
})
