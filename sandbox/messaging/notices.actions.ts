/*
 * Lists the notices of whoever calls, page by page, and marks them as read. Brands and partners
 * share the filter and the paging, but a partner gets one flat list while a brand gets the page
 * split by day. Marking changes the stored is_read, which the unread filter looks at on the next
 * call.
 */
import type { listNotices } from '@/shared/notices/notices.api'
import { actions, both, daysAgo, refuse } from '~sandbox/core'
import { noticesOf } from '~sandbox/world/messaging/notices.records'

const PAGE = 20

export default actions({
  'message/notice_list': both<typeof listNotices>((call) => {
    const isUnread = call.input.text('type') === 'unread'
    const all = noticesOf(call).filter(({ is_read }) => !isUnread || is_read === '0')
    // The cursor is an index into the filtered list: with 45 notices, cursor 20 gives 20 to 39,
    // and 40 < 45 sets has_next.
    const start = call.input.number('cursor')
    const list = all.slice(start, start + PAGE)
    const paging = { cursor: start + PAGE, has_next: start + PAGE < all.length }
    if (call.mode === 'partner') return { list, ...paging }
    const on = (days: number) =>
      list.filter(({ created_time }) => created_time.startsWith(daysAgo(days).format('YYYY-MM-DD')))
    // Only the current page is grouped, so one day may go on in the next page.
    const [today, yesterday] = [on(0), on(1)]
    const older = list.filter((notice) => !today.includes(notice) && !yesterday.includes(notice))
    return { today, yesterday, [isUnread ? 'unread' : 'earlier']: older, ...paging }
  }),

  'message/notice_read': both((call) => {
    const notice = noticesOf(call).find(({ id }) => id === call.input.number('id'))
    if (!notice) refuse(1, 'This notice no longer exists')
    notice.is_read = '1'
  }),

  'message/notice_read_all': both((call) => {
    for (const notice of noticesOf(call)) notice.is_read = '1'
  }),
})
