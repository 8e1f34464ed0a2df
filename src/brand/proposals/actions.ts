/*
 * Decides what a brand can do with a proposal and where each action leads. The displayed status
 * selects the actions, and `actionLooks` gives each its icon and text key. Some actions lead to a
 * route, which `actionRoute` builds, while paying goes through the brand store. Proposals of the
 * 'Campaign' type get no actions here and lead to pages of their campaign instead.
 */
import {
  ArrowLeftRight,
  Check,
  CircleDollarSign,
  CircleMinus,
  Eye,
  FileText,
  Pencil,
  SquarePlay,
  Truck,
} from '@lucide/vue'
import { useBrandStore } from '@/core/session/brandStore'
import { isSet } from '@/core/session/records'
import type { CollabProposal } from '@/shared/collab/records'
import { displayStatus } from '@/shared/collab/status'
import type { PageRequest } from '@/shared/global/brandPages'
import { rateCardRoute, scope } from './pages'

/**
 * `ProposalAction` is derived from these keys, so an action added here becomes valid in the tables
 * below.
 */
export const actionLooks = {
  view: { icon: Eye, label: 'COLLAB_VIEW_DETAILS' },
  edit: { icon: Pencil, label: 'COLLAB_EDIT_PROPOSAL' },
  cancel: { icon: CircleMinus, label: 'COLLAB_CANCEL_PROPOSAL' },
  sign: { icon: FileText, label: 'COLLAB_SIGN_CONTRACT' },
  pay: { icon: CircleDollarSign, label: 'COLLAB_PAY' },
  review: { icon: SquarePlay, label: 'COLLAB_REVIEW_DRAFT' },
  launch: { icon: Check, label: 'COLLAB_CONFIRM_LAUNCH' },
  tracking: { icon: Truck, label: 'COLLAB_ADD_TRACKING' },
  counter: { icon: ArrowLeftRight, label: 'COLLAB_COUNTER_OFFER' },
} as const
export type ProposalAction = keyof typeof actionLooks

/**
 * The step that each status calls for. A status without an entry adds nothing, so the list then
 * offers just the view, and tracking where that is set.
 */
const byStatus: Record<string, ProposalAction[]> = {
  Applied: ['edit', 'cancel'],
  'Sign Required': ['sign'],
  'Payment Required': ['pay'],
  'Draft uploaded': ['review'],
  'Content Posted': ['launch'],
}

/** The partner didn't take the offer, or not yet, so another can be talked over. */
const isNegotiable = (status: string) => ['Pending', 'Declined', 'Partner Declined'].includes(status)

/** What a brand can do with a proposal. Its page has the shipments in a card of their own, and shows the terms by editing while it can. */
export function proposalActions(proposal: CollabProposal, place: 'list' | 'page'): ProposalAction[] {
  // Only rate-card proposals have actions; other types get an empty list.
  if (proposal.collaboration_type !== 'RateCard') return []
  const status = displayStatus(proposal)
  const due = byStatus[status] ?? []
  // On the page, 'Applied' gives edit and cancel without a view, and a negotiable status gives
  // view and counter. Tracking is never among them.
  if (place === 'page') {
    if (isNegotiable(status)) return ['view', 'counter']
    return status === 'Applied' ? due : ['view', ...due]
  }
  // In the list, a 'Payment Required' proposal that can take tracking gets view, pay and tracking,
  // in that order.
  return isSet(proposal.can_add_tracking) ? ['view', ...due, 'tracking'] : ['view', ...due]
}

/** Products are shipped to the partner only once the proposal is signed and paid. */
export const canShip = (proposal: CollabProposal) =>
  ['Draft Pending', 'Draft uploaded', 'Draft Approved', 'Content Posted', 'Completed'].includes(
    displayStatus(proposal),
  )

/** Opens the pay dialog. */
export function payProposal({ proposal_id, price }: Pick<CollabProposal, 'proposal_id' | 'price'>) {
  // The details travel with the request as `data`. The campaign id is 0 because a rate-card
  // proposal is being paid for, and a missing price counts as 0.
  const data = { payment_type: 'pay_proposal', collaboration_type: 'RateCard', proposal_id, campaign_id: 0 }
  useBrandStore().payInfo = { type: 'pay', amount: price ?? 0, data }
}

/** The page of an action that is done elsewhere. */
export function actionRoute(
  action: ProposalAction,
  { proposal_id: id, collaboration_type: type }: Pick<CollabProposal, 'proposal_id' | 'collaboration_type'>,
) {
  // Extra query entries choose the section and tab of the detail page; without them it opens on
  // the proposal alone.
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
  // Undefined for edit, cancel, pay, tracking and counter, which have no route here, so callers
  // must handle those themselves.
  return routes[action]
}

/**
 * A campaign id that is missing, 0 or no number gives no route rather than a link to a campaign
 * that can't exist.
 */
const campaignRoute = (
  name: PageRequest['name'],
  { campaign_id: id }: CollabProposal,
): PageRequest | undefined => (Number(id) ? { name, scope, params: { id } } : undefined)

/**
 * Where the proposal itself is shown: among the proposals of its campaign, or on its own detail
 * page.
 */
export const proposalRoute = (proposal: CollabProposal) =>
  proposal.collaboration_type === 'Campaign'
    ? campaignRoute('campaign_proposals', proposal)
    : actionRoute('view', proposal)

/**
 * Where the underlying collaboration is shown: the campaign's overview, or the rate card, which is
 * found by its id and the partner's.
 */
export const collaborationRoute = (proposal: CollabProposal) =>
  proposal.collaboration_type === 'Campaign'
    ? campaignRoute('campaign_overview', proposal)
    : rateCardRoute(proposal.rate_card_id, proposal.partner_uid)
