/*
 * Holds the requests behind the advertising console and the shapes of their answers: switch,
 * token, brand categories, and the figures and diagnosis for one brand and category. The
 * categories are turned into a map here. Each answer type admits null, so callers must cope with
 * getting nothing.
 */
import { ApiClient, reading } from '@/core/api'
import type { Amount } from '@/core/format'
import type { Id } from '@/core/session/records'

/**
 * Either a bare amount, or an object that may hold its amount and its label under one of several
 * field names.
 */
export type SpilloverPoint =
  Amount | Partial<Record<'value' | 'num' | 'y' | 'week' | 'date' | 'group', Amount>>

export interface SpilloverMetric {
  current?: SpilloverPoint[] | null
  previous?: SpilloverPoint[] | null
  current_avg?: Amount
  up_down_rate?: Amount
}

export type SpilloverKey =
  'brandedSearchesOnly' | 'viewedDetailPageOnly' | 'customerConversionRate' | 'awarenessIndex'
export type Diagnosis = string | { en?: string; zh?: string } | null

interface Choice {
  brand_name: string
  category_node_name: string
}

export const fetchAdsSwitch = () =>
  ApiClient.get<{ amazon_advertisement?: Id } | null>('/a/user/amazon_advertisement_switch')
export const fetchConsoleToken = () => ApiClient.get<{ token?: string } | null>('/a/user/kestrom_token')

export type BrandCategories = { brand_name: string; categories?: string[] }[]
/**
 * A null answer gives an empty map, and a brand without categories an empty list.
 */
export const listCategories = async () =>
  reading(
    await ApiClient.get<BrandCategories | null>('/a/performance/brand_metrics_categories'),
    (brands) => new Map(brands?.map(({ brand_name, categories }) => [brand_name, categories ?? []])),
  )
export const fetchSpillover = (choice: Choice) =>
  ApiClient.post<Partial<Record<SpilloverKey, SpilloverMetric>> | null>(
    '/a/performance/brand_metrics_charts',
    choice,
  )
export const fetchDiagnosis = (choice: Choice) =>
  ApiClient.post<Diagnosis>('/a/performance/brand_metrics_diagnosis', choice)
