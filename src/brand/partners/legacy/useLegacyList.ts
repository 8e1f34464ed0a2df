import { difference } from 'es-toolkit'
import { computed, shallowRef, watch } from 'vue'
import { onBus, onPull } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { pace } from '@/core/timing'
import { useSelection } from '@/shared/lists/selection'
import { usePages } from '@/shared/lists/usePages'
import type { PartnerQuery } from '../partners.api'
import type { LegacyPartnerCard, listCards } from './legacy.api'

const PACE_MS = 1000

/** One of the older lists. Another `listType` begins at its first page, and never shows the former's rows. */
export function useLegacyList(
  request: typeof listCards,
  listType: () => string,
  page_size: number,
  idOf: (row: LegacyPartnerCard) => Id,
) {
  const filters = shallowRef<PartnerQuery>({})
  const pages = usePages(request, () => ({ ...filters.value, list_type: listType() }), { page_size })
  const rows = computed((): LegacyPartnerCard[] => pages.rows.value)
  const selection = useSelection(
    () => rows.value,
    () => pages.total.value,
    idOf,
  )
  void pages.load()

  /** Ticks outlast pages and filters. Only whoever has left the page in sight, once answered or removed, loses his. */
  async function refresh({ isSomebodyGone = false } = {}) {
    const before = rows.value.map(idOf)
    const answer = await pages.load()
    if (!answer?.ok && !isSomebodyGone) return
    // Without an answer it may be any of them.
    const gone = answer?.ok ? difference(before, rows.value.map(idOf)) : before
    selection.picked.value = selection.picked.value.filter((row) => !gone.includes(idOf(row)))
  }
  onBus('refresh-partner-list', () => refresh({ isSomebodyGone: true }))
  onPull(refresh)
  watch(listType, () => {
    selection.clear()
    pages.list.data.value = undefined
    void pages.turnTo(1)
  })

  const restart = pace(() => void pages.turnTo(1), PACE_MS)
  function filterBy(chosen: PartnerQuery) {
    filters.value = chosen
    restart()
  }
  return { ...pages, rows, selection, refresh, filterBy }
}
