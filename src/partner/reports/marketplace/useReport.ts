/*
 * Ties a report's filter bar to its list and chart. A change in the bar runs `filtered`, which
 * settles the sort and the columns and then reloads; sorting reloads the list alone, and a new
 * metric or period the chart alone. Both requests go through `unhurried`, so a burst of changes
 * ends in one call. The source report doesn't load until its options have been answered, the
 * others start at once.
 */
import { computed, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { reading, sayFailure, useLoad } from '@/core/api'
import { onPull } from '@/core/bus'
import { usePartnerGlobal } from '@/shared/global/usePartnerGlobal'
import { usePages } from '@/shared/lists/usePages'
import type { ColumnChoice } from '@/shared/reports/columnChoice'
import type { Sort } from '@/shared/reports/table'
import { type ReportDefinition, firstSort } from './definition'
import { type FilterName, useFilterBar } from './filterBar'
import { type AmazonReportQuery, fetchOptions, fetchPoints, listReport } from './marketplace.api'
import { lastThirtyDays } from './presets'
import { unhurried } from './unhurried'

/** Filters, list and chart of one report, and which change loads what. */
export function useReport({ market, kind, filters, search, metrics }: ReportDefinition) {
  const route = useRoute()
  const { allCurrencyTypeList: currencies } = usePartnerGlobal()

  const bar = useFilterBar(filters, search?.name, filtered)
  const fields = computed(() =>
    filters.filter(({ name }) => name !== 'payment_currency' || currencies.value.length),
  )
  const options = useLoad(fetchOptions)
  const lists = computed(() => ({ ...options.data.value?.lists, payment_currency: currencies.value }))

  const sort = ref<Sort | undefined>(firstSort(kind))
  const choice = ref<ColumnChoice>({})
  // The bar names its sort key `sort_field` and the direction `sort`.
  const query = computed(() => ({ ...bar.query, sort: sort.value?.order, sort_field: sort.value?.key }))

  // Each answer keeps its question, so that heads, signs and links are never those of a later one.
  const pages = usePages(
    unhurried(async (asked: AmazonReportQuery) =>
      reading(await listReport(market, kind, asked), (answer) => ({
        ...answer,
        data: answer.data ?? [],
        asked,
      })),
    ),
    () => ({
      start_date: route.query.start_date?.toString(),
      end_date: route.query.end_date?.toString(),
      ...query.value,
    }),
  )

  // A definition must have at least one metric, as its first is what the chart opens with.
  const metric = ref(metrics[0]![0])
  const period = ref<string>()
  const chart = useLoad(
    unhurried(async (asked: AmazonReportQuery) =>
      reading(await fetchPoints(market, kind, asked), (points) => ({ points, asked })),
    ),
  )
  // `arranged_by` comes last to replace the bar's own: the list is arranged by date or brand, the
  // chart by its period.
  const loadChart = () => chart.load({ ...query.value, chart_type: metric.value, arranged_by: period.value })
  watch([metric, period], loadChart)

  let arrangedBy: string | undefined
  // The sort is set before the reload, because the query reads it. Going from date to brand
  // changes it from date to sales and forgets the column choice; going from nothing to date resets
  // only the sort. The chart is left alone when only the arrangement was picked, since its query
  // replaces that field.
  function filtered(picked?: FilterName) {
    const now = bar.query.arranged_by
    if (now !== arrangedBy) sort.value = firstSort(kind, now)
    if ((now === 'brand') !== (arrangedBy === 'brand')) choice.value = {}
    arrangedBy = now
    void pages.turnTo(1)
    if (picked !== 'arranged_by') void loadChart()
  }

  // Stays on the current page and leaves the chart as it is.
  function sortBy(asked: Sort | undefined) {
    sort.value = asked
    void pages.load()
  }

  /** The sources are always those of one channel, so they wait until the default one is known. */
  const isReady = ref(kind !== 'source')
  const hasCurrency = () => fields.value.some(({ name }) => name === 'payment_currency')
  // Resets the choices but not the days. It writes to the bar without its change callback, so that
  // the one call of `filtered` at the end does the loading. Without currencies, none is sent.
  function start() {
    bar.chosen = {}
    bar.set({
      payment_currency: hasCurrency() ? [{ value: 'USD', label: 'USD' }] : [],
      channel_id: kind === 'source' ? options.data.value?.defaultChannel : [],
    })
    filtered()
  }

  if (isReady.value) {
    bar.days = lastThirtyDays()
    start()
  }
  // A failed answer still starts a waiting report, only without a default channel. Once started,
  // calling this again renews the options and keeps what was chosen.
  async function loadOptions() {
    const answer = await options.load(market)
    if (answer && !answer.ok) sayFailure(answer)
    if (!answer || isReady.value) return
    isReady.value = true
    start()
  }
  void loadOptions()
  // The account is stored anew at times, with the same currencies.
  watch(
    () => currencies.value.map(({ value }) => value).join(),
    () => isReady.value && start(),
  )
  onPull(() => isReady.value && [pages.load(), loadChart()])

  return {
    bar,
    fields,
    lists,
    options,
    loadOptions,
    isReady,
    query,
    sort,
    sortBy,
    choice,
    pages,
    metric,
    period,
    chart,
  }
}
