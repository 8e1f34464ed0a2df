import { Check, CircleDollarSign, CircleMinus, Eye, FileText, Pencil, SquarePlay } from '@lucide/vue'
import type { CollabProposal } from '@/shared/collab/records'
import { displayStatus } from '@/shared/collab/status'
import type { PageRequest } from '@/shared/global/brandPages'
import { rateCardRoute, scope } from '../pages'

export const actionLooks = {
  view: { icon: Eye, label: 'COLLAB_VIEW_DETAILS' },
  edit: { icon: Pencil, label: 'COLLAB_EDIT_PROPOSAL' },
  cancel: { icon: CircleMinus, label: 'COLLAB_CANCEL_PROPOSAL' },
  sign: { icon: FileText, label: 'COLLAB_SIGN_CONTRACT' },
  pay: { icon: CircleDollarSign, label: 'COLLAB_PAY' },
  review: { icon: SquarePlay, label: 'COLLAB_REVIEW_DRAFT' },
  launch: { icon: Check, label: 'COLLAB_CONFIRM_LAUNCH' },
} as const
export type ProposalAction = keyof typeof actionLooks

const byStatus: Record<string, ProposalAction[]> = {
  Applied: ['edit', 'cancel'],
  'Sign Required': ['sign'],
  'Payment Required': ['pay'],
  'Draft uploaded': ['review'],
  'Content Posted': ['launch'],
}

export const rowActions = (proposal: CollabProposal): ProposalAction[] =>
  proposal.collaboration_type === 'RateCard' ? ['view', ...(byStatus[displayStatus(proposal)] ?? [])] : []

/** The page of an action that is done elsewhere. */
export function actionRoute(
  action: ProposalAction,
  { proposal_id: id, collaboration_type: type }: CollabProposal,
) {
  const detail = (more = {}): PageRequest => ({
    name: 'brand_proposal_detail',
    scope,
    query: { id, type, ...more },
  })
  const routes: Partial<Record<ProposalAction, PageRequest>> = {
    view: detail(),
    review: detail({ section: 'content', tab: 'draft' }),
    launch: detail({ section: 'content', tab: 'posted' }),
    sign: { name: 'brand_contract_sign', scope, query: { id } },
  }
  return routes[action]
}

const campaignRoute = (
  name: PageRequest['name'],
  { campaign_id: id }: CollabProposal,
): PageRequest | undefined => (Number(id) ? { name, scope, params: { id } } : undefined)

export const proposalRoute = (proposal: CollabProposal) =>
  proposal.collaboration_type === 'Campaign'
    ? campaignRoute('campaign_proposals', proposal)
    : actionRoute('view', proposal)

export const collaborationRoute = (proposal: CollabProposal) =>
  proposal.collaboration_type === 'Campaign'
    ? campaignRoute('campaign_overview', proposal)
    : rateCardRoute(proposal.rate_card_id, proposal.partner_uid)
