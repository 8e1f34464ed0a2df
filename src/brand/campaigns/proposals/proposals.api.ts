/*
 * Wraps the requests about a campaign's proposals and influencers and describes their answers.
 * Lists give `CampaignProposal` rows with task counts and the latest report; `getProposal` fetches
 * the heavier parts of one proposal, such as its tasks, samples, address and history. Decisions
 * then change a proposal through one of two routes, depending on where they are made.
 */
import type { ProductFeedItem } from '@/brand/creatives'
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { ProposalPay } from '@/shared/commission/proposalPay'
import type { Page, TabQuery } from '../campaigns.api'
import type { CampaignTask, NamedPartner, RateKind } from '../records'

// prettier-ignore
export type ProposalStatus =
  | 'Applied' | 'Declined' | 'Approved' | 'Invited' | 'InvitationDeclined' | 'DraftUploaded'
  | 'DraftApproved' | 'Posted' | 'Expired' | 'Paid' | 'Terminated' | 'Canceled'

/**
 * Each count may be absent from a proposal's `tasks`, as may the total, so readers need a
 * fallback.
 */
export type TaskCount =
  'unstarted' | 'draft_uploaded' | 'draft_returned' | 'draft_approved' | 'completed' | 'expired'

export interface TaskContent {
  task_id: Id
  content_url?: string
  status: string
  content_list?: { content_type: string; content_url?: string }[]
}

export interface CampaignProposal extends ProposalPay, NamedPartner {
  id: Id
  userid: Id
  status: ProposalStatus
  currency_id: Id
  required_custom_coupon?: Id
  free_sample?: string
  tasks?: Partial<Record<TaskCount | 'total', Id>>
  /** So many of its shipments are what the label says. */
  fulfillment_status?: { label?: string; count?: Id; total?: Id } | null
  fulfillment_exception?: Id
  /** The latest report on it. */
  report_status?: { status: Id } | null
  created_time: Id
  task_content_list?: TaskContent[]
}

/**
 * Carries neither the id nor the status of the proposal, so a caller that needs them must keep the
 * list row at hand.
 */
export interface CampaignProposalDetail extends ProposalPay {
  currency_id: Id
  tasks?: CampaignTask[]
  free_samples?: ProductFeedItem[]
  shipping_address?: Partial<
    Record<'country_id', Id> &
      Record<'city' | 'state' | 'address1' | 'full_name' | 'phone', string> & { address2: string | null }
  >
  coupons?: {
    id: Id
    code: string
    /**
     * Means nothing without `discount_type`: 10 is either ten percent or a flat amount of 10. The
     * commission below is paired with its own type in the same way.
     */
    discount: Id
    discount_type: RateKind
    attribution_commission: Id
    attribution_commission_type: RateKind
  }[]
  apply_content?: string
  media_kit?: string
  proposal_history?: { content: string; created_time: Id }[]
}

/**
 * Each name gets the ending `_count` in the overview, so `applied` is read as `applied_count`.
 */
type Counted =
  'proposal' | 'applied' | 'approved' | 'declined' | 'invited' | 'invitation_accepted' | 'invitation_declined'

export interface CampaignProposalOverview extends Record<`${Counted}_count`, Id> {
  budget_used_percent: Id
  /** The amount that is used. */
  budget_almost_used: Id
  currency_id: Id
}

export interface CampaignInfluencer {
  id: Id
  userid: Id
  uname: string
  logo?: string
  avater?: string
  platforms?: { platform: string; host: string }[]
  city?: string
  country?: Id
  contents_total: Id
  spend?: Id
  followers: Id
  engagement: Id
  status: 'Relationship' | 'Invited' | 'Declined' | 'Terminated' | 'Removed'
  campaign_id: Id
}

/**
 * The requests below are split between two bases. They aren't interchangeable: each call has to
 * keep the one it is written with.
 */
const at = '/a/campaign'
const door = '/api_admin.php?a=campaign'

export const getProposalsOverview = (id: Id) =>
  ApiClient.get<CampaignProposalOverview>(`${at}/proposals_overview`, { params: { id } })
/**
 * Beside the rows and their paging, the answer may hold a count of the campaign's reports.
 */
export const listProposals = (params: TabQuery & { fulfillment_status?: string; report_status?: string }) =>
  ApiClient.get<Page<CampaignProposal> & { campaign_report_count?: Id }>(`${at}/proposals`, { params })
export const getProposal = (id: Id) =>
  ApiClient.get<CampaignProposalDetail>(`${at}/proposal_detail`, { params: { id } })
export const listInfluencers = (params: TabQuery) =>
  ApiClient.get<Page<CampaignInfluencer>>(`${door}/influencers`, { params })

/**
 * Becomes the start of the action's name: `approve` leads to `approve_proposal`.
 */
export type Decision = 'approve' | 'decline'
export const decideInList = (decision: Decision, campaign_id: Id, proposal_id: Id) =>
  ApiClient.post(`${door}/${decision}_proposal`, { campaign_id, proposal_id })
/**
 * Unlike `decideInList` it goes to the other base and also sends a status, fixed as `Applied`
 * whichever decision is made.
 */
export const decideInDrawer = (decision: Decision, campaign_id: Id, proposal_id: Id) =>
  ApiClient.post(`${at}/${decision}_proposal`, { campaign_id, proposal_id, status: 'Applied' })
/**
 * Takes the user's id, not that of the proposal, so a row's `userid` fits here and its `id`
 * doesn't.
 */
export const cancelInvite = (campaign_id: Id, uid: Id) =>
  ApiClient.post(`${door}/cancel_invite`, { campaign_id, uid })
