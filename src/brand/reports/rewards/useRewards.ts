/*
 * Runs a rewards report for whichever marketplace definition it is given. The filter, sort and
 * metric are kept here, and requests are built from them when a load starts. A new sort or page
 * reloads the list, a new metric the chart, and a new filter both.
 */
import { ref, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import { onPull } from '@/core/bus'
import { usePages } from '@/shared/lists/usePages'
import type { ReportFilterParams } from '@/shared/reports/filters'
import type { Sort } from '@/shared/reports/table'
import { useWaitingLoad } from '../useWaitingLoad'
import type { Rewards } from './rewards'

const PAUSE_MS = 500

/** What a rewards report is asked for, and which change loads what. */
export function useRewards<Row>(rewards: Rewards<Row>) {
  const route = useRoute()
  const sort = ref<Sort | undefined>(rewards.firstSort)
  // The definition must have at least one metric, since the first is taken without a check.
  const metric = shallowRef(rewards.metrics[0]!)
  // Undefined until the filter bar first reports, which is how `filter` recognises the first call.
  let filters: ReportFilterParams | undefined

  const params = () => rewards.params(filters ?? {}, sort.value)
  // Before the first filter the days come from the address; afterwards the filter's days win.
  const pages = usePages(rewards.list, () => ({
    ...params(),
    start_date: filters?.start_date ?? route.query.start_date,
    end_date: filters?.end_date ?? route.query.end_date,
  }))
  const chart = useLoad(() => rewards.chart(params(), metric.value.key))
  const listLoad = useWaitingLoad(pages.load)
  const chartLoad = useWaitingLoad(chart.load)

  function loadNow() {
    listLoad.now()
    chartLoad.now()
  }
  onPull(loadNow)
  watch(sort, () => listLoad.after(PAUSE_MS))
  watch(metric, () => chartLoad.after(PAUSE_MS))

  function turnTo(page: number, size = pages.pageSize.value) {
    pages.current.value = page
    pages.pageSize.value = size
    listLoad.after(PAUSE_MS)
  }

  // The first filter belongs to opening the page and loads at once. Later ones go back to page
  // one, which also schedules the list, and wait half a second.
  function filter(next: ReportFilterParams) {
    const isFirst = !filters
    filters = next
    if (isFirst) return loadNow()
    turnTo(1)
    chartLoad.after(PAUSE_MS)
  }

  return { sort, metric, pages, chart, params, filter, turnTo }
}
