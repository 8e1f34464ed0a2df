/*
 * Answers how much is unread and lists, opens or clears a user's exports. Brands and partners
 * reach the same core functions under different paths, so a change to one of those functions
 * affects both.
 */
import type { listDownloads } from '@/shared/downloads/downloads.api'
import type { MessageStats } from '@/shared/frame/brand/messageStats'
import type { Counts } from '@/shared/frame/partner/account'
import { actions, both, brand, partner, type Data } from '~sandbox/core'
import { dropExports, hasUnopened, listExports, openExport } from '~sandbox/core/exports'
import { abnormalAccounts } from '~sandbox/world/earnings/payouts.records'
import { unreadConversations } from '~sandbox/world/messaging/chat.records'
import { unreadNotices } from '~sandbox/world/messaging/notices.records'

/**
 * In message/stats, the `in` test tells a brand's call from a partner's, which has no `brand` and
 * gets false. The partner's get_messages sends chat_unread as text, although message/stats sends
 * the same count as it is. 'one' and 'all' separate the two ways of clearing.
 */
export default actions({
  'message/stats': both<MessageStats>((call) => ({
    has_down_not_read: hasUnopened(call),
    amazon_onboarding: 'brand' in call && Boolean(call.brand.isNew),
    chat_news_count: unreadConversations(call),
    notice_unread_count: unreadNotices(call),
  })),

  'user/down_list': brand<typeof listDownloads>(listExports),
  'user/down_read': brand(openExport),
  'user/down_clear': brand((call) => dropExports(call, 'one')),
  'user/down_clear_all': brand((call) => dropExports(call, 'all')),

  'index.php?mod=index&op=get_messages': partner<Data<typeof listDownloads> & Counts>((call) => ({
    ...listExports(call),
    chat_unread: String(unreadConversations(call)),
    notice_unread_count: unreadNotices(call),
    ...abnormalAccounts(call),
  })),
  'index.php?mod=index&op=read_message': partner(openExport),
  'index.php?mod=index&op=clear_message': partner((call) => dropExports(call, 'one')),
  'index.php?mod=index&op=clear_all_message': partner((call) => dropExports(call, 'all')),
})
