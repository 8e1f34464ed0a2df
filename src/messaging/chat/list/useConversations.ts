import { type Ref, computed, reactive, ref, watch } from 'vue'
import { type Failed, isSilent, sayFailure } from '@/core/api'
import { useInSight } from '@/core/inSight'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { isSet, sameId } from '@/core/session/records'
import { local } from '@/core/storage'
import {
  type ChatConversation,
  type ChatMessage,
  type ChatTab,
  type ListQuery,
  listConversations,
  markUnread,
  page_size,
  pinConversation,
} from '../chat.api'
import { t } from '../texts'

const isBrand = () => RUNNING_MODE === 'brand'

/** How many conversations are unread: the frame asks for it again and again. NaN, which nothing exceeds, until it knows. */
export const unreadCount = computed({
  get: () => Number(isBrand() ? useBrandStore().msgCount : usePartnerStore().downloadInfo.chat_unread),
  set(count) {
    if (isBrand()) useBrandStore().msgCount = count
    else usePartnerStore().setDownloadInfo({ chat_unread: count })
  },
})

export const chatuidOf = ({ target, m_id }: ChatConversation) => String(isBrand() ? target.uid : m_id)

const freshTab = () => ({
  rows: [] as ChatConversation[],
  /** It is loaded when it is next shown. */
  isStale: true,
  /** The last page that came. */
  page: 0,
  pages: 1,
  /** How many have left their place on the server since, where the later ones moved up. */
  gone: 0,
  /** On its way: a further page, or the list anew. */
  asked: undefined as { isMore: boolean } | undefined,
  failure: undefined as (Failed & { isMore: boolean }) | undefined,
  scrollTop: 0,
})

/** The conversations, tab by tab; each tab keeps its rows and its place until all are loaded anew. */
export function useConversations(openId: Readonly<Ref<string>>, closeTalk: () => unknown) {
  const isInSight = useInSight()
  const tabs: ChatTab[] = isBrand() ? ['all', 'unread', 'replied'] : ['direct', 'replied', 'unread', 'all']
  const activeTab = ref(tabs.find((tab) => tab === local.read('chat_active_tab')) ?? tabs[0]!)
  const freshTabs = () => Object.fromEntries(tabs.map((tab) => [tab, freshTab()]))
  const states = ref(freshTabs())
  const shown = computed(() => states.value[activeTab.value]!)
  const query = ref<ListQuery>({ sort_order: 'desc' })
  /** A late page may still call these unread. */
  const read = reactive(new Set<string>())

  const rowsOf = (chatuid: string) =>
    Object.values(states.value).flatMap(({ rows }) => rows.filter((row) => chatuidOf(row) === chatuid))
  const isUnread = (row: ChatConversation) => isSet(row.unread_count) && !read.has(chatuidOf(row))

  /** The server learns of it when the messages are fetched. */
  function markRead(chatuid: string) {
    const rows = rowsOf(chatuid)
    if (!rows.some(isUnread)) return
    read.add(chatuid)
    for (const row of rows) row.unread_count = 0
    unreadCount.value = Math.max(0, unreadCount.value - 1)
    states.value.unread!.isStale = true
    states.value.unread!.gone++
  }

  async function load(isMore = false) {
    const state = shown.value
    const { gone } = state
    const page = isMore ? Math.max(1, state.page + 1 - Math.ceil(gone / page_size)) : 1
    state.asked = { isMore }
    const { asked } = state
    const answer = await listConversations(activeTab.value, page, query.value)
    if (state.asked !== asked) return
    state.asked = undefined
    state.failure = answer.ok || isSilent(answer) ? undefined : { ...answer, isMore }
    if (!answer.ok) return state.rows.length && !isMore && isInSight.value ? sayFailure(answer) : undefined
    const kept = isMore ? state.rows : []
    // New messages push rows from one page to the next, and a page that moved up comes once more.
    const added = (answer.data.data ?? []).filter(({ id }) => !kept.some((row) => sameId(row.id, id)))
    const pages = Number(answer.data.total_page)
    Object.assign(state, { rows: [...kept, ...added], page, pages, gone: state.gone - gone })
    if (!isMore) Object.assign(state, { scrollTop: 0, isStale: false })
    markRead(openId.value)
  }

  function reloadAll(change: Partial<ListQuery> = {}) {
    Object.assign(query.value, change)
    read.clear()
    states.value = freshTabs()
    return load()
  }

  /** Which tab holds what is the server's matter. */
  function outdateOthers() {
    for (const state of Object.values(states.value)) if (state !== shown.value) state.isStale = true
  }

  async function togglePin({ id, is_pinned }: ChatConversation) {
    const answer = await pinConversation(id, !isSet(is_pinned))
    const failed = t(isSet(is_pinned) ? 'CHAT_ACTION_UNPIN_FAILED' : 'CHAT_ACTION_PIN_FAILED')
    if (!answer.ok) return sayFailure({ ...answer, message: answer.message || failed })
    outdateOthers()
    await load()
  }

  async function setUnread(row: ChatConversation) {
    const answer = await markUnread(row.id)
    if (!answer.ok)
      return sayFailure({ ...answer, message: answer.message || t('CHAT_ACTION_MARK_UNREAD_FAILED') })
    row.unread_count = 1
    read.delete(chatuidOf(row))
    outdateOthers()
    // Left open, the conversation would count as read again with the next news.
    if (chatuidOf(row) === openId.value) closeTalk()
  }

  function noteSent(chatuid: string, message: ChatMessage) {
    const row = shown.value.rows.find((each) => chatuidOf(each) === chatuid)
    outdateOthers()
    if (!row) return void load()
    Object.assign(row, { last_message: message, updated_time: message.created_time })
    // In a list that begins with the oldest it stands last by now.
    if (query.value.sort_order === 'asc') shown.value.gone++
  }

  watch(activeTab, () => shown.value.isStale && !shown.value.asked && load(), { immediate: true })
  watch(openId, markRead)
  // The first count still includes those that were read meanwhile.
  watch(unreadCount, (now, before) => {
    if (Number.isNaN(before)) unreadCount.value = Math.max(0, now - read.size)
  })

  const hasMore = computed(() => shown.value.page > 0 && shown.value.page < shown.value.pages)
  const loadMore = () => hasMore.value && !shown.value.asked && load(true)

  return {
    tabs,
    activeTab,
    shown,
    query,
    hasMore,
    isUnread,
    load,
    loadMore,
    reloadAll,
    togglePin,
    setUnread,
    noteSent,
  }
}

export type Conversations = ReturnType<typeof useConversations>
