import { computed } from 'vue'
import { useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { listPlacements } from './placements.api'

/** The advertisements that the partner and a brand agreed on, by how far they are. */
export function usePlacements() {
  const current = useLoad((brand: Id) => listPlacements(['current', 'pending'], brand))
  const uploaded = useLoad((brand: Id) => listPlacements(['current', 'uploaded'], brand))
  const expired = useLoad((brand: Id) => listPlacements(['expired', ''], brand))

  /** As the programme's tabs take them. */
  const lists = computed(() => ({
    currentList: current.data.value,
    currentListUploaded: uploaded.data.value,
    expiredList: expired.data.value,
  }))
  return {
    lists,
    isAny: computed(() => Object.values(lists.value).some((list) => list?.length)),
    load: (brand: Id) => Promise.all([current, uploaded, expired].map(({ load }) => load(brand))),
  }
}
