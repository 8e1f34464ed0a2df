/*
 * Loads the growth dashboard at once and, if the server says a report is being generated, leaves
 * further asking to useGenerationWait until an answer settles it. The two loaders are separate, so
 * the returned busy and failure states tell only of `first`, not of the polling.
 */
import { ref, shallowRef } from 'vue'
import { useLoad } from '@/core/api'
import { fetchDashboard } from '../ai.api'
import { useGenerationWait } from '../report/useGenerationWait'
import { sayWhy, warnOfFailure } from '../report/useReport'
import type { AiGrowthDashboard } from './records'

/** Only reads: the server decides when a growth report is written, and this waits for it. */
export function useDashboard() {
  const dashboard = shallowRef<AiGrowthDashboard>({})
  const generating = ref(false)
  const generationFailed = ref(false)

  const poll = useLoad(fetchDashboard)
  const wait = useGenerationWait({
    async ask() {
      const answer = await poll.load()
      // A failed poll doesn't end the wait; only a good answer that is no longer generating does.
      if (!answer?.ok || answer.data?.generating) return
      wait.stop()
      generating.value = generationFailed.value = false
      if (answer.data?.generation_failed) warnOfFailure()
      // The dashboard is a shallowRef, so it needs a new object to be noticed. Without a growth
      // report the former content stays.
      if (answer.data?.growth_report) dashboard.value = { ...dashboard.value, ...answer.data }
    },
    gaveUp() {
      generating.value = false
      generationFailed.value = true
      warnOfFailure()
    },
  })

  const first = useLoad(fetchDashboard)
  async function load() {
    const answer = await first.load()
    // An absent answer is passed over in silence, a failed one is explained, and both leave the
    // dashboard as it was.
    if (!answer?.ok) return answer && sayWhy(answer, 'AI_CENTER_LOAD_FAILED')
    dashboard.value = answer.data ?? {}
    generating.value = Boolean(dashboard.value.generating)
    if (generating.value) wait.start()
    else if (dashboard.value.generation_failed) warnOfFailure()
  }

  void load()
  return { dashboard, loading: first.busy, failure: first.failure, generating, generationFailed, load }
}
