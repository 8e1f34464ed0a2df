/*
 * Builds the lookup function for the phone's own page names from a table of English wordings and a
 * loader for the second language. The loader is a dynamic import, so that wording isn't part of
 * what this module loads at once.
 */
import { defineTexts } from '@/core/i18n/texts'

/** What the phone's header and tabs call pages that the side menu doesn't name. */
export const appText = defineTexts(
  {
    ACC_V3_KEY57: 'Campaign report',
    ACCOUNT_DETAILS_KEY8: 'Order settings',
    BREAD_BILLING_SUPPORT: 'Support fee',
    BREAD_UP_HISTORY: 'Upload history',
    BREAD_VANTORAI: 'AI writing',
    COLLAB_PROPOSAL_DETAIL: 'Proposal Details',
    COLLAB_RATE_CARD_DETAILS: 'Rate Card Details',
    COLLAB_SIGN_CONTRACT: 'Sign Contract',
    COMPONENT_CHAT_KEY1: 'Messages',
    COMPONENT_NOTICE_MODAL_KAY1: 'Notices',
    COMPONENT_SIDE_MENU_KEY13: 'Bulk invites',
    COMPONENT_SIDE_MENU_KEY16_1: 'Promo codes',
    COMPONENT_SIDE_MENU_KEY33: 'Integration',
    GROUP_PAGE_BREAD: 'Partner groups',
    ROUTE_CAMP_ACC_KEY1: 'Amazon Creator Connections',
    MESSAGE_REQUESTS: 'Requests and notices',
    NEWSLETTERS_SENTBOX_KEY2: 'Templates',
    NEWSLETTERS_SENTBOX_KEY4: 'Sent',
    NEWSLETTERS_SENTBOX_KEY21: 'New newsletter',
    SUB_ACCOUNT_AUTH_KEY1: 'Sub-account authorisation',
  },
  () => import('./appTexts.zh'),
)

/**
 * Taken from the function's own parameter, so a key added to or removed from the table changes
 * this type with it.
 */
export type AppText = Parameters<typeof appText>[0]
