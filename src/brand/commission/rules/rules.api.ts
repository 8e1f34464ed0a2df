/*
 * Sends the requests for commission rules: the running and the expired lists, a new sort, creation
 * and update. Both lists add the fields that `models` holds for the commission model, while the
 * writes post what they are given as the body.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { PerformanceBonus } from '@/shared/commission/bonus'
import {
  type CommissionModel,
  type CommissionRule,
  type RateUnit,
  type RuleStatus,
  models,
} from '@/shared/commission/rule'

/** Unix seconds, or "now". */
export interface RuleTimes {
  start_timestamp: Id
  end_timestamp: Id
  process_status: RuleStatus
}

export interface RuleFields extends RuleTimes {
  name: string
  aff_ba: string
  aff_ba_unit: RateUnit
  desc: string
  performance_bonus: PerformanceBonus
}

/**
 * Ends inside the value of `a`, so an action is simply appended:
 * `/api_admin.php?a=commissionRule/list`.
 */
const door = '/api_admin.php?a=commissionRule'

export const listRules = (model: CommissionModel, id?: string) =>
  ApiClient.get<{ normal?: CommissionRule[]; special?: CommissionRule[] }>(`${door}/list`, {
    params: { id, mode: 'normal', ...models[model].field },
  })

/**
 * Takes one type and one page at a time, unlike `listRules`, which gets both kinds in one answer.
 */
export const listExpiredRules = (
  model: CommissionModel,
  query: { type: 'normal' | 'special'; page_num: number; page_size: number },
) =>
  ApiClient.get<{ data?: CommissionRule[]; total_size?: Id }>(`${door}/expire_list`, {
    params: { ...models[model].field, ...query },
  })

/**
 * `sort` comes from `sortOfDrop`, which leaves out the default rule for cps and cpi: a drop at row
 * 1 sends 0.
 */
export const sortRule = (id: Id, sort: number) => ApiClient.post(`${door}/sort_special`, { id, sort })

export const createRule = (fields: RuleFields & { conditions: Record<string, string> }) =>
  ApiClient.post(`${door}/create_special`, fields)

/** A stored rule's conditions can only grow, by channels and publishers. */
export const updateRule = (
  fields: RuleTimes & Partial<RuleFields> & { id: Id; add_mediums?: string[]; add_publisher?: string[] },
) => ApiClient.post(`${door}/update_special`, fields)
