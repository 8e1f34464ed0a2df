/*
 * Requests for registering uploaded reports, listing them and fetching their errors. Files are not
 * sent from here: the register calls pass on the address and name of a file that is already
 * stored. An upload's kind picks its list and error endpoints from one table, while each kind has
 * its own register call because the bodies differ.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface AccUpload {
  id: Id
  filename?: string
  import_file?: string
  /**
   * Read as Unix seconds by `platformTime`, which shows nothing for 0 or a missing value.
   */
  upload_time?: Id
  campaign_id?: Id
  campaign_name?: string
  /** 0 and 1 wait, 2 is done, 3 failed, 4 done in part. */
  status: Id
  method?: string
  status_desc?: string
}

/**
 * Successes and failures are counted apart, so an answered request can still have refused some
 * files; `fail_list` gives the reason for each by file name.
 */
export interface UploadResult {
  success_count?: Id
  fail_count?: Id
  fail_list?: { filename: string; reason: string }[]
}

export interface MatchRow {
  campaign_id?: Id
  campaign_name: string
  start_date: string
  end_date: string
  transaction_count?: Id
}

/**
 * These member names differ from the `file` and `filename` that `registerCampaignFiles` sends, so
 * the two shapes cannot be swapped.
 */
interface StoredReport {
  report_file: string
  report_filename: string
}

/** One campaign's orders, files that each name their campaign, or one report of several campaigns. */
export type UploadKind = 'orders' | 'campaign' | 'combined'

/**
 * The keys must cover `UploadKind`, as both functions below index this table by it; a new kind
 * needs its pair of addresses here.
 */
const actions = {
  orders: { list: '/a/amazon_acc_v2/upload_history', errors: '/a/amazon_acc_v2/report_err_export' },
  campaign: {
    list: '/a/amazon_acc_transaction/upload_list',
    errors: '/a/amazon_acc_transaction/report_err_export',
  },
  combined: {
    list: '/a/amazon_acc_transaction/upload_combined_history',
    errors: '/a/amazon_acc_transaction/combined_err_export',
  },
}

/**
 * Takes the kind first and returns the request itself, so a caller can fix the kind once and then
 * vary only page and keywords.
 */
export const listUploads =
  (kind: UploadKind) => (params: { keywords?: string; page_num: number; page_size: number }) =>
    ApiClient.get<{ data?: AccUpload[]; total_size?: Id }>(actions[kind].list, { params })
/**
 * The id has to belong to the same kind of upload, since the kind alone decides which endpoint is
 * asked.
 */
export const getErrorFile = (kind: UploadKind, id: Id) =>
  ApiClient.getFile(actions[kind].errors, { params: { id } })

export const registerOrders = (report: StoredReport & { id: Id }) =>
  ApiClient.post('/a/amazon_acc_v2/upload_report', report)
/**
 * Sends several files in one request, and its answer may be null, so the counts need a check
 * before they are read.
 */
export const registerCampaignFiles = (report_files: { file: string; filename: string }[]) =>
  ApiClient.post<UploadResult | null>('/a/amazon_acc_transaction/upload', { report_files })
export const registerCombinedReport = (report: StoredReport) =>
  ApiClient.post('/a/amazon_acc_transaction/upload_combined_report', report)

/**
 * Either list may be absent, so a reader has to treat a missing one as empty.
 */
export const fetchMatch = (id: Id) =>
  ApiClient.get<{ matched?: MatchRow[]; unmatched?: MatchRow[] }>(
    '/a/amazon_acc_transaction/combined_campaign_detail',
    { params: { id } },
  )
