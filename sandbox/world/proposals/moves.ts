/*
 * Holds the rules for a proposal's status: which moves exist, from where each may start and where
 * it leads. Callers go through move, or ask checkMove first when they have to refuse before doing
 * other work. moveForTasks picks the move that fits the states of the tasks, and the word tables
 * turn the resulting status into what each side reads.
 */
import { now, refuse, type Mode } from '~sandbox/core'
import { AT_WORK, needsContract, priceOf, type Proposal, type Status, type Task } from './proposal'

/**
 * A price of 0 skips payment, so the work can start at once.
 */
const toPay = (proposal: Proposal): Status => (priceOf(proposal) ? 'Payment Required' : 'Draft Pending')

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
  draftsDue: [AT_WORK, () => 'Draft Pending'],
  draftWaits: [AT_WORK, () => 'Draft uploaded'],
  draftsApproved: [AT_WORK, () => 'Draft Approved'],
  allPosted: [AT_WORK, () => 'Content Posted'],
  launch: [['Content Posted'], () => 'Completed'],
} satisfies Record<string, [from: Status[], to: (proposal: Proposal) => Status]>
export type Move = keyof typeof moves

export function checkMove(proposal: Proposal, name: Move) {
  // The wider type lets includes() take any status, as each entry in the table has a narrower one.
  const from: Status[] = moves[name][0]
  if (!from.includes(proposal.status))
    refuse(1, `This cannot be done any more: the proposal is "${proposal.status}"`)
}

export function move(proposal: Proposal, name: Move) {
  checkMove(proposal, name)
  // The target is worked out from the proposal as it still stands. If the partner signs first, the
  // status stays "Sign Required" and only the flag below records it; the brand's signature then
  // finds the flag and leads on to payment. If the brand signs first, the partner's signature
  // starts from "Pending Partner Signature" and leads there itself.
  proposal.status = moves[name][1](proposal)
  if (name === 'accept') proposal.approved_time = now()
  if (name === 'partnerSigned') proposal.hasPartnerSigned = true
}

/**
 * Statuses without an entry, such as Completed, read the same for the partner.
 */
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
  return status === 'Sign Required' && hasPartnerSigned
    ? 'Pending Brand Signature'
    : (partnerWords[status] ?? status)
}

/**
 * A status without an entry gives undefined, which the flatMap below drops along with the chips
 * that came out false.
 */
const chips: Partial<Record<Status, string>> = {
  'Sign Required': 'Sign',
  'Payment Required': 'Pay',
  'Draft uploaded': 'Review Draft',
  'Content Posted': 'Confirm Launch',
}

/** What waits for the brand. */
export const attentionChips = ({ status, coupons }: Proposal, lacksTracking: boolean) =>
  [
    chips[status],
    lacksTracking && 'Add Tracking Code',
    coupons.some((one) => one.status === 'pending') && 'Coupon',
  ].flatMap((chip) => chip || [])

/** The move that follows when a task has moved. */
export function moveForTasks(states: Task['status'][]): Move {
  // One waiting draft outweighs everything else, even tasks that are completed.
  if (states.includes('awaiting_review')) return 'draftWaits'
  if (states.every((state) => state === 'completed')) return 'allPosted'
  const isApproved = states.some((state) => state === 'to_be_posted' || state === 'completed')
  // A single approved task is enough while others are unstarted, but one draft sent back returns
  // the proposal to "Draft Pending".
  return isApproved && !states.includes('to_be_revised') ? 'draftsApproved' : 'draftsDue'
}
