import { computed, shallowRef, watch } from 'vue'
import { onBus, onPull } from '@/core/bus'
import { pace } from '@/core/timing'
import { usePages } from '@/shared/lists/usePages'
import type { PartnerQuery } from '../partners.api'
import type { LegacyPartnerCard, listCards } from './legacy.api'

const PACE_MS = 1000

/** One of the older lists. Another `listType` begins at its first page, and never shows the former's rows. */
export function useLegacyList(request: typeof listCards, listType: () => string, page_size: number) {
  const filters = shallowRef<PartnerQuery>({})
  const pages = usePages(request, () => ({ ...filters.value, list_type: listType() }), { page_size })
  void pages.load()
  onBus('refresh-partner-list', pages.load)
  onPull(pages.load)
  watch(listType, () => {
    pages.list.data.value = undefined
    void pages.turnTo(1)
  })

  const restart = pace(() => void pages.turnTo(1), PACE_MS)
  function filterBy(chosen: PartnerQuery) {
    filters.value = chosen
    restart()
  }
  return { ...pages, rows: computed((): LegacyPartnerCard[] => pages.rows.value), filterBy }
}
