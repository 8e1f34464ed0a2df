import { ref, watch } from 'vue'
import type { CompareMode } from '@/brand/reports'
import type { DayRange } from '@/shared/dates/days'

/** A range and what it is compared with; without days there is no comparison. */
export function useComparedDays(initial: DayRange = []) {
  const days = ref(initial)
  const compare = ref<CompareMode>()
  watch(days, (now) => now.length || (compare.value = undefined), { flush: 'sync' })
  return { days, compare }
}
