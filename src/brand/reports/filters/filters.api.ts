/*
 * Fetches ids and names of partners from the performance search.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export const listPartners = () =>
  ApiClient.get<{ uid: Id; nickname: string; uname: string }[]>('/api_admin.php?a=performance/search_partner')
