/*
 * Polls the server for a budget analysis and lets the user start a new one by saving a budget.
 * Both ways in take a fresh run number, and what comes back is checked against it, so the answer
 * to an older run changes nothing. A saved budget leads into polling after a pause, and a run that
 * finishes sets status, reason and flag together.
 */
import { onScopeDispose, ref, shallowRef } from 'vue'
import { isSilent, sayFailure } from '@/core/api'
import { toast } from '@/core/toast'
import { t } from '../texts'
import { type Analysis, fetchAnalysis, saveBudget } from './budget.api'

export const PAUSE_MS = 15_000
/**
 * The first request counts as 0, so up to 21 go out with 20 pauses of 15 seconds between them:
 * about five minutes until the status turns to 'lost'.
 */
const MOST_REPEATS = 20

/** Waits for the server's proposal. Each run drops whatever an earlier one still brings. */
export function useAnalysis() {
  const status = ref<'idle' | 'processing' | 'done' | 'lost'>('idle')
  const analysis = shallowRef<Analysis>({})
  /** Why it didn't arrive, where the server said so. */
  const reason = ref('')
  const isReanalyzing = ref(false)
  let run = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function stopPolling() {
    clearTimeout(timer)
    // Clearing the timer can't call back a request already under way; the raised number makes its
    // answer stale.
    return ++run
  }
  onScopeDispose(stopPolling, true)

  function end(how: typeof status.value, why = '') {
    status.value = how
    reason.value = why
    isReanalyzing.value = false
  }

  async function doPoll(own: number, repeats: number) {
    const answer = await fetchAnalysis()
    if (own !== run) return
    if (!answer.ok) return end('lost', answer.message)
    analysis.value = answer.data ?? {}
    if (analysis.value.status !== 'processing') end(analysis.value.status === 'done' ? 'done' : 'idle')
    else if (repeats < MOST_REPEATS) timer = setTimeout(() => void doPoll(own, repeats + 1), PAUSE_MS)
    else end('lost')
  }

  function fetchAIResult(delayMs = 0) {
    const own = stopPolling()
    status.value = 'processing'
    if (delayMs) timer = setTimeout(() => void doPoll(own, 0), delayMs)
    else void doPoll(own, 0)
  }

  async function reAnalyze(budget: number) {
    if (budget <= 0) return toast.warning(t('TOOLS_AMAZON_BUDGET_AI_KEY11'))
    const own = stopPolling()
    const before = status.value
    status.value = 'processing'
    isReanalyzing.value = true
    const answer = await saveBudget(budget)
    if (own !== run) return
    if (answer.ok) return fetchAIResult(PAUSE_MS)
    // No new analysis began, so the former one still holds.
    end(before)
    if (answer.outcome === 'refused') sayFailure(answer)
    else if (!isSilent(answer)) toast.error(t('COMMON_CHATGPT_ERROR'), { key: 'request' })
  }

  return { status, analysis, reason, isReanalyzing, fetchAIResult, reAnalyze }
}
