import { mapValues, pickBy } from 'es-toolkit'
import { computed, reactive, ref, shallowRef } from 'vue'
import type { Answer } from '@/core/api'
import type { DayRange } from '@/shared/dates/days'
import { joined } from '@/shared/reports/filters'
import type { SelectOption } from '@/shared/selectors/options'
import type { Text } from './texts'

export type FilterName =
  | 'arranged_by'
  | 'mids'
  | 'm_ids'
  | 'subcategory_ids'
  | 'domains'
  | 'conversion_type'
  | 'payment_currency'
  | 'channel_id'
  | 'uid1'
  | 'uid2'

export type Lists = Partial<Record<FilterName, SelectOption[]>>

export interface FilterField {
  name: FilterName
  title: Text
  /** Of its chips, if not the title. */
  chipTitle?: Text
  placeholder?: Text
  single?: boolean
  /** Its choice can be replaced, never removed. */
  stays?: boolean
  /** Stands before the dates. */
  leads?: boolean
  /** A few that need no search, by their values. */
  choices?: Record<string, Text>
  /** The server searches. Without this and `choices`, the bar's loaded list is searched. */
  find?: (keyword?: string, channelIds?: string) => Promise<Answer<SelectOption[]>>
}

/** What is chosen in a bar whose every change counts at once. `changed` hears which selector it was, if one. */
export function useFilterBar(
  fields: FilterField[],
  textName: string | undefined,
  changed: (picked?: FilterName) => void,
) {
  /** In the order of their chips. */
  const chosen = shallowRef<Lists>({})
  /** Nothing leaves the days to the page's address; an empty list asks for all days. */
  const days = shallowRef<DayRange>()
  const text = ref('')

  const query = computed(() => ({
    ...(days.value && { start_date: days.value[0], end_date: days.value[1] }),
    ...(textName && text.value && { [textName]: text.value }),
    ...mapValues(chosen.value, (options = []) => joined(options)),
  }))

  function set(lists: Lists) {
    chosen.value = pickBy({ ...chosen.value, ...lists }, (options) => Boolean(options?.length))
  }

  function dropDays() {
    days.value = undefined
    text.value = ''
    changed()
  }

  return reactive({
    chosen,
    days,
    text,
    query,
    set,
    dropDays,
    pick(name: FilterName, options: SelectOption[]) {
      // Sub-ids belong to a channel.
      set({ [name]: options, ...(name === 'channel_id' && { uid1: [], uid2: [] }) })
      changed(name)
    },
    /** Without a value, all of the filter's. */
    remove(name: FilterName, value?: SelectOption['value']) {
      set({ [name]: value === undefined ? [] : chosen.value[name]?.filter((one) => one.value !== value) })
      changed()
    },
    pickDays(range: DayRange) {
      days.value = range
      changed()
    },
    type(typed: string) {
      text.value = typed
      changed()
    },
    clear() {
      for (const { name, stays } of fields) if (!stays) set({ [name]: [] })
      dropDays()
    },
  })
}

export type FilterBar = ReturnType<typeof useFilterBar>
