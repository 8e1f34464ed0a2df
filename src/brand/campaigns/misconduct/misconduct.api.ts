/*
 * Wraps the requests for reporting a partner's misconduct on a proposal. `getReportFacts` supplies
 * what is known before a report is made, `submitReport` files it and answers with a `FollowUp`,
 * and `followUp` then sends the brand's choice for that report id. From there on calls go by
 * report id rather than proposal id.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface MisconductReport {
  issue_type: Id
  supplementary_details: string
  screenshots: string[]
}

export interface ReportFacts {
  proposal_info?: { influencer_id?: Id } & Partial<
    Record<'influencer_name' | 'campaign_name' | 'ship_date' | 'deliver_date' | 'fulfillment_status', string>
  >
  /** `platform` joins names by commas. */
  agreed_deliverables?: { format: string; platform: string; quantity: Id }[]
  samples?: { image?: string; name: string; sitename?: string; sku?: string; price: Id }[]
}

/**
 * Rows of the history carry no screenshots; `getReport` is the call whose answer can hold them.
 */
export interface ListedReport extends Omit<MisconductReport, 'screenshots'> {
  report_id: Id
  report_no: string
  report_date: string
  influencer_avatar?: string
  influencer_name: string
  influencer_id: Id
  status: Id
  process_reason?: string
}

/** A campaign in which the reported partner works. */
export interface FollowUpRow extends Record<
  'campaign_name' | 'date_range' | 'proposal_status' | 'free_sample' | 'fulfillment_status',
  string
> {
  campaign_id: Id
}

export interface FollowUp {
  report_id: Id
  campaign_list?: FollowUpRow[]
  is_blocked?: Id | boolean
}

/**
 * `campaign_ids` is optional for both kinds of action, so the type alone doesn't tie the ids to a
 * termination.
 */
export interface Choice {
  action_type: 'block' | 'terminate'
  campaign_ids?: Id[]
}

export interface ReportHistory {
  list?: ListedReport[]
  total?: Id
  campaign_name?: string
}

const at = '/a/campaign_report'

export const getReportFacts = (proposal_id: Id) =>
  ApiClient.get<ReportFacts>(`${at}/submit_report_info`, { params: { proposal_id } })
/**
 * The answer has the same shape as that of `getFollowUp`, so the next step can start from it
 * without a second request.
 */
export const submitReport = (proposal_id: Id, report: MisconductReport) =>
  ApiClient.post<FollowUp>(`${at}/submit_report`, { proposal_id, ...report })
/**
 * The report's own fields are optional here, since they are laid over the same facts that
 * `getReportFacts` gives.
 */
export const getReport = (report_id: Id) =>
  ApiClient.get<ReportFacts & Partial<MisconductReport>>(`${at}/report_detail`, { params: { report_id } })
export const getFollowUp = (report_id: Id) =>
  ApiClient.get<FollowUp>(`${at}/report_action_info`, { params: { report_id } })
/** Without a choice it says that the brand skipped the question. */
export const followUp = (report_id: Id, choice?: Choice) =>
  ApiClient.post(`${at}/report_confirm_action`, { report_id, ...choice })
export const withdrawReport = (report_id: Id) => ApiClient.post(`${at}/withdraw_report`, { report_id })

/**
 * Reshapes the answer into rows and a size. A total of "12" becomes 12; a missing or zero total
 * falls back to the number of rows received, and to undefined when there is no list either.
 */
export const listReports = async (params: { campaign_id: Id; page_num: number; page_size: number }) =>
  reading(
    await ApiClient.get<ReportHistory>(`${at}/report_history`, { params }),
    ({ list, total, campaign_name }) => ({
      data: list ?? [],
      total_size: Number(total) || list?.length,
      campaign_name,
    }),
  )
