import { ref } from 'vue'
import { useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import { fetchPerformance } from './dashboard.api'
import { rangeOfChoice } from './timeChoices'

/** How the partner does in the days, and with the channel, that are chosen. */
export function usePerformance() {
  /** Of `timeChoices`; -1 for other days. */
  const choice = ref(0)
  const range = ref<DayRange>(rangeOfChoice(0))
  const site = ref<Id>('')
  const tiles = useLoad(fetchPerformance)

  function load() {
    // The page may be open since yesterday.
    if (choice.value >= 0) range.value = rangeOfChoice(choice.value)
    const [start, end] = range.value
    if (start && end) void tiles.load(start, end, site.value)
  }
  return { choice, range, site, tiles, load }
}
