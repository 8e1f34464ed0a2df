/*
 * Turns the query of an address into the report's choice, and that choice into request parameters.
 * chosenBy reads the lists, days and comparison mode; requestOf then flattens the result and
 * leaves undefined what sets no limit. Both consult isSingle, so a filter that takes one value is
 * cut to one on the way in and sent bare on the way out.
 */
import { mapValues } from 'es-toolkit'
import type { LocationQuery } from 'vue-router'
import type { Params } from '@/core/api/address'
import { inZone } from '@/core/dates'
import type { Id } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import { listIn, listsIn } from '../addressLists'
import type { FilterValues } from '../filters/filterValues'
import { type CompareMode, compareModes, daysOf, last30Days, secondsOf } from '../filters/periods'
import { filterKeys, isSingle } from './definitions'

export interface Chosen {
  merchantIds: Id[]
  days: DayRange
  compareMode?: CompareMode
  keywords: string
  filters: FilterValues
}

/** Without a query, the brand's last 30 days; with any, nothing is limited but what it names. */
export function chosenBy(query: LocationQuery, ownBrand?: Id): Chosen {
  // Any key counts, even one that is no filter: ?metric=sales alone already lifts the own brand
  // and the 30 days.
  const isPlain = !Object.keys(query).length
  const first = (key: string) => [query[key]].flat()[0] ?? ''
  const filters: FilterValues = listsIn(query, filterKeys)
  // Ids become numbers, '0,12' giving [0, 12], while text that is no number stays as it is.
  if (filters.partner_group)
    filters.partner_group = filters.partner_group.map((id) => (Number.isNaN(Number(id)) ? id : Number(id)))
  // Shortens the list in place: ['1', '0'] for trans_comm_adj becomes ['1'].
  for (const [key, values] of Object.entries(filters)) if (isSingle(key)) values.splice(1)

  return {
    merchantIds: isPlain && ownBrand ? [ownBrand] : listIn(query.m_id),
    days: isPlain
      ? last30Days()
      : (daysOf(query.trans_time_start, query.trans_time_end ?? inZone().unix()) ?? []),
    compareMode: compareModes.find((mode) => mode === first('compare_period')),
    keywords: first('trans_keywords'),
    filters,
  }
}

export function requestOf({ merchantIds, days, keywords, filters }: Chosen): Params {
  const { start, end } = secondsOf(days)
  return {
    trans_time_start: start,
    trans_time_end: end,
    m_id: merchantIds.length ? merchantIds : undefined,
    trans_keywords: keywords.trim() || undefined,
    ...mapValues(filters, (values, key) => (isSingle(key) ? values[0] : values)),
  }
}
