import { isPlainObject } from 'es-toolkit'
import type { Id } from '@/core/session/records'
import { isGiven, numberOf } from '@/shared/collab/records'
import type { DiscoveryQuery } from '../proposals.api'

export const MAX_PRICE = 100_000

const bounds = [
  'price_min',
  'price_max',
  'followers_min',
  'followers_max',
  'visits_min',
  'visits_max',
] as const

/** Those of the panel. */
export type MoreFilters = { category: Id[] } & Partial<Record<(typeof bounds)[number], number | null>>
export type Filters = MoreFilters & Record<'partner_type' | 'platform' | 'model', string[]>

export const moreOf = (filters: Partial<MoreFilters> = {}): MoreFilters => ({
  category: [...(filters.category ?? [])],
  ...Object.fromEntries(bounds.map((name) => [name, filters[name] ?? null])),
})

export const countMore = (filters: MoreFilters) =>
  Number(filters.category.length > 0) +
  (['price', 'followers', 'visits'] as const).filter((name) =>
    isGiven(filters[`${name}_min`] ?? filters[`${name}_max`]),
  ).length

export const discoveryQuery = (keyword: string, filters: Filters): DiscoveryQuery => ({
  search_word: keyword,
  partner_type: filters.partner_type[0],
  collaboration_models: filters.model.join(),
  platforms: filters.platform.join(),
  category_ids: filters.category.join(),
  price_min: filters.price_min,
  price_max: filters.price_max,
  followers_min: filters.followers_min,
  followers_max: filters.followers_max,
  min_monthly_visits: filters.visits_min,
  max_monthly_visits: filters.visits_max,
})

const recordIn = (value: unknown) => (isPlainObject(value) ? (value as Record<string, unknown>) : undefined)
const valuesIn = <Value>(list: unknown) =>
  (Array.isArray(list) ? list : []).map((entry) => recordIn(entry)?.value ?? entry).filter(isGiven) as Value[]

/** Earlier releases stored the lists under `filter`, whole options among them, and the bounds as `priceMin`. */
export function restoreFilters(stored: unknown) {
  const saved = recordIn(stored) ?? {}
  const current = recordIn(saved.moreFilterValues)
  const lists = current ?? recordIn(saved.filter) ?? {}
  const boundOf = (name: string) => numberOf((current ? current[name] : saved[name.replace('_m', 'M')]) as Id)
  const filters: Filters = {
    partner_type: valuesIn(lists.partner_type),
    platform: valuesIn(lists.platform),
    model: valuesIn(lists.model),
    category: valuesIn(lists.category),
    ...Object.fromEntries(bounds.map((name) => [name, boundOf(name)])),
  }
  return {
    keyword: typeof saved.keyword === 'string' ? saved.keyword : '',
    filters,
    page_num: Number(saved.pageNum) || 1,
    page_size: Number(saved.pageSize) || 20,
  }
}
