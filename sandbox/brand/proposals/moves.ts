/*
 * Holds the rules for a proposal's status: which moves exist, where each may start and where it
 * leads. `move` checks the start, works out the new status from the proposal as it stands and
 * writes it; `checkMove` does the check alone, for callers that must know beforehand. The rest
 * puts the status into words for each side and names what the brand has to do next.
 */
import { now, refuse, type Mode } from '~sandbox/core'
import { needsContract, priceOf, type Proposal, type Status } from './proposals.records'

/**
 * A proposal that costs nothing skips payment and goes straight to the draft.
 */
const toPay = (proposal: Proposal): Status => (priceOf(proposal) ? 'Payment Required' : 'Draft Pending')
const atWork: Status[] = ['Draft Pending', 'Draft uploaded', 'Draft Approved']

/** Every way from one status to another. A signature counts here once it stands under all files. */
const moves = {
  edit: [['Applied'], () => 'Applied'],
  cancel: [['Applied'], () => 'Canceled'],
  decline: [['Applied'], () => 'Partner Declined'],
  accept: [['Applied'], (proposal) => (needsContract(proposal) ? 'Sign Required' : toPay(proposal))],
  brandSigned: [
    ['Sign Required'],
    (proposal) => (proposal.hasPartnerSigned ? toPay(proposal) : 'Pending Partner Signature'),
  ],
  partnerSigned: [
    ['Sign Required', 'Pending Partner Signature'],
    (proposal) => (proposal.status === 'Sign Required' ? 'Sign Required' : toPay(proposal)),
  ],
  pay: [['Payment Required'], () => 'Draft Pending'],
  draftWaits: [atWork, () => 'Draft uploaded'],
  draftsApproved: [atWork, () => 'Draft Approved'],
  allPosted: [atWork, () => 'Content Posted'],
  launch: [['Content Posted'], () => 'Completed'],
} satisfies Record<string, [from: Status[], to: (proposal: Proposal) => Status]>
export type Move = keyof typeof moves

/**
 * Changes nothing, so it can be called ahead of the real move.
 */
export function checkMove(proposal: Proposal, name: Move) {
  const from: Status[] = moves[name][0]
  if (!from.includes(proposal.status))
    refuse(1, `This cannot be done any more: the proposal is "${proposal.status}"`)
}

export function move(proposal: Proposal, name: Move) {
  checkMove(proposal, name)
  // The target is worked out while the old status still stands, which `partnerSigned` depends on.
  proposal.status = moves[name][1](proposal)
  if (name === 'accept') proposal.approved_time = now()
  // Signatures may come in either order. If the partner is first, the status stays "Sign Required"
  // and this flag lets `brandSigned` go on to payment. If the brand is first, "Pending Partner
  // Signature" leads there once the partner signs.
  if (name === 'partnerSigned') proposal.hasPartnerSigned = true
}

const partnerWords: Partial<Record<Status, string>> = {
  Applied: 'Pending',
  'Partner Declined': 'Declined',
  'Payment Required': 'Pending Payment',
  'Draft Pending': 'Participating',
  'Draft uploaded': 'Participating',
  'Draft Approved': 'Participating',
  'Content Posted': 'Participating',
}

/** Each side has its own words for where a proposal stands. */
export function displayStatusFor(side: Mode, { status, hasPartnerSigned }: Proposal) {
  if (side === 'brand') return status
  // The partner has signed and waits, while the brand still reads "Sign Required". A status
  // without its own words, such as "Completed", is shown as it is.
  return status === 'Sign Required' && hasPartnerSigned
    ? 'Pending Brand Signature'
    : (partnerWords[status] ?? status)
}

/**
 * A status missing here asks nothing of the brand and gives an empty list, which is how proposals
 * that need attention are told apart.
 */
const chips: Partial<Record<Status, string>> = {
  'Sign Required': 'Sign',
  'Payment Required': 'Pay',
  'Draft uploaded': 'Review Draft',
  'Content Posted': 'Confirm Launch',
}

/** What waits for the brand. */
export const attentionChips = ({ status }: Proposal) => (chips[status] ? [chips[status]] : [])
