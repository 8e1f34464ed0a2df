/*
 * Keeps a searchable filter: the chosen values, the words typed, and a growing store of options
 * found so far. Typing changes `keywords`, which starts a paused search whose answer is merged
 * into `found`. The button and the chips are both derived from `values` and `found`, so a change
 * from either side shows in the other.
 */
import { computed, reactive, ref } from 'vue'
import { optionsOf } from '@/brand/reports'
import type { Id } from '@/core/session/records'
import type { ChipGroup } from '@/shared/reports/chips'
import type { SelectOption } from '@/shared/selectors/options'
import { listOptions } from '../acc.api'
import type { Subject } from '../records'
import { usePause } from '../usePause'

/** A filter of one creator's campaigns or ASINs. What a search finds joins what was found before. */
export function useFoundOptions(subject: Subject, creator_name_md5: string, first?: string) {
  const values = ref<Id[]>(first ? [first] : [])
  const keywords = ref('')
  // By value. An object, no map: it keeps whole numbers first and rising.
  const found = reactive<Record<string, SelectOption>>({})

  // Answers are merged by value, so one that comes late or out of order adds options and takes
  // none away. A failed answer leaves `found` as it was.
  async function search() {
    const answer = await listOptions(subject, { keywords: keywords.value, creator_name_md5 })
    if (answer.ok) for (const option of answer.data) found[option.value] = option
  }
  // The trailing call runs the first search at once, with empty keywords, so there are options
  // before anything is typed. Later keystrokes wait until 280 ms pass without another.
  usePause(keywords, search, 280)()

  const selected = computed(() => optionsOf(values.value, Object.values(found)))
  // `found` still holds the results of earlier searches, so the options are narrowed here to those
  // whose label contains the present words.
  const button = reactive({
    options: computed(() =>
      Object.values(found).filter(({ label }) =>
        label.toLowerCase().includes(keywords.value.trim().toLowerCase()),
      ),
    ),
    selected,
    onSelected: (options: SelectOption[]) => void (values.value = options.map(({ value }) => value)),
    onOnSearch: (text: string) => void (keywords.value = text),
  })
  const clear = () => void (values.value = [])
  const chips = (title: string): ChipGroup => ({
    title,
    chips: selected.value.map(({ label, value }) => ({
      text: label,
      remove: () => void (values.value = values.value.filter((other) => other !== value)),
    })),
    remove: clear,
  })

  return { values, button, chips, clear }
}
