/*
 * Decides what a partner can do with a proposal and which page does it. `proposalActions` turns
 * the status into action keys, `actionLooks` gives those an icon and a text key, and `actionPage`
 * finds the route of an action that has one, leaning on `proposalPage` for viewing. An action
 * without a page, such as accepting, yields undefined and is left to the caller.
 */
import { Ban, Check, Eye, MessageSquare, PenLine, SquarePen, X } from '@lucide/vue'
import type { NamedPage } from '@/core/pages/pageNames'
import { isSet } from '@/core/session/records'
import { isUnsigned } from '@/shared/collab/contract/files'
import type { FromBrand, ReceivedProposal } from './records'

export const actionLooks = {
  view: { icon: Eye, label: 'COLLAB_VIEW_DETAILS' },
  accept: { icon: Check, label: 'COLLAB_ACCEPT' },
  decline: { icon: X, label: 'COLLAB_DECLINE' },
  counter: { icon: MessageSquare, label: 'COLLAB_COUNTER_OFFER' },
  sign: { icon: PenLine, label: 'COLLAB_SIGN_CONTRACT' },
  cancel: { icon: Ban, label: 'COLLAB_CANCEL_PROPOSAL' },
  edit: { icon: SquarePen, label: 'COLLAB_EDIT_PROPOSAL' },
} as const
export type ProposalAction = keyof typeof actionLooks

type Proposal = Partial<ReceivedProposal>

const answers: ProposalAction[] = ['accept', 'decline', 'counter']
const signing = ['Sign Required', 'Pending Partner Signature']
/**
 * An empty `display_status` falls through to `status`. With neither, the result is '', which
 * matches no case below, so the list offers only 'view'.
 */
const statusOf = ({ display_status, status }: Proposal) => display_status || status || ''

/** What a partner can do with a proposal. Its page knows the contract, and so whether a signature is still missing. */
export function proposalActions(proposal: Proposal, place: 'list' | 'page'): ProposalAction[] {
  const status = statusOf(proposal)
  if (place === 'list') {
    if (status === 'Applied') return ['view', 'cancel', 'edit']
    return status === 'Pending'
      ? ['view', ...answers]
      : signing.includes(status)
        ? ['view', 'sign']
        : ['view']
  }
  const { rate_card_status = '', contract_required, contract } = proposal
  if (rate_card_status === 'Applied' || status === 'Pending') return answers
  // All three must hold: the contract is required, the status waits for the partner, and at least
  // one file is unsigned. Without any files nothing is offered.
  const isDue =
    isSet(contract_required) && signing.includes(rate_card_status) && contract?.files?.some(isUnsigned)
  return isDue ? ['sign'] : []
}

/**
 * Only campaign proposals have a page of their own; the rest share one, where a missing type
 * counts as 'RateCard'.
 */
export function proposalPage({ proposal_id, collaboration_type, display_status }: Proposal): NamedPage {
  if (collaboration_type === 'Campaign') return { name: 'proposal_detail', query: { proposal_id } }
  const section = display_status === 'Participating' ? 'tasks' : undefined
  return {
    name: 'collab_proposal_detail',
    query: { proposal_id, type: collaboration_type || 'RateCard', section },
  }
}

/** The page of an action that is done elsewhere. */
export function actionPage(action: ProposalAction, proposal: Proposal): NamedPage | undefined {
  const { proposal_id, collaboration_type } = proposal
  if (action === 'sign') return { name: 'collab_contract_sign', query: { id: proposal_id } }
  // Must come before the general case below, which would open the same page without `edit`.
  if (action === 'edit' && collaboration_type === 'Campaign')
    return { name: 'proposal_detail', query: { proposal_id, edit: 1 } }
  // `proposalPage` reads only `display_status`, so the fallback is written into it first: a row
  // with just `status: 'Participating'` still opens on its tasks.
  return action === 'view' || action === 'edit'
    ? proposalPage({ ...proposal, display_status: statusOf(proposal) })
    : undefined
}

/** Whom a counter-offer goes to: the one that the server names, else the proposal's brand. */
export const counterParty = (named: FromBrand['message_to'], { m_id, brand_uid, brand }: FromBrand) =>
  [named?.m_id, named?.uid, named?.uname, m_id, brand_uid, brand?.m_id, brand?.uid].find(
    (id) => id && id !== '0',
  )
