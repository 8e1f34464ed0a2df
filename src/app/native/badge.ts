/*
 * Keeps the number on the app's icon equal to the unread notices and chats together. The counts
 * live in the brand's or the partner's store, as `RUNNING_MODE` says, and a watcher on their sum
 * writes the badge. `refreshCounts` puts the server's counts into that same store, so both ways
 * end in `setBadgeCount`.
 */
import { PushNotifications } from '@capacitor/push-notifications'
import { Badge } from '@capawesome/capacitor-badge'
import { watch } from 'vue'
import { ApiClient } from '@/core/api'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { MessageStats } from '@/shared/frame/brand/messageStats'
import { quietly, sessionToken } from './platform'
import { onForeground } from './shell'

/**
 * What is no number becomes 0 through `||`, and nothing stays below 0: "3.7" gives 3, undefined
 * and -2 give 0.
 */
const whole = (count: unknown) => Math.max(0, Math.floor(Number(count)) || 0)

export function unread() {
  if (RUNNING_MODE === 'brand') {
    const { noticeCount, msgCount } = useBrandStore()
    return { notices: whole(noticeCount), chats: whole(msgCount) }
  }
  const { notice_unread_count, chat_unread } = usePartnerStore().downloadInfo
  return { notices: whole(notice_unread_count), chats: whole(chat_unread) }
}

export function setUnread({ notices, chats }: ReturnType<typeof unread>) {
  if (RUNNING_MODE === 'brand') useBrandStore().$patch({ noticeCount: notices, msgCount: chats })
  else usePartnerStore().setDownloadInfo({ notice_unread_count: notices, chat_unread: chats })
}

const allUnread = () => unread().notices + unread().chats

/** At 0 the phone's list of our notifications is emptied too. */
export async function setBadgeCount(count: unknown) {
  await quietly(Badge.set({ count: whole(count) }))
  if (whole(count)) return
  // Settled one by one, so that a failure of either doesn't keep the other from running or reach
  // the caller.
  await Promise.allSettled([Badge.clear(), PushNotifications.removeAllDeliveredNotifications()])
}

export async function refreshCounts() {
  // Signed out, or after a failed answer, the counts and the badge stay as they are.
  if (!sessionToken()) return
  const answer = await ApiClient.get<MessageStats>('/a/message/stats', { skipPending: true })
  if (!answer.ok) return
  setUnread({ notices: whole(answer.data.notice_unread_count), chats: whole(answer.data.chat_news_count) })
  // A notification may have set the badge to something else while the counts stayed the same.
  await setBadgeCount(allUnread())
}

export function followUnread() {
  watch(allUnread, setBadgeCount, { immediate: true })
  void onForeground(refreshCounts)
}
