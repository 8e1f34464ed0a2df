/*
 * Gives `defineTexts` the English wording of the notices and a function that imports the Chinese
 * one. `wording.ts` picks some of these texts by key for the titles of notices.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * Keys are plain strings wherever they are used: renaming `APP_NOTICE_TYPE_FINANCIAL`, for one,
 * also means changing two entries of `labels` in `wording.ts`.
 */
export const t = defineTexts(
  {
    APP_NOTICE_TYPE_AFFILIATE: 'Affiliate Relationship',
    APP_NOTICE_TYPE_CAMPAIGN: 'Campaign Updates',
    APP_NOTICE_TYPE_FINANCIAL: 'Financial Operations',
    COMPONENT_CHAT_KEY2: 'All',
    COMPONENT_CHAT_KEY3: 'Unread',
    COMPONENT_NOTICE_MODAL_KAY1: 'Notices',
    COMPONENT_NOTICE_MODAL_KAY2: 'Mark all as read',
    COMPONENT_NOTICE_MODAL_KAY3: 'Today',
    COMPONENT_NOTICE_MODAL_KAY4: 'Yesterday',
    COMPONENT_NOTICE_MODAL_KAY5: 'Earlier',
    COMPONENT_NOTICE_MODAL_KAY6: 'Notice',
    COMPONENT_NOTICE_MODAL_KAY7: 'Notices come from the system and cannot be answered.',
    DASHBOARD_NOTICE_CONTENT: 'Brands that write to you get an automatic reply.',
    DASHBOARD_NOTICE_EDIT_HERE: 'Change the reply',
    DASHBOARD_NOTICE_TITLE: 'Automatic reply',
    NOTICE_FAILED: 'The notices did not load',
    NOTICE_NONE: 'No notices',
    NOTICE_NONE_UNREAD: 'You have read them all',
    NOTICE_SENDER: 'Open the sender',
    ROUTE_AMAZON_CIMMISSION_KEY3: 'Mark all notices as read?',
    VIEW_DETAILS: 'View details',
  },
  () => import('./texts.zh'),
)
