import { type Answer, ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import { t } from './texts'

/** What a brand writes on a page. */
export interface PageContent {
  program_name: string
  company_name: string
  company_logo: string
  brief: string
  pics: string[]
  aff_ba: Id
  /** "%", or "ORIC" for an amount in the brand's currency. */
  aff_ba_unit: string
  highlights: string[]
  offers: string[]
  ppc: string
  email: string
  /** "1": applying leads to the brand's own sign-up. */
  invitation_link_switch: string
  url_flag: string
}

export type PageStatus = 'DRAFT' | 'PUBLISHED' | 'PENDING' | 'DELETED'

export interface RecruitmentPageRecord extends Partial<PageContent> {
  id?: Id
  status?: PageStatus
  category?: string
  tracking_gap?: Id
  lock_date?: Id
  /** The id of the brand's programme. */
  mpk?: Id
  currency?: { sign: string }
}

export type StoredPage = RecruitmentPageRecord & { id: Id }
export type PageChange = Pick<RecruitmentPageRecord, 'status' | 'invitation_link_switch'>

const tools = (action: string) => `/api_admin.php?a=tools/recruitment_${action}`

/** Words for a refusal that brings none. */
const worded =
  (message: string) =>
  <Data>(answer: Answer<Data>): Answer<Data> =>
    answer.outcome === 'refused' && !answer.message ? { ...answer, message } : answer

/** Without an id, what a new page begins with. */
export const getPage = (id?: string) =>
  ApiClient.get<RecruitmentPageRecord>(tools(id ? 'detail' : 'basic'), { params: { id } }).then(
    worded(t('RECRUITMENT_SERVER_BUSY')),
  )
export const savePage = (page: PageContent & { id?: Id; status: PageStatus }) =>
  ApiClient.post(tools('save'), page)
export const listPages = (params: { page_num: number; page_size: number }) =>
  ApiClient.get<{ data: StoredPage[]; total_size: Id; currency: { sign: string } }>(tools('list'), {
    params,
  }).then(worded(t('RECRUITMENT_SERVER_BUSY')))
export const changePage = (id: Id, change: PageChange) =>
  ApiClient.post(tools('status'), { id, ...change }).then(
    worded(t(change.status === 'DELETED' ? 'RECRUITMENT_SERVER_BUSY' : 'RECRUITMENT_STATUS_FAILED')),
  )
export const findPage = (url_flag: string, brandid?: string) =>
  ApiClient.get<RecruitmentPageRecord>(tools('url'), { params: { url_flag, brandid } })
