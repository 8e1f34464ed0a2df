/*
 * Drives one AI search at a time and keeps its visible state. handleAiSearch drops the search
 * before it, opens the stream and passes each event to handleSSEEvent, which gathers the reasoning
 * and holds the result. finish or fail then ends the search and calls back; skipThinking only
 * moves the delivery forward.
 */
import { onScopeDispose, reactive, shallowRef } from 'vue'
import { $i18n } from '@/core/i18n/texts'
import type { Id } from '@/core/session/records'
import { local } from '@/core/storage'
import { toast } from '@/core/toast'
import {
  type AiKind,
  type AiResult,
  type AiSearchEvent,
  type AiSearchHistoryItem,
  deleteHistory,
  listHistory,
  streamSearch,
} from './ai.api'
import { t } from './texts'

export const answerLanguage = () => ($i18n.locale.startsWith('zh') ? 'zh' : 'en')

const idle = { aiSearching: false, thinkingText: '', thinkingDone: false, hasAiSearched: false }

/**
 * A search in plain words. Its result is held back until the reasoning is over or skipped, and then goes to
 * `onAiSearchResult`; an empty one when it failed.
 */
export function useAiSearch<Row>(kind: AiKind, onAiSearchResult: (result: AiResult<Row>) => void) {
  // A copy, so that `idle` keeps its values for the next reset.
  const state = reactive({ ...idle })
  // The search whose events count; undefined before the first one and after an abort.
  let running: { line: AbortController; phase: string; isSkipped?: boolean; held?: AiResult<Row> } | undefined

  const searchHistory = shallowRef<AiSearchHistoryItem[]>([])
  async function fetchSearchHistory() {
    const answer = await listHistory(kind)
    if (answer.ok) searchHistory.value = answer.data ?? []
  }
  async function deleteSearchHistory(id: Id) {
    if ((await deleteHistory(id)).ok)
      searchHistory.value = searchHistory.value.filter((entry) => entry.id !== id)
  }

  function finish() {
    // thinkingDone doubles as the mark that the result went out, so "done" after a skip delivers
    // nothing more.
    const isDelivered = state.thinkingDone
    Object.assign(state, { aiSearching: false, thinkingDone: true })
    if (!isDelivered) onAiSearchResult(running?.held ?? {})
    void fetchSearchHistory()
  }
  // thinkingDone stays false here, so a "done" that follows an error still delivers the held
  // result.
  function fail(text: 'AI_SEARCH_ERROR' | 'AI_SEARCH_FAILED') {
    state.aiSearching = false
    onAiSearchResult({})
    toast.error(t(text), { key: 'aiSearch', duration: 5000 })
  }

  function handleSSEEvent(event: AiSearchEvent<Row>) {
    if (!running) return
    if (event.type === 'thinking') {
      const { phase, delta } = event.data ?? {}
      if (phase !== 'p1' && phase !== 'p2') return
      // Whatever breaks the first phase ends with, up to two, are replaced by exactly one empty
      // line: "a\n" and "a" both become "a\n\n".
      if (phase === 'p2' && running.phase === 'p1')
        state.thinkingText = state.thinkingText.replace(/\n{0,2}$/, '\n\n')
      running.phase = phase
      state.thinkingText += delta ?? ''
    } else if (event.type === 'search_result') {
      running.held = event.data ?? {}
      // The skip came before the result, so there is nothing left to wait for.
      if (running.isSkipped) finish()
    } else if (event.type === 'done') finish()
    else if (event.type === 'error') fail('AI_SEARCH_ERROR')
  }

  function abortAiSearch() {
    running?.line.abort()
    running = undefined
    Object.assign(state, idle)
  }
  onScopeDispose(abortAiSearch)

  async function handleAiSearch(query: string, page_size: number, filter: object) {
    if (!query.trim()) return
    // Has to come before the new state is set, as it resets all of it.
    abortAiSearch()
    Object.assign(state, { aiSearching: true, hasAiSearched: true })
    const line = new AbortController()
    running = { line, phase: 'p1' }
    const body = {
      query,
      lang: answerLanguage(),
      page_size,
      ...(local.read('ignore_history') === '1' && { ignore_history: 1 }),
      ...(Object.keys(filter).length > 0 && { filter }),
    }
    // However it ends, a search that is still running by then has failed.
    await streamSearch(kind, body, line.signal, handleSSEEvent).catch(() => undefined)
    // finish and fail both clear aiSearching, so true means that the stream ended without either.
    // An aborted search stays silent, because the state may by now belong to its successor.
    if (!line.signal.aborted && state.aiSearching) fail('AI_SEARCH_FAILED')
  }

  function skipThinking() {
    if (!running) return
    running.isSkipped = true
    // Without a result yet, the flag makes handleSSEEvent finish when it comes.
    if (running.held) finish()
  }

  return {
    state,
    searchHistory,
    fetchSearchHistory,
    deleteSearchHistory,
    handleAiSearch,
    skipThinking,
    abortAiSearch,
  }
}
