import type { Category, Id } from '@/core/session/records'
import type { ChipGroup } from '@/shared/reports/chips'
import type { SelectOption } from '@/shared/selectors/options'
import { categoryIds, tickedGroups } from './categories'
import { t } from './texts'

/** The upper bound may be "max", or empty. */
export type Range = [least: Id, most: Id]

export interface FilterOption extends SelectOption {
  /** What the search box looks in, if not the label. */
  search?: string
  stars?: number
  range?: Range
  /** What a promotion's discount is counted in. */
  unit?: DiscountUnit
  /** Stands in the menu in place of the label; the first part is set apart. */
  face?: [lead: string, rest: string]
}

export type DiscountUnit = 'percent' | 'amount'

/** One menu of a filter bar; its request field, its chips and its place on phones follow from this. */
export interface Filter {
  field: string
  title: string
  /** In place of a list: a worst rank, on or off, a discount as a percentage or an amount, or days. */
  kind?: 'rank' | 'switch' | 'discount' | 'days'
  /** A discount's own bands, and the sign of its amounts. */
  bands?: Record<DiscountUnit, FilterOption[]>
  sign?: string
  options?: FilterOption[]
  /** Its choice can be changed, but not taken off. */
  required?: boolean
  /** A tree to tick, in place of options. */
  categories?: Category[]
  multiple?: boolean
  searchable?: boolean
  selectAll?: boolean
  /** How many may be ticked. */
  limit?: number
  /** A range of one's own can be typed. */
  range?: RangeRules
  notOnPhones?: boolean
  /** Only its chips show. */
  hasNoMenu?: boolean
  loading?: boolean
  /** The options didn't come. */
  failure?: { message: string; retry: () => unknown }
}

export interface RangeRules {
  prefix: string
  mayBeEmpty?: boolean
}

/** By field, in the order in which the filters were first used. */
export type Chosen = Record<string, FilterOption[]>

/** Its value is what requests take: "75-150", or "1000-" without an upper bound. */
export const rangeOption = (label: string, range: Range): FilterOption => ({
  label,
  range,
  value: `${range[0]}-${range[1] === 'max' ? '' : range[1]}`,
})

/** The option for what was typed, or what is wrong with that. */
export function typedRange(min: string, max: string, { prefix, mayBeEmpty }: RangeRules) {
  if (!min && !max && !mayBeEmpty) return 'empty'
  const bounds = [min, max === 'max' ? '' : max].filter(Boolean)
  if (bounds.some((bound) => !/^[-+]?\d+(\.\d+)?$/.test(bound))) return 'noNumber'
  if (bounds.some((bound) => bound.startsWith('-'))) return 'negative'
  if (bounds.length === 2 && Number(min) > Number(max)) return 'reversed'
  const [least, most] = [min.replace('+', '') || 0, max.replace('+', '')]
  return rangeOption(`${prefix}${least}-${prefix}${most || 'Max'}`, [least, most])
}

/** Whole numbers only. */
export function typedDiscount(min: string, max: string, unit: DiscountUnit, prefix = '$') {
  if ([min, max === 'max' ? '' : max].some((bound) => !/^(\+?\d+)?$/.test(bound))) return 'notWhole'
  const read = typedRange(min, max, { prefix, mayBeEmpty: true })
  if (typeof read === 'string') return read
  const [least, most] = read.range!
  return { ...read, unit, label: unit === 'amount' ? read.label : `${least}%-${most || 'Max'}%` }
}

export const typedRank = (max: string) =>
  /^[1-9]\d*$/.test(max) && Number(max) >= 2 ? { value: max, label: `1-${max}` } : 'badRank'

export function requestFields(filters: Filter[], chosen: Chosen) {
  const fields: Record<string, Id | Id[] | undefined> = {}
  for (const { field, kind, multiple, categories } of filters) {
    const values = chosen[field]?.map(({ value }) => value)
    if (!values?.length) continue
    if (kind === 'discount') {
      const { unit, range } = chosen[field]![0]!
      Object.assign(fields, {
        [`${field}_type`]: unit,
        [`${field}_min`]: range?.[0],
        [`${field}_max`]: range?.[1],
      })
    } else {
      fields[field] = categories ? categoryIds(categories, values) : multiple ? values : values[0]
    }
  }
  return fields
}

/** Categories come first, a chip for each parent. */
export function chipGroups(
  filters: Filter[],
  chosen: Chosen,
  choose: (field: string, options: FilterOption[]) => void,
): ChipGroup[] {
  const used = Object.keys(chosen).flatMap((name) => filters.filter(({ field }) => field === name))
  return used
    .sort((one, other) => Number(!one.categories) - Number(!other.categories))
    .map(({ field, title, kind, required, options, categories }) => {
      const own = chosen[field]!
      const chip = (text: string, values: Id[]) => ({
        text,
        remove: required
          ? undefined
          : () =>
              choose(
                field,
                own.filter(({ value }) => !values.includes(value)),
              ),
      })
      const chips = categories
        ? tickedGroups(
            categories,
            own.map(({ value }) => value),
          ).map(({ group, leaves, isWhole }) =>
            chip(
              `${group.name} > ${isWhole ? t('FILTER_ALL') : leaves.map(({ name }) => name).join(',')}`,
              leaves.map(({ id }) => id),
            ),
          )
        : // What the address chose has no name until the options have come.
          own.map(({ value, label }) =>
            chip(label || (options?.find((one) => one.value === value)?.label ?? String(value)), [value]),
          )
      const isUntitled = kind === 'switch' || kind === 'days'
      return { title: isUntitled ? t('FILTER') : title, chips, remove: () => choose(field, []) }
    })
    .filter(({ chips }) => chips.length)
}
