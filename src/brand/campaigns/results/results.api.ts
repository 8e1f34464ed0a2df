/*
 * Wraps the requests for what a campaign brings in: drafts, posts, custom coupon requests, totals
 * and payments. The first three lists are asked for by POST, with their filters in the body, and
 * their answers also carry the choices those filters can offer. Approving a draft and deciding on
 * a coupon are separate calls by id that change one entry.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { Page, TabQuery } from '../campaigns.api'
import type { NamedPartner, RateKind } from '../records'

export interface CampaignDraft extends NamedPartner {
  id: Id
  draft_id: Id
  url: string
  userid: Id
  task_id: Id
  proposal_id: Id
  status: string
  updated_time: Id
}

export interface CampaignPost extends NamedPartner, Record<'likes' | 'comments' | 'views', Id> {
  content_url: string
  cover_img?: string
  created_time: Id
  proposal_id: Id
  task_id: Id
  /** It can't be opened while the brand's balance is suspended. */
  balance_suspended?: Id | boolean
}

/** What the filters can choose from; `influencers` holds names by user id. */
export interface ContentChoices extends Partial<Record<'tasks' | 'proposals' | 'platforms', Id[]>> {
  influencers?: Record<string, string>
}

/**
 * Shared by drafts and posts, which take the same filter names but not the same kind of value.
 */
export type ContentFilter = 'uid' | 'task_id' | 'proposal_id' | 'platform'
export type CampaignPaging = { campaign_id: Id; page_num: number; page_size: number }

export interface CustomCouponRequest extends NamedPartner {
  id: Id
  uid: Id
  proposal_id: Id
  code: string
  /**
   * Read it together with `discount_type`, which says whether it is a percentage or a flat amount.
   */
  discount: Id
  discount_type: RateKind
  /** "0.00" without attribution. */
  attribution_commission: Id
  attribution_commission_type: RateKind
  created_time: Id
  status: string
}

export interface CampaignPayment extends NamedPartner {
  amount: Id
  qx_overview: Id
  currency_id: Id
  created_time: Id
  /**
   * Optional, so a payment can't be assumed to lead to a proposal.
   */
  proposal_id?: Id
  type: string
}

// prettier-ignore
export type CampaignTotals = Record<
  | 'budget' | 'spend' | 'budget_used' | 'revenue' | 'influencer_count' | 'likes' | 'contents' | 'views'
  | 'impressions' | 'engagements' | 'currency_id',
  Id
>

/**
 * Lists and decisions use this base; the totals and payments use the one below.
 */
const at = '/a/campaign'
const door = '/api_admin.php?a=campaign'

/** Drafts are asked for with values joined by commas, posts with lists. */
export const listDrafts = (query: CampaignPaging & Partial<Record<ContentFilter | 'status', string>>) =>
  ApiClient.post<Page<CampaignDraft> & ContentChoices>(`${at}/draft_list`, query)
/**
 * Two platforms go out here as a list of two, where `listDrafts` expects one text such as "a,b".
 * Passing one query to both doesn't fit the types.
 */
export const listPosts = (
  query: CampaignPaging & Partial<Record<ContentFilter, string[]>> & { sort?: string },
) => ApiClient.post<Page<CampaignPost> & ContentChoices>(`${at}/post_list`, query)
/**
 * A GET that changes state, so it mustn't be repeated or prefetched as if it only read something.
 */
export const approveDraft = (id: Id) => ApiClient.get(`${at}/approve_draft`, { params: { id } })

/**
 * All three list filters must be given, though they may be empty. `attribution` takes a single
 * text or an empty list, never a list with values.
 */
export const listCouponRequests = (
  query: CampaignPaging &
    Record<'uid' | 'proposal_id' | 'status', string[]> & { attribution: string | never[] },
) =>
  ApiClient.post<Page<CustomCouponRequest> & Pick<ContentChoices, 'influencers'> & { proposal_ids?: Id[] }>(
    `${at}/custom_coupon_list`,
    query,
  )
/**
 * The decision is part of the path, so `approved` calls `approved_custom_coupon`. The past form
 * matters: proposals use `approve` and `decline` instead.
 */
export const decideCoupon = (decision: 'approved' | 'declined', coupon_id: Id) =>
  ApiClient.get(`${at}/${decision}_custom_coupon`, { params: { coupon_id } })

export const getTotals = (id: Id) =>
  ApiClient.get<CampaignTotals>(`${door}/report_overview`, { params: { id } })
export const listPayments = (params: TabQuery & { type: string }) =>
  ApiClient.get<Page<CampaignPayment>>(`${door}/payment_list`, { params })
