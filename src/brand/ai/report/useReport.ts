/*
 * Keeps the state of one kind of report: it loads the latest, asks for a new one on request, and
 * polls while the server is generating. Both load and generate lead to begin, which starts the
 * wait; a finished poll, a failed request or running out of questions leads to end. The state the
 * page shows is computed from the refs these steps set.
 */
import { computed, ref, shallowRef } from 'vue'
import { type Answer, isSilent, useLoad } from '@/core/api'
import { toast } from '@/core/toast'
import { type AiCenterReportState, fetchReport, generateReport } from '../ai.api'
import { type AiText, t } from '../texts'
import { type AiCenterReport, filled } from './records'
import { useGenerationWait } from './useGenerationWait'

/** The server's words for a refusal, and ours for any other failure. */
export function sayWhy(answer: Answer<unknown>, otherwise: AiText) {
  if (answer.ok || isSilent(answer)) return
  toast.error((answer.outcome === 'refused' && answer.message) || t(otherwise), { key: 'request' })
}

export const warnOfFailure = () => toast.warning(t('AI_CENTER_GENERATE_FAILED'))

/** The latest report of a kind, and the way to its first one. */
export function useReport<Report extends AiCenterReport>(pageType: string) {
  const report = shallowRef<Report>()
  const catalogOnSaleCount = ref<number | null>(null)
  const expired = ref(false)
  const generating = ref(false)
  const generationFailed = ref(false)
  const isRequesting = ref(false)

  function take(state: AiCenterReportState<Report>) {
    // Without a current report the older one, its count and its expiry stay as they were.
    if (!state.current_report) return
    report.value = filled<Report>(state.current_report)
    catalogOnSaleCount.value = state.catalog_on_sale_count ?? null
    expired.value = Boolean(state.expired)
  }

  // Uses wait, which is declared further down, so it must not be called before setup has got that
  // far.
  function end(hasFailed = false) {
    wait.stop()
    generating.value = false
    generationFailed.value = hasFailed
  }
  function begin() {
    generating.value = true
    generationFailed.value = false
    wait.start()
  }

  // A loader apart from first, so that polling does not touch the busy and failure flags that
  // state reads.
  const poll = useLoad(fetchReport<Report>)
  const wait = useGenerationWait({
    async ask() {
      const answer = await poll.load(pageType)
      // A failed poll, or one that finds the report still in the making, changes nothing and the
      // wait goes on.
      if (!answer?.ok || answer.data?.generating) return
      take(answer.data ?? {})
      end(answer.data?.generation_failed)
      // Over an older report a toast says it; without one the panel does.
      if (generationFailed.value && report.value) warnOfFailure()
    },
    gaveUp() {
      end(true)
      warnOfFailure()
    },
  })

  const first = useLoad(fetchReport<Report>)
  async function load() {
    // The steps move during the load too; begin sets them back to the first if a report is being
    // written.
    wait.startSteps()
    const answer = await first.load(pageType)
    if (!answer) return
    // A failed load counts as an empty state: no report is taken and generationFailed becomes
    // false, so only sayWhy reports it.
    const state = (answer.ok && answer.data) || {}
    take(state)
    if (state.generating) begin()
    else end(state.generation_failed)
    sayWhy(answer, 'AI_CENTER_LOAD_FAILED')
  }

  async function generate() {
    if (isRequesting.value || generating.value) return
    isRequesting.value = true
    const answer = await generateReport(pageType)
    isRequesting.value = false
    if (answer.ok) return begin()
    // A silent failure leaves the state at none instead of failed, if there is no report.
    end(!isSilent(answer))
    sayWhy(answer, 'AI_CENTER_GENERATE_FAILED')
  }

  // The order decides: a report at hand wins over everything, so generating a newer one keeps the
  // state at ready.
  const state = computed(() => {
    if (report.value) return 'ready'
    if (first.busy.value) return 'loading'
    if (first.failure.value) return 'unloaded'
    if (generating.value) return 'generating'
    return generationFailed.value ? 'failed' : 'none'
  })

  // Has to come after wait and first are declared, since load uses both before its first await.
  void load()
  return {
    state,
    report,
    catalogOnSaleCount,
    expired,
    generating,
    isRequesting,
    failure: first.failure,
    step: wait.step,
    load,
    generate,
  }
}
