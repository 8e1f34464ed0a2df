/*
 * Loads the brand's GEO report, requests one when none exists, polls until it is ready and sums
 * all this up in `pageState`. The first load and the polls both pass their answers to
 * `applyResponse`, which fills `report` and `known` and decides whether the wait goes on. The
 * first load starts as soon as the composable is called.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { isSilent, useLoad } from '@/core/api'
import { toast } from '@/core/toast'
import { type AiCenterReportState, fetchReport, generateReport } from '../ai.api'
import { useGenerationWait } from '../report/useGenerationWait'
import { warnOfFailure } from '../report/useReport'
import { t as common } from '../texts'
import type { GeoReport } from './records'
import { t } from './texts'

const PAGE_TYPE = 'geo_analysis'

/** The brand's GEO report, the request for a new one and the wait for it. */
export function useGeoReport() {
  const report = shallowRef<GeoReport>()
  const loading = ref(true)
  const error = ref(false)
  const regenerating = ref(false)
  const known = reactive({
    status: '',
    generating: false,
    expired: false,
    canRefresh: true,
    generationFailed: false,
    generationError: '',
  })

  const latest = useLoad(() => fetchReport<GeoReport>(PAGE_TYPE))
  // 120 questions at 5000 ms apart make ten minutes, unless an answer prolongs the wait.
  const wait = useGenerationWait({
    everyMs: 5000,
    questions: 120,
    async ask() {
      const answer = await latest.load()
      // A failed poll changes nothing on the page and doesn't prolong the wait, so a run of them
      // ends in `gaveUp`.
      if (answer?.ok) applyResponse(answer.data, wait.prolong)
    },
    gaveUp() {
      // The last status would keep the waiting panel for good.
      Object.assign(known, { status: '', generating: false, generationFailed: true })
      warnOfFailure()
    },
  })

  const sayFailed = () =>
    toast.error(known.generationError || common('AI_CENTER_GENERATE_FAILED'), { key: 'request' })

  // `keepWaiting` depends on the caller: the first load starts the wait, a poll prolongs the one
  // that runs.
  function applyResponse(state: AiCenterReportState<GeoReport> | null, keepWaiting: () => void) {
    // Must be read before `known` is overwritten: it tells the end of a generation from a plain
    // load.
    const wasGenerating = known.generating
    const sent = state?.current_report
    // An empty list or object in place of a report counts as none.
    report.value = sent?.id || sent?.ai_report ? sent : undefined
    Object.assign(known, {
      status: state?.status ?? '',
      generating: Boolean(state?.generating),
      expired: Boolean(state?.expired),
      canRefresh: state?.can_refresh !== false,
      generationFailed: Boolean(state?.generation_failed),
      generationError: state?.generation_error ?? '',
    })
    // Comes before the check for generating, since a brand that isn't configured may be sent with
    // `generating` set and must not be waited for.
    if (known.status === 'not_configured') return wait.stop()
    if (known.generating || ['onboarding', 'generating'].includes(known.status)) return keepWaiting()
    wait.stop()
    // A toast is needed only while an old report fills the page; without a report, `pageState`
    // already shows the outcome.
    if (!wasGenerating || !report.value) return
    if (known.generationFailed) sayFailed()
    else toast.success(t('AI_GEO_REPORT_READY'))
  }

  async function regenerateReport({ silent = false } = {}) {
    // Stops a second request while one is on its way, and a renewal that the server has ruled out.
    if (regenerating.value || (report.value && !known.canRefresh)) return
    // Kept for a failed request: if `status` stayed 'generating', the page would show the waiting
    // panel instead of the failure.
    const { status } = known
    regenerating.value = true
    // Set before the request is sent, so that the page shows the wait at once.
    Object.assign(known, { status: 'generating', generating: true, generationFailed: false })
    wait.startSteps()
    const answer = await generateReport(PAGE_TYPE)
    regenerating.value = false
    if (answer.ok) return wait.prolong()
    wait.stop()
    Object.assign(known, {
      status,
      generating: false,
      generationFailed: true,
      generationError: answer.message,
    })
    if (!silent && !isSilent(answer)) sayFailed()
  }

  async function load() {
    loading.value = true
    const answer = await latest.load()
    if (!answer) return
    error.value = !answer.ok
    if (answer.ok) {
      applyResponse(answer.data, wait.start)
      const isDue =
        known.status === 'ready' && known.canRefresh && !known.generating && !known.generationFailed
      // This request is awaited, so the page stays on 'loading' until it is answered. It is silent
      // because the page itself then shows 'failed'.
      if (isDue && !report.value) await regenerateReport({ silent: true })
    } else if (answer.outcome !== 'refused' && !isSilent(answer)) {
      toast.error(common('AI_CENTER_LOAD_FAILED'), { key: 'request' })
    }
    loading.value = false
  }

  // The order decides: a generation under way hides the old report, and a report that is there
  // hides a failed renewal, which leaves 'failed' for a page without one.
  const pageState = computed(() => {
    if (loading.value) return 'loading'
    if (error.value) return 'error'
    if (known.status === 'not_configured') return 'not_configured'
    if (known.status === 'onboarding') return 'onboarding'
    if (known.generating || known.status === 'generating') return 'generating'
    if (report.value) return known.expired || known.status === 'expired' ? 'expired' : 'done'
    return known.generationFailed ? 'failed' : 'ready'
  })

  void load()
  return { pageState, report, known, regenerating, step: wait.step, load, regenerateReport }
}
