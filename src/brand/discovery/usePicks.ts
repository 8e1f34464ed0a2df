import { computed, watch } from 'vue'
import { useLoad } from '@/core/api'
import { onBus } from '@/core/bus'
import { useSelection } from '@/shared/lists/selection'
import { fetchAiRecommendList } from './ai/ai.api'
import { type Kind, idIn } from './kinds'

/** The AI's picks beside a list, with ticks of their own; `choose` says which of them are shown. */
export function usePicks<Row>(kind: Kind<Row>, choose: (picks: Row[]) => Row[]) {
  const list = useLoad((campaignStatus?: unknown) => fetchAiRecommendList<Row>(kind.name, campaignStatus))
  const rows = computed(() => choose((!list.failure.value && list.data.value) || []))
  const selection = useSelection(
    () => rows.value,
    () => rows.value.length,
    idIn(kind),
  )
  watch(rows, (shown) => (selection.picked.value = shown.filter(selection.isPicked)))
  onBus(
    'fresh-follow',
    (news) => (list.data.value &&= list.data.value.map((row) => kind.withFollow(row, news))),
  )
  return { list, rows, selection }
}
