import { omit } from 'es-toolkit'
import { type Id, sameId } from '@/core/session/records'
import type { ChipGroup } from '@/shared/reports/chips'
import type { SelectOption } from '@/shared/selectors/options'

export interface FilterDefinition {
  /** The request's parameter. */
  key: string
  label: string
  options: SelectOption[]
  searchable?: boolean
  /** Several can be chosen, unless this is false. */
  multiple?: boolean
  loading?: boolean
  /** No control sets it: what a link brought is a chip, to be removed. */
  linkOnly?: boolean
}

/** The chosen values by filter, in the order in which the filters were set; none has an empty list. */
export type FilterValues = Record<string, Id[]>

export const withValues = (values: FilterValues, key: string, chosen: Id[]): FilterValues =>
  chosen.length ? { ...values, [key]: chosen } : omit(values, [key])

export const joinedValues = (values: FilterValues): Record<string, string> =>
  Object.fromEntries(Object.entries(values).map(([key, chosen]) => [key, chosen.join(',')]))

/** A value that the options lack, or lack so far, stands for itself. */
export const optionsOf = (chosen: Id[], options: SelectOption[]) =>
  chosen.map((value) => options.find((one) => sameId(one.value, value)) ?? { value, label: String(value) })

export const chipsOf = (
  definitions: FilterDefinition[],
  values: FilterValues,
  change: (values: FilterValues) => void,
): ChipGroup[] =>
  Object.entries(values).flatMap(([key, chosen]) => {
    const definition = definitions.find((one) => one.key === key)
    if (!definition) return []
    const keep = (rest: Id[]) => change(withValues(values, key, rest))
    const chips = optionsOf(chosen, definition.options).map(({ label, value }) => ({
      text: label,
      remove: () => keep(chosen.filter((other) => !sameId(other, value))),
    }))
    return [{ title: definition.label, chips, remove: () => keep([]) }]
  })
