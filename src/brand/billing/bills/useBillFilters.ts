import { computed, reactive } from 'vue'
import type { DayRange } from '@/shared/dates/days'
import type { FilterValues } from './bills.api'

const none = () => ({
  days: [] as DayRange,
  search_word: '',
  paid_type: [] as string[],
  type: [] as string[],
  paid_status: [] as string[],
  brand_ids: [] as string[],
})

/** What narrows the lists. Prepayments are asked for by days and brands only. */
export function useBillFilters(isForBills: () => boolean) {
  const chosen = reactive(none())
  const values = computed((): FilterValues => {
    const { days, brand_ids, ...ofBills } = chosen
    const all = { start_date: days[0], end_date: days[1], brand_ids, ...(isForBills() && ofBills) }
    return Object.fromEntries(
      Object.entries(all).flatMap(([key, value]) => (value?.length ? [[key, String(value)]] : [])),
    )
  })
  return { chosen, values, clear: () => void Object.assign(chosen, none()) }
}
