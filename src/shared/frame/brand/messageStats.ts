import { watch } from 'vue'
import { ApiClient, usePoll } from '@/core/api'
import { onBus } from '@/core/bus'
import { useBrandStore } from '@/core/session/brandStore'

export interface MessageStats {
  /** Exports are ready that nobody has opened. */
  has_down_not_read: boolean
  amazon_onboarding: boolean
  chat_news_count: number
  notice_unread_count: number
}

const POLL_MS = 30_000

/** Keeps the unread counts fresh while the page can be seen; a count that fails is simply followed by the next. */
export function useMessageStats() {
  const store = useBrandStore()
  const askNow = usePoll(async () => {
    const answer = await ApiClient.get<MessageStats>('/a/message/stats')
    if (!answer.ok) return
    const { has_down_not_read, amazon_onboarding, chat_news_count, notice_unread_count } = answer.data
    store.setDownloadInfo({ has_not_read: has_down_not_read })
    store.setAmazonOnboardData({ showGuide: amazon_onboarding })
    store.msgCount = chat_news_count
    store.noticeCount = notice_unread_count
  }, POLL_MS)
  watch(() => store.brandId, askNow)
  onBus('native-pull-refresh', askNow)
}
