import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CAMP_CREATE_DONTS: "Don'ts",
    CAMP_CREATE_DOS: 'Dos',
    COLLAB_APPROVED: 'Approved',
    COLLAB_BASIC_INFO: 'Basic Info',
    COLLAB_CHANNEL_NAME: 'Channel Name',
    COLLAB_COMMISSION_RATE: 'Commission Rate',
    COLLAB_COUPON: 'Coupon',
    COLLAB_COUPON_DISCOUNT: 'Coupon Discount (%)',
    COLLAB_COUPON_DURATION: 'Coupon Duration',
    COLLAB_CREATED: 'Created',
    COLLAB_DEADLINE_POST: 'Deadline to Post',
    COLLAB_DEADLINE_REVIEW: 'Deadline for Review',
    COLLAB_DELIVERABLE: 'Deliverable',
    COLLAB_GUIDELINES: 'Guidelines',
    COLLAB_OFF: 'Off',
    COLLAB_ON: 'On',
    COLLAB_TERMS: 'Terms',
    PRICE: 'Price',
    PROPOSAL_ID: 'Proposal ID',
  },
  () => import('./texts.zh'),
)
