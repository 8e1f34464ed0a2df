/*
 * Gives `t`, which holds the English wording for announcements and for the requests and notices
 * sent to a user. The wording of `./texts.zh` comes in through a function, so that module isn't
 * loaded before something calls it.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * Entries such as 'has sent a message.' are the rest of a sentence, so the caller has to put the
 * subject before them.
 */
export const t = defineTexts(
  {
    ANNOUNCEMENTS: 'Announcements',
    ANNOUNCEMENTS_GONE: 'This announcement does not exist',
    ANNOUNCEMENTS_NONE: 'No announcements',
    ANNOUNCEMENTS_PINNED: 'Pinned',
    COMPONENT_CHAT_KEY4: 'Search',
    COUPONS_TABLE_TH1: 'Title',
    DATE: 'Date',
    MESSAGE_ACCEPT: 'Accept',
    MESSAGE_APPLIED: 'has applied to cooperate with you.',
    MESSAGE_BALANCE_LOW: 'Low Balance Reminder',
    MESSAGE_BALANCE_OVERDUE: 'Account Overdue Alert',
    MESSAGE_DECLINE: 'Decline',
    MESSAGE_DEPOSIT_FAILED: 'Account Automatic Deposit Failed',
    MESSAGE_LINKS_RESTORED: 'Account Affiliate Links Restore Normal',
    MESSAGE_LOW_FUNDS: 'Account Low Balance',
    MESSAGE_MY: 'My',
    MESSAGE_OVERDUE_AMOUNT: 'Account Overdue Amount',
    MESSAGE_REPLY: 'reply',
    MESSAGE_REQUESTS: 'Requests and notices',
    MESSAGE_SENT: 'has sent a message.',
    MESSAGE_SUSPENDED: 'Account Suspended',
  },
  () => import('./texts.zh'),
)
