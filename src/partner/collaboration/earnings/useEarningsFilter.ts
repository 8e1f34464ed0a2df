/*
 * Keeps the filter of an earnings list together with the controls that show it. `filter` is what
 * gets sent, while `chosen`, `word` and `days` hold what is shown and are written along with it.
 * The caller puts an answer into `first`, from which the menus take their names. Chips are derived
 * from the menus and remove themselves through the same `onSelected`, so both stay in step.
 */
import { isPlainObject } from 'es-toolkit'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { inZone } from '@/core/dates'
import type { DayRange } from '@/shared/dates/days'
import type { ChipGroup } from '@/shared/reports/chips'
import { type SelectOption, toggle } from '@/shared/selectors/options'
import { compensationTypes, type EarningsFilter, type EarningsPage, type EarningsSource } from './earnings'
import { t } from './texts'

/** Without any names the server may send a list. */
const optionsOf = (names?: Record<string, string>) =>
  isPlainObject(names) ? Object.entries(names).map(([value, label]) => ({ value, label })) : []

/** The menus keep the options of the first answer. */
export function useEarningsFilter({ origin, hideGiftCard }: EarningsSource) {
  const filter = reactive<EarningsFilter>({})
  // Shallow: the menus follow when a whole answer is put in, not when a field inside it changes.
  const first = shallowRef<EarningsPage>()
  const chosen = reactive<Partial<Record<keyof EarningsFilter, SelectOption[]>>>({})

  const word = ref('')
  // A menu may ask for the same field: the later one counts, and the other is taken back.
  const searched = computed({
    get: () => word.value,
    set(typed) {
      word.value = typed
      chosen.proposal_id = []
      filter.proposal_id = typed || undefined
    },
  })

  const menus = computed(() => {
    const kinds = Object.entries(compensationTypes)
      .map(([value, { label }]) => ({ value, label }))
      .filter(({ value }) => !hideGiftCard || value !== 'gift_card')
    const menu = (field: keyof EarningsFilter, title: string, options: SelectOption[]) => ({
      ...{ title, options, selected: chosen[field] ?? [] },
      onSelected(next: SelectOption[]) {
        // Only this field is shared with the search, so the other menus leave the typed word
        // alone.
        if (field === 'proposal_id') word.value = ''
        chosen[field] = next
        // Two options 7 and 9 become '7,9'; an empty choice becomes undefined, not an empty text.
        filter[field] = next.map(({ value }) => value).join(',') || undefined
      },
    })
    return [
      menu('compensation', t('CAMP_CREATE_COMPEN'), kinds),
      menu(origin.field, origin.title, optionsOf(first.value?.[origin.options])),
      menu('m_id', t('BRAND'), optionsOf(first.value?.brands)),
    ]
  })

  const days = ref<DayRange>([])
  watch(days, ([start, end]) => {
    // Unix seconds as text. The end day runs to its last second, so a range of a single day covers
    // all of it. Cleared days leave both times undefined.
    filter.start_time = start && String(inZone(start).unix())
    filter.end_time = end && String(inZone(`${end} 23:59:59`).unix())
  })

  const chips = computed((): ChipGroup[] => [
    {
      title: 'Date',
      chips: days.value.length ? [{ text: days.value.join(' ~ '), remove: () => (days.value = []) }] : [],
    },
    ...menus.value.map(({ title, selected, onSelected }) => ({
      title,
      chips: selected.map((one) => ({ text: one.label, remove: () => onSelected(toggle(one, selected)) })),
      remove: () => onSelected([]),
    })),
  ])

  // Counts groups, not chips: three brands and a date range make 2, and a typed search adds one.
  const filtersOn = computed(
    () => chips.value.filter((group) => group.chips.length).length + (word.value ? 1 : 0),
  )
  // Empties the controls through their own setters, so that `filter` follows. The two times follow
  // a little later, when the watcher on `days` runs.
  function clear() {
    days.value = []
    searched.value = ''
    for (const { onSelected } of menus.value) onSelected([])
  }

  return { filter, first, searched, menus, days, chips, filtersOn, clear }
}
