import { isEqual } from 'es-toolkit'
import { ref } from 'vue'
import { filterControls } from '@/brand/partners'
import type { FilterNode } from '@/shared/selectors/tree'

type Control = ReturnType<typeof filterControls>[number]

/** Buttons of the older My Partners, by field, with what differs here. */
export const controlOf = (name: string, changes?: Partial<Control>): Control => ({
  ...filterControls().find(({ field }) => field === name)!,
  ...changes,
})

export const optionsOf = (tree: FilterNode[]): Control['options'] =>
  tree.flatMap(({ id, name, children }) => [{ value: id, label: name }, ...optionsOf(children)])

/**
 * A range of a filter bar: its ends, the fields that send them, and its chip. Nobody tells us the largest number
 * there is, so an end left at `most` is open. It begins with the fields in `kept`.
 */
export function useRange(
  bounds: [low: string, high: string],
  most: number,
  chipText: (low: number, high: number) => string,
  kept: Record<string, unknown> = {},
) {
  const range: [number, number] = [0, most]
  const start = bounds.map((field, end) => Number(kept[field]) || range[end])
  const ends = ref<(number | null | undefined)[]>(isEqual(start, range) ? [] : start)
  const clear = () => (ends.value = [])
  return {
    ends,
    range,
    clear,
    fields: () =>
      Object.fromEntries(
        ends.value.flatMap((value, end) => (value === range[end] ? [] : [[bounds[end]!, value!]])),
      ),
    chips: () =>
      ends.value.length ? [{ text: chipText(ends.value[0]!, ends.value[1]!), remove: clear }] : [],
  }
}
