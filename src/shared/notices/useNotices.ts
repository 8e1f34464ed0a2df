/*
 * Loads notices by cursor into three groups and keeps the unread count, which lives in the brand
 * or partner store, in step with what gets read. Each `useNotices` call has its own groups, cursor
 * and round, while `mode` is shared by them all. `loadMore` appends a page, and `restart` empties
 * everything before it loads the first one. Reading marks notices at once and tells the server
 * afterwards.
 */
import { computed, ref, shallowRef } from 'vue'
import { type Failed, isSilent } from '@/core/api'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { type Notice, type NoticeTab, listNotices, readAllNotices, readNotice } from './notices.api'

export const noticeStore = () => (RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore())

/** How many notices are unread; the frame asks for it again and again. */
export const noticeCount = computed({
  // A count that is missing or no number becomes 0.
  get: () =>
    Number(
      RUNNING_MODE === 'brand'
        ? useBrandStore().noticeCount
        : usePartnerStore().downloadInfo.notice_unread_count,
    ) || 0,
  set(count) {
    if (RUNNING_MODE === 'brand') useBrandStore().noticeCount = count
    else usePartnerStore().setDownloadInfo({ notice_unread_count: count })
  },
})

export const isUnread = ({ is_read }: Notice) => String(is_read) !== '1'

/**
 * A function, since `loadMore` pushes into these arrays: each start needs new ones.
 */
const noNotices = () => ({ today: [], yesterday: [], earlier: [] }) as Record<string, Notice[]>

const say = (answer: Failed) => {
  if (answer.outcome === 'refused') toast.error(answer.message, { key: 'request' })
}

/** The tab chosen last is there again at the next opening. */
const mode = ref<NoticeTab>('all')

/** The signed-in account's notices, page after page. */
export function useNotices() {
  const groups = ref(noNotices())
  const hasNext = ref(true)
  const busy = ref(false)
  const failure = shallowRef<Failed>()
  let cursor: Id = 0
  /** Another tab or a fresh start begins a new one; what was asked for in an earlier one is dropped. */
  let round = 0

  async function loadMore() {
    if (busy.value || !hasNext.value) return
    const asked = round
    busy.value = true
    const answer = await listNotices(mode.value, cursor)
    // `restart` has already reset `busy` and the groups for a newer request, so a late answer must
    // touch neither.
    if (asked !== round) return
    busy.value = false
    failure.value = answer.ok || isSilent(answer) ? undefined : answer
    // Cursor and `hasNext` stay as they were, so the next call asks for the same page again.
    if (!answer.ok) return say(answer)
    const { today, yesterday, earlier, unread, list } = answer.data
    groups.value.today!.push(...(today ?? []))
    groups.value.yesterday!.push(...(yesterday ?? []))
    // Partners get one undivided `list`, which goes here whole; for brands the tab decides between
    // `earlier` and `unread`.
    groups.value.earlier!.push(...(list ?? (mode.value === 'all' ? earlier : unread) ?? []))
    cursor = answer.data.cursor
    hasNext.value = answer.data.has_next
  }

  function restart(tab = mode.value) {
    round++
    mode.value = tab
    cursor = 0
    groups.value = noNotices()
    hasNext.value = true
    busy.value = false
    failure.value = undefined
    return loadMore()
  }

  async function readOne(notice: Notice) {
    if (!isUnread(notice)) return
    // Marked before the request, so a second click meanwhile stops at the check above and the
    // count falls only once.
    notice.is_read = '1'
    const answer = await readNotice(notice.id)
    if (answer.ok) {
      noticeCount.value = Math.max(0, noticeCount.value - 1)
    } else {
      notice.is_read = '0'
      say(answer)
    }
  }

  async function readAll() {
    if (!noticeCount.value) return
    for (const notice of Object.values(groups.value).flat()) notice.is_read = '1'
    const answer = await readAllNotices()
    if (answer.ok) {
      noticeCount.value = 0
    } else {
      say(answer)
      // Which notices were unread before is not kept, so only a new load can bring their marks
      // back.
      await restart()
    }
  }

  return { mode, groups, hasNext, busy, failure, loadMore, restart, readOne, readAll }
}
