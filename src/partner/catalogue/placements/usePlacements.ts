import { computed } from 'vue'
import { useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { listPlacements } from './placements.api'

/** All advertisements between the partner and one brand, by how far they are. */
export function usePlacements(brand: Id) {
  const invited = useLoad(() => listPlacements(['invitation', ''], brand))
  const current = useLoad(() => listPlacements(['current', 'pending'], brand))
  const uploaded = useLoad(() => listPlacements(['current', 'uploaded'], brand))
  const expired = useLoad(() => listPlacements(['expired', ''], brand))

  const lists = computed(() => ({
    currentList: current.data.value ?? [],
    currentListUploaded: uploaded.data.value ?? [],
    expiredList: expired.data.value ?? [],
  }))
  return {
    invitations: computed(() => invited.data.value ?? []),
    /** As the programme's tabs take them. */
    lists,
    isAny: computed(() => Object.values(lists.value).some(({ length }) => length)),
    load: () => Promise.all([invited, current, uploaded, expired].map(({ load }) => load())),
  }
}
