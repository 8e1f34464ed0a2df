/*
 * Maps each proposal status to its label, its tag colour and the actions its row offers, and turns
 * what a partner asks for into short chips. The table is plain data, so a change to what can be
 * done in a status is made there.
 */
import { asksOf, type ProposalPay } from '@/shared/commission/proposalPay'
import type { ProposalStatus } from './proposals.api'
import { t } from './texts'

/**
 * The table's `satisfies` clause checks against this union: an action not named here, or a status
 * left out, fails to compile.
 */
export type RowAction = 'approve' | 'decline' | 'withdraw' | 'contents' | 'pay' | 'bonus' | 'report'

/** In the order of the filter. */
export const statuses = {
  Applied: { text: 'CAMP_PROPOSAL_KEY19', type: 'warning', actions: ['approve', 'decline'] },
  Declined: { text: 'CAMP_PROPOSAL_KEY20', type: 'danger', actions: [] },
  Approved: { text: 'CAMP_PROPOSAL_KEY21', type: 'success', actions: [] },
  Invited: { text: 'CAMP_PROPOSAL_KEY22', type: 'warning', actions: ['withdraw'] },
  InvitationDeclined: { text: 'CAMP_PROPOSAL_KEY23', type: 'danger', actions: [] },
  DraftUploaded: { text: 'CAMP_PROPOSAL_KEY48', type: 'warning', actions: ['contents'] },
  DraftApproved: { text: 'CAMP_PROPOSAL_KEY50', type: 'success', actions: ['contents'] },
  Posted: { text: 'CAMP_PROPOSAL_KEY24', type: 'warning', actions: ['contents', 'pay'] },
  Expired: { text: 'CAMP_PROPOSAL_KEY25', type: 'info', actions: [] },
  Paid: { text: 'CAMP_PROPOSAL_KEY26', type: 'success', actions: ['contents', 'bonus'] },
  Terminated: { text: 'CAMP_PROPOSAL_KEY27', type: 'info', actions: [] },
  Canceled: { text: 'CAMP_PROPOSAL_KEY29', type: 'info', actions: [] },
} as const satisfies Record<ProposalStatus, { text: string; type: string; actions: RowAction[] }>

/**
 * Chips keep a fixed order: commission, free sample, gift card, price. What isn't asked for gives
 * a falsy entry, which `flatMap` swaps for an empty list and so drops; a proposal with only
 * samples and a price yields two chips.
 */
export function payoutChips(proposal: ProposalPay, sign: string) {
  const { price, cps, gift, hasSamples } = asksOf(proposal, sign)
  return [
    cps && `${t('CAMP_CREATE_CPS')} ${cps.value} ${cps.unit}`,
    hasSamples && t('FREE_SAMPLE'),
    gift && t('CAMP_PROPOSAL_GIFT_CARD'),
    price && `${t('PROPOSAL_PRICE')} ${price.value} ${price.unit}`,
  ].flatMap((chip) => chip || [])
}
