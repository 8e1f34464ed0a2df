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

/** A range of a filter bar: its ends, the fields that send them, and its chip. */
export function useRange(
  bounds: [low: string, high: string],
  chipText: (low: number, high: number) => string,
) {
  const ends = ref<(number | null | undefined)[]>([])
  const clear = () => (ends.value = [])
  return {
    ends,
    clear,
    fields: () => Object.fromEntries(ends.value.map((end, place) => [bounds[place]!, end ?? undefined])),
    chips: () =>
      ends.value.length ? [{ text: chipText(ends.value[0]!, ends.value[1]!), remove: clear }] : [],
  }
}
