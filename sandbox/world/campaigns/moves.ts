/*
 * Keeps the statuses of campaign proposals: a table gives for each event the statuses it may start
 * from and the one it leads to, and a move changes status, time and log together. Reading is not
 * passive here, because `proposalsIn` first expires proposals with an overdue task, and the
 * lookups by campaign and by invitation are built on it. New proposals are added to the end of the
 * shared list, which gives them their ids.
 */
import type { CampaignInfluencer, ProposalStatus } from '@/brand/campaigns/proposals/proposals.api'
import { now, refuse, type World } from '~sandbox/core'
import type { Campaign } from './campaigns.records'
import { blankProposal, FIRST_PROPOSAL, proposals, type LogEntry, type Proposal } from './proposals.records'

/**
 * Approved, but not yet posted in full. Only these are looked at for missed deadlines.
 */
export const AT_WORK: ProposalStatus[] = ['Approved', 'DraftUploaded', 'DraftApproved']
/**
 * `Posted` is added for termination: a posted proposal can still be terminated, but it can no
 * longer expire.
 */
export const PARTICIPATING: ProposalStatus[] = [...AT_WORK, 'Posted']

/** By the event that the log gets. Any other move is refused. */
const moves = {
  Applied: { from: ['Invited', 'Declined'], to: 'Applied' },
  Edited: { from: ['Applied'], to: 'Applied' },
  InvitationDeclined: { from: ['Invited'], to: 'InvitationDeclined' },
  Declined: { from: ['Applied'], to: 'Declined' },
  Canceled: { from: ['Applied'], to: 'Canceled' },
  BrandCanceled: { from: ['Invited'], to: 'Canceled' },
  Approved: { from: ['Applied'], to: 'Approved' },
  DraftUpload: { from: AT_WORK, to: 'DraftUploaded' },
  ApproveDraft: { from: ['DraftUploaded'], to: 'DraftApproved' },
  Posted: { from: AT_WORK, to: 'Posted' },
  Paid: { from: ['Posted'], to: 'Paid' },
  Expired: { from: AT_WORK, to: 'Expired' },
  Terminated: { from: PARTICIPATING, to: 'Terminated' },
} satisfies Record<string, { from: ProposalStatus[]; to: ProposalStatus }>
export type Move = keyof typeof moves

/**
 * A status without a relation, such as `Applied`, keeps the proposal out of the influencers tab.
 */
type Names = [group?: string, list?: string, relation?: CampaignInfluencer['status']]
/** What a status is called: on the partner's cards, among the partner's lists, and in the influencers tab. */
const names: Record<ProposalStatus, Names> = {
  Invited: [undefined, undefined, 'Invited'],
  InvitationDeclined: [undefined, undefined, 'Declined'],
  Applied: ['Pending', 'pending'],
  Declined: ['Declined', 'declined', 'Declined'],
  Canceled: ['Canceled', 'canceled', 'Removed'],
  Approved: ['Participating', 'to_be_posted', 'Relationship'],
  DraftUploaded: ['Participating', 'to_be_posted', 'Relationship'],
  DraftApproved: ['Participating', 'to_be_posted', 'Relationship'],
  Posted: ['Participating', 'to_be_paid', 'Relationship'],
  Paid: ['Completed', 'completed', 'Relationship'],
  Expired: ['Expired', 'expired', 'Relationship'],
  Terminated: ['Terminated', 'terminated', 'Terminated'],
}
export function namesOf({ status }: Pick<Proposal, 'status'>) {
  const [group, list, relation] = names[status]
  return { group, list, relation }
}

/**
 * Puts the entry in front, so the log stays newest first. `more` is spread last and can override
 * the event or the time.
 */
export const writeLog = (proposal: Proposal, event: string, more?: Partial<LogEntry>) =>
  void proposal.log.unshift({ event, created_time: now(), ...more })

/**
 * Changes nothing itself, so a payment can be checked before its bill is written and the move made
 * later.
 */
export function checkMove({ status }: Proposal, event: Move) {
  if (!(moves[event].from as string[]).includes(status))
    refuse(1, 'This proposal has changed meanwhile. Load the page again.')
}

/**
 * The check comes first, so a refused move leaves status, time and log as they were. `Edited`
 * leads from `Applied` to `Applied` but still renews `changed`.
 */
export function move(proposal: Proposal, event: Move, more?: Partial<LogEntry>) {
  checkMove(proposal, event)
  Object.assign(proposal, { status: moves[event].to, changed: now() })
  writeLog(proposal, event, more)
}

/** All proposals, the oldest first; those whose partner let a deadline pass have expired. */
export function proposalsIn(world: World) {
  const all = world.get(proposals)
  for (const proposal of all.filter(({ status }) => AT_WORK.includes(status))) {
    // The task's status decides which deadline counts: `post` once the draft is approved, `review`
    // while a draft is still owed. Tasks that await review or are completed are not late.
    const late = proposal.tasks.filter(({ status, review, post }) =>
      status === 'to_be_posted'
        ? post < now()
        : ['unstarted', 'to_be_revised'].includes(status) && review < now(),
    )
    for (const task of late) {
      // Has to read the status before the next line overwrites it. A missed post gets no entry of
      // its own.
      if (task.status !== 'to_be_posted') writeLog(proposal, 'DraftExpired', { event_id: task.id })
      task.status = 'expired'
    }
    // One move however many tasks are late. It takes the proposal out of `AT_WORK`, so the next
    // read does not expire it again.
    if (late.length) move(proposal, 'Expired')
  }
  return all
}

export const proposalsOf = (world: World, { fields }: Campaign) =>
  proposalsIn(world).filter(({ campaign }) => campaign === fields.id)

/**
 * Undefined once the invitation has been answered or withdrawn.
 */
export const invitationOf = (world: World, campaign: Campaign, uid: number) =>
  proposalsOf(world, campaign).find((one) => one.uid === uid && one.status === 'Invited')

/** A proposal begins as an application or an invitation. */
export function begin(world: World, campaign: Campaign, uid: number, status: 'Applied' | 'Invited') {
  const all = world.get(proposals)
  // The id follows from the length: with 34 proposals in the list the next is 500_035. This stays
  // unique only while none is removed.
  const blank = blankProposal(FIRST_PROPOSAL + all.length, campaign, uid, now())
  const proposal: Proposal = { ...blank, status, wasInvited: status === 'Invited' }
  // There is no earlier status to move from, so the first log entry is written directly.
  writeLog(proposal, status)
  all.push(proposal)
  return proposal
}

/**
 * Inviting twice gives the open invitation back; after an answer a new proposal begins.
 */
export const invite = (world: World, campaign: Campaign, uid: number) =>
  invitationOf(world, campaign, uid) ?? begin(world, campaign, uid, 'Invited')
