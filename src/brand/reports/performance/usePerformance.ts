/*
 * Holds the state of the performance report and decides which change reloads the list, the chart
 * or both. Values arrive from the address, from the saved view or from the returned methods, and
 * `query` gathers them afresh for each request. Changes to what is reported go through `refresh`,
 * which empties the address, returns to page one and loads both parts. Changes of metric or time
 * group touch the chart alone, and those of sort or page the list alone.
 */
import { isEqual, omit } from 'es-toolkit'
import { reactive, ref } from 'vue'
import { useLoad } from '@/core/api'
import { getGlobalInfo, setGlobalInfo } from '@/core/brandLookups'
import { onPull } from '@/core/bus'
import { useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import { usePages } from '@/shared/lists/usePages'
import { useStoredColumns } from '@/shared/reports/storedColumns'
import type { Sort } from '@/shared/reports/table'
import type { SelectOption } from '@/shared/selectors/options'
import { type FilterValues, joinedValues, withValues } from '../filters/filterValues'
import { type CompareMode, daysOf, last30Days, secondsOf } from '../filters/periods'
import { sortQuery } from '../grouped/figures'
import { useReportView } from '../grouped/useReportView'
import { listIn } from '../addressLists'
import { useEntry } from '../useEntry'
import { useWaitingLoad } from '../useWaitingLoad'
import { type PerformanceQuery, fetchStats, listPerformance } from './performance.api'
import { type Metric, buildPerformanceColumns, groupings, metricOfType } from './reportDefinitions'

/**
 * The wait before loading after changes that tend to come in quick succession, such as paging or
 * sorting.
 */
const PAUSE_MS = 1000

interface Chosen {
  merchantIds: Id[]
  days: DayRange
  compareMode?: CompareMode
  filters: FilterValues
}

/** What the performance report is asked for, and which change loads what. */
export function usePerformance() {
  const store = useBrandStore()
  const chosen = reactive<Chosen>({ merchantIds: [], days: [], filters: {} })
  const linkedChannel = ref<SelectOption>()
  const sort = ref<Sort>()
  const metric = ref<Metric>('clicks')
  const timeGroup = ref<Id>('daily')
  // A plain variable suffices, since it is read when a request is built and nothing on screen
  // depends on it.
  let isFromNotice = false

  const view = useReportView({
    groupings,
    columnsOf: (grouping) => buildPerformanceColumns(grouping, store.brandId),
    implied: ['firstNo', 'site_id', 'group_list', 'total_payout'],
    stored: useStoredColumns({
      order: 'REPORTS_PERFORMANCE_DRAGGABLE_V2',
      hidden: 'CACHE_NO_DISPLAY_PERFORMANCE',
    }),
    // Uses `pages`, which is declared further down, so it must not be called before the setup has
    // passed that line.
    changed(what, isRegrouped) {
      // Rows of the former grouping would stand under the new one's heads.
      if (isRegrouped) pages.list.data.value = undefined
      // Going back to the standard view also drops the further filters and the address. Other
      // changes of view keep both and just reload.
      if (what !== 'standard') return loadAll()
      chosen.filters = {}
      refresh()
    },
  })

  // Shared by the list, the chart and callers outside, so the three agree on days, brands and
  // filters. Under a notice the days are left out, because the server chooses them.
  function query(): PerformanceQuery {
    const { start, end } = secondsOf(chosen.days)
    return {
      ...(isFromNotice ? { source: 'notice' } : { start_date: start, end_date: end }),
      m_id: chosen.merchantIds.join(',') || undefined,
      ...joinedValues(chosen.filters),
      ...sortQuery(sort.value),
      arranged_by: view.grouping.value,
    }
  }

  // The page size is read once, at setup; `resize` stores a new one for the next time.
  const pages = usePages(listPerformance, query, { page_size: getGlobalInfo('reportPageSize') })
  // The comparison period goes to the chart alone, as the list's query has no place for it.
  const stats = useLoad(() =>
    fetchStats({
      ...query(),
      dimension: metric.value,
      time_group: String(timeGroup.value),
      compare_period: chosen.compareMode,
    }),
  )
  const listLoad = useWaitingLoad(pages.load)
  const statsLoad = useWaitingLoad(stats.load)

  // Page one is set before loading, as a narrower query may have fewer pages than the current
  // number. Without a pause both loads start at once.
  function loadAll(pauseMs = 0) {
    pages.current.value = 1
    for (const load of [listLoad, statsLoad]) {
      if (pauseMs) load.after(pauseMs)
      else load.now()
    }
  }

  // Takes over what the address says, on arrival and on return. Missing parts have defaults: the
  // signed-in brand, the last 30 days and, without a `type`, the metric "clicks".
  const address = useEntry((link, isBack) => {
    const { m_id, start_date, end_date, channel_id, channel_name, type, source } = link
    // A kept page is found with its further filters, a link to the open one begins anew.
    if (!isBack) Object.assign(chosen, { compareMode: undefined, filters: {} })
    const channels = listIn(channel_id)
    const brands = listIn(m_id)
    chosen.merchantIds = brands.length ? brands : [store.accountDetails.merchant.m_id]
    chosen.days = daysOf(start_date, end_date) ?? last30Days()
    chosen.filters = withValues(chosen.filters, 'channel_id', channels)
    // The label is "Name (5)" when the link also names the channel, else the bare id. Of several
    // channels the first alone gets an option.
    linkedChannel.value = channels[0]
      ? { value: channels[0], label: channel_name ? `${String(channel_name)} (${channels[0]})` : channels[0] }
      : undefined
    // "orders" shows transactions and a missing `type` shows clicks, while an unknown `type`
    // leaves the metric as it was.
    metric.value = metricOfType.get(type) ?? (type ? metric.value : 'clicks')
    isFromNotice = source === 'notice'
    loadAll()
  })

  /** From here on the address has no say. */
  function refresh(pauseMs?: number) {
    // Must come before the load, or `query` would still send the notice's source in place of the
    // chosen days.
    isFromNotice = false
    address.rewrite(() => ({}))
    loadAll(pauseMs)
  }

  address.arrive()
  onPull(() => refresh())

  return {
    chosen,
    linkedChannel,
    sort,
    metric,
    timeGroup,
    view,
    pages,
    stats,
    query,
    // Filters are left out of the type because `filter` handles them, with its own comparison and
    // without the pause.
    choose(change: Partial<Omit<Chosen, 'filters'>>) {
      Object.assign(chosen, change)
      refresh(PAUSE_MS)
    },
    // The comparison is by content, so applying the same filters again neither reloads nor ends
    // the notice.
    filter(filters: FilterValues) {
      if (isEqual(filters, chosen.filters)) return
      chosen.filters = filters
      refresh()
    },
    // Takes `type` out of the address, which would otherwise bring back the former metric on the
    // next reading. The rest of the address stays, as does the notice.
    showMetric(key: Metric) {
      metric.value = key
      address.rewrite((known) => omit(known, ['type']))
      statsLoad.now()
    },
    showTimeGroup(group: Id) {
      timeGroup.value = group
      statsLoad.now()
    },
    sortBy(next?: Sort) {
      sort.value = next
      listLoad.after(PAUSE_MS)
    },
    turnTo(page: number) {
      pages.current.value = page
      listLoad.after(PAUSE_MS)
    },
    // The page handed in is ignored: with another size the old number would point at other rows,
    // so the list restarts at page one.
    resize(_page: number, size: number) {
      setGlobalInfo('reportPageSize', size)
      void pages.turnTo(1, size)
    },
  }
}

export type Performance = ReturnType<typeof usePerformance>
