/*
 * Reads and changes the keyword rules for search advertising.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/** Whether partners may bid on a keyword in search advertising. */
export interface PpcKeywordRule {
  id: Id
  keywords: string
  notes: string
  status: 'ALLOW' | 'DISALLOW'
}

const door = '/api_admin.php?a=tools'

/**
 * Asks for one huge page, so that callers get the list without paging.
 */
export const listKeywords = () =>
  ApiClient.get<{ data: PpcKeywordRule[]; total_size: Id }>(`${door}/ppc_list`, {
    params: { page_num: 1, page_size: 1_000_000 },
  })
export const saveKeyword = (rule: Omit<PpcKeywordRule, 'id'> & { id?: Id }) =>
  ApiClient.post(`${door}/ppc_save`, rule)
/**
 * Deletion is a change of status as well; `DELETED` can be sent, but the type of a listed rule
 * doesn't have it.
 */
export const setKeywordStatus = (id: Id, status: PpcKeywordRule['status'] | 'DELETED') =>
  ApiClient.post(`${door}/ppc_status`, { id, status })
