/*
 * Types and requests for the history of feed uploads: getFeedHistory lists the runs,
 * listRunProducts pages through the products of one run, and getErrorFile fetches a file for one
 * run by its id.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/** A file or a fetch of the feed link; the second half is what associate-extra accounts get instead. */
export interface FeedRun {
  id: Id
  /** "0" for a fetch. */
  file_id?: Id
  file_name?: string
  num_insert?: Id
  num_update?: Id
  num_fail?: Id
  last_update_time?: Id
  status?: string

  add_count?: Id
  fail_count?: Id
  upload_time?: Id
  status_desc?: string
}

export interface FeedHistory {
  data: FeedRun[]
  /**
   * Keyed by file_id as text; runCells takes the name from here when the map is there.
   */
  file_infos?: Record<string, { file_name: string }>
}

export type RunMode = 'UPDATED' | 'FAIL'

export interface RunProduct {
  id: Id
  sku: string
  /**
   * Of the two, detailRows reads changes in the mode UPDATED and errors in FAIL.
   */
  detail: { changes?: Record<string, [before: Id | null, after: Id | null]>; errors?: string[] }
}

export const getFeedHistory = (amazonExtra: boolean) =>
  ApiClient.get<FeedHistory>(
    `/api_admin.php?a=datafeed/${amazonExtra ? 'upload_history_amazon_associate_extra' : 'parse_history'}`,
  )
export const listRunProducts = (query: { id: Id; mode: RunMode; page_num: number; page_size: number }) =>
  ApiClient.get<{ data: RunProduct[]; total_size: Id }>('/api_admin.php?a=datafeed/parse_history_detail', {
    params: query,
  })
export const getErrorFile = ({ id }: FeedRun) =>
  ApiClient.getFile('/a/datafeed/amazon_associate_extra_err_export', { params: { id } })
