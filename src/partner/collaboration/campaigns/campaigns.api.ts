/*
 * Declares the requests for campaigns and for the partner's proposals, with the shapes they send
 * and receive. Each call names an action, which is put behind one common path, and goes out
 * through ApiClient: reads and the short commands on one id as GET with params, saved proposals
 * and messages as POST with a body. Both paged lists take the same PageQuery and answer with a
 * CardPage.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { ListedCampaign, ListedProposal, PartnerCampaign, ProposedTask, RemainingTask } from './records'

export type FilterField = 'm_id' | 'brand_type' | 'compensation' | 'platform' | 'content_format' | 'geo'

/**
 * A filter may be left out altogether, while status, search word and sorting must be given, if
 * only as ''.
 */
export type ListQuery = Partial<Record<FilterField | 'cateIds', Id[]>> & {
  status: string
  search_word: string
  sort: string
  sort_by: '' | 'asc' | 'desc'
}
export type PageQuery = ListQuery & { page_num: number; page_size: number }

/**
 * The total may come as text, so it has to be made a number before a page is compared with it.
 */
export interface CardPage<Row> {
  data: Row[]
  brands?: { m_id: Id; sitename: string }[]
  invite_count?: Id
  total_page: Id
}

/**
 * The template gives the keys appliedCount, participatingCount, completedCount and closedCount,
 * the same names that the stages carry as their count.
 */
export interface ProposalCounts extends Record<
  `${'applied' | 'participating' | 'completed' | 'closed'}Count`,
  Id
> {
  taskList?: RemainingTask[]
  earningsToDate: Id
  estimatedEarnings: Id
}

/**
 * What proposalOf builds. Pay that isn't ticked is undefined there, whereas product_ids is then an
 * empty list.
 */
export interface SentProposal {
  campaign_id: Id
  proposal_id?: Id
  tasks: ProposedTask[]
  proposal_price?: string
  cps?: string
  gift_card?: string
  product_ids: Id[]
  shipping_address_id?: Id
  apply_content: string
  media_kit: string
}

const action = (name: string) => `/api_admin.php?a=campaign/${name}`

export const listCampaigns = (params: PageQuery) =>
  ApiClient.get<CardPage<ListedCampaign>>(action('campaign_list'), { params })
export const getCampaign = (id: Id, is_invite?: 1) =>
  ApiClient.get<PartnerCampaign>(action('campaign_detail'), { params: { id, is_invite } })
export const declineInvitation = (id: Id) => ApiClient.get(action('declined_invited'), { params: { id } })

export const listProposals = (params: PageQuery) =>
  ApiClient.get<CardPage<ListedProposal>>(action('proposal_list'), { params })
export const getProposalCounts = () => ApiClient.get<ProposalCounts>(action('proposal_overview'))
export const saveProposal = (proposal: SentProposal) => ApiClient.post(action('save_proposal'), proposal)
export const cancelProposal = (proposal_id: Id) =>
  ApiClient.get(action('cancel_proposal'), { params: { proposal_id } })
export const remindPayment = (proposal_id: Id) =>
  ApiClient.get(action('remind_payment'), { params: { proposal_id } })
export const writeToBrand = (message: { title: string; content: string; userid: Id; m_id: Id }) =>
  ApiClient.post(action('campaign_send'), message)
