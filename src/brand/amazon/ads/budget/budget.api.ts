/*
 * Types and requests for the budget dashboard, its channels and the analysis of a budget. The
 * dashboard, the export and the analysis are read with GET, and every change goes out as a POST.
 * Nothing is cached or refreshed here, so a caller that saves, deletes or imports has to fetch the
 * dashboard again to see the effect.
 */
import { ApiClient } from '@/core/api'
import type { Amount } from '@/core/format'
import type { Id } from '@/core/session/records'

/**
 * Each figure is optional, so a reader must allow for a channel or a summary that lacks some of
 * them.
 */
export type Results = Partial<
  Record<'spent' | 'revenue' | 'clicks' | 'impressions' | 'roas' | 'acos', Amount>
>

/**
 * `roas` and `acos` can come both here and inside `summary`; `flattenChannel` lets the ones on the
 * channel itself win.
 */
export interface AdsBudgetChannel extends Pick<Results, 'roas' | 'acos'> {
  channel_key: string
  channel_name: string
  description?: string
  /** 1 for a channel that the brand added itself. */
  type?: Id
  summary?: Results
  target_budget?: Amount
  is_ai_suggested?: boolean | number
}

export interface BudgetDashboard {
  enabled?: Id
  total_budget?: Amount
  summary?: Results
  channels?: AdsBudgetChannel[]
  channel_options?: Pick<AdsBudgetChannel, 'channel_key' | 'channel_name'>[]
}

interface BudgetSuggestion {
  channel_key: string
  channel_name: string
  action: string
  reason?: string
  target_allocation: number
}

/**
 * A `processing` status means that the result is still to come, and `useAnalysis` goes on asking a
 * limited number of times.
 */
export interface Analysis {
  status?: string
  analysis_id?: Id
  diagnosis?: string
  is_applied?: number
  created_at?: string
  suggestions?: BudgetSuggestion[]
}

/**
 * `channel_keys` is a single string, so several keys have to be joined before they are passed.
 */
export type BudgetFilter = Partial<Record<'start_date' | 'end_date' | 'channel_keys', string>>

export const fetchBudget = (params: BudgetFilter) =>
  ApiClient.get<BudgetDashboard>('/a/ads_budget/dashboard', { params })
/**
 * The answer holds the address of the exported file rather than its content, and either may be
 * missing.
 */
export const exportChannels = (params: BudgetFilter) =>
  ApiClient.get<{ url?: string } | null>('/a/ads_budget/export_channel', { params })
/** Also starts a new analysis. */
export const saveBudget = (total_budget: number) =>
  ApiClient.post('/a/ads_budget/save_budget', { total_budget })

/**
 * The key decides between the two endpoints: with one it calls `update_channel`, while a missing
 * or empty key calls `add_channel`. An edit that loses its key would therefore add a second
 * channel.
 */
export const saveChannel = (channel: { channel_key?: string; channel_name: string; description: string }) =>
  ApiClient.post(`/a/ads_budget/${channel.channel_key ? 'update' : 'add'}_channel`, channel)
export const deleteChannel = (channel_key: string) =>
  ApiClient.post('/a/ads_budget/delete_channel', { channel_key })
export function importChannels(file: File) {
  // A file cannot travel in a JSON body, so it goes as form data under the field name `file`.
  const form = new FormData()
  form.set('file', file)
  return ApiClient.post('/a/ads_budget/import_channel', form)
}

/**
 * The type allows null for an answer without an analysis, so check it before reading `status`.
 */
export const fetchAnalysis = () => ApiClient.get<Analysis | null>('/a/ads_budget/ai_result')
export const applyAnalysis = (analysis_id?: Id) => ApiClient.post('/a/ads_budget/ai_apply', { analysis_id })
