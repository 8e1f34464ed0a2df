import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { usePages } from '@/shared/lists/usePages'
import { fetchCampaign, fetchCampaignChart } from '../acc.api'
import type { AccMetricKey } from '../metrics'
import { daysQuery, joined } from '../reading'
import type { AccCampaignDetailRecord, Dimension } from '../records'
import { useComparedDays } from '../useComparedDays'
import { usePause } from '../usePause'

/** One campaign's facts, lines and chart under the same filters. */
export function useCampaign(id?: string) {
  const { days, compare } = useComparedDays()
  const chosen = reactive({ asins: [] as Id[], statuses: [] as Id[], creators: [] as Id[] })
  const metric = ref<AccMetricKey>('orders')
  const dimension = ref<Dimension>('daily')

  const filter = () => ({
    id,
    ...daysQuery(days.value),
    asin: joined(chosen.asins),
    status: joined(chosen.statuses),
    creator_name_md5: joined(chosen.creators),
  })
  /** What the figures in sight are filtered by: it follows the bar after a pause. */
  const applied = shallowRef(filter())
  const query = computed(() => ({ ...applied.value, compare_period: compare.value }))

  const lines = usePages(fetchCampaign, () => query.value)
  /** The facts depend on no filter, so they outlast a refused page of lines. */
  const record = shallowRef<AccCampaignDetailRecord>()
  watch(lines.list.data, (now) => (record.value = now ?? record.value))

  const chart = useLoad(fetchCampaignChart)
  function show(key = metric.value) {
    metric.value = key
    if (id) void chart.load({ ...query.value, metric: key, dimension: dimension.value })
  }

  const reload = usePause(filter, () => {
    applied.value = filter()
    void lines.turnTo(1)
  })
  void lines.load()
  watch([query, dimension], () => show(), { immediate: true })

  return { days, compare, chosen, metric, dimension, record, lines, chart, show, reload }
}
