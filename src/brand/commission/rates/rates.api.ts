/*
 * Lists, adds and removes the rates that single channels get in place of a rule's own. Listing and
 * adding go by `n_id`, removing by the id of the rate itself.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/** What one rule pays one channel instead. */
export interface PrivatePublisherRate {
  id: Id
  medium_id: Id
  name: string
  aff_ba: Id
  aff_ba_unit: string
  updated_time: string
}

const door = '/api_admin.php?a=commissionRule'

export const listRates = (query: { n_id: string; page_num: number; page_size: number }) =>
  ApiClient.get<{ data: PrivatePublisherRate[]; total_size: Id }>(`${door}/affiliateRules`, { params: query })
/**
 * The amount goes out as text and without a unit.
 */
export const createRate = (rate: { n_id: string; medium_id: Id; per_sale_amount: string }) =>
  ApiClient.post(`${door}/createAffiliateRule`, rate)
export const deleteRate = (id: Id) => ApiClient.post(`${door}/deleteAffiliateRule`, { id })
