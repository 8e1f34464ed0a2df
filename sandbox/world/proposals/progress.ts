/*
 * Carries out the steps that change a running proposal: signing, moving tasks, sending drafts
 * back, and the log entries that go with them. advance wraps a status move with its consequences,
 * while work moves a task first and then lets the states of all tasks decide the proposal's
 * status. Everything is changed in place on the stored records, so the checks come before the
 * writes.
 */
import {
  now,
  refuse,
  wholeAddress,
  type BrandCall,
  type MemberCall,
  type Mode,
  type World,
} from '~sandbox/core'
import type { LogEntry, Work } from '../campaigns/proposals.records'
import { addShipment } from '../campaigns/shipments'
import { draftIdOf, moveTask, type TaskMove } from '../campaigns/tasks'
import { partnerOf } from './cards'
import { checkMove, move, moveForTasks, type Move } from './moves'
import {
  addressOf,
  AT_WORK,
  couponOf,
  hasBegun,
  needsContract,
  type Proposal,
  type SignedFile,
  type Task,
} from './proposal'
import { cardProposals } from './proposals.records'

export const writeLog = (proposal: Proposal, event: string, more?: Partial<LogEntry>) =>
  void proposal.log.unshift({ event, created_time: now(), ...more })

/** Moves a proposal and logs the event. When its work begins, the samples are to be shipped and the coupon is asked for. */
export function advance(world: World, proposal: Proposal, name: Move, event?: string) {
  // Read before the move, which overwrites the status. Comparing before and after makes the
  // shipment and the coupon come up only on the step into begun work, be it the payment or an
  // acceptance with nothing to sign or pay.
  const hadBegun = hasBegun(proposal)
  move(proposal, name)
  if (event) writeLog(proposal, event)
  if (hadBegun || !hasBegun(proposal)) return
  const { id, free_products, card } = proposal
  if (free_products.length) addShipment(world, id, free_products, addressOf(card))
  proposal.coupons = couponOf(proposal)
}

export function sentFiles({ input }: MemberCall, proposal: Proposal): SignedFile[] {
  const files = input.raw<SignedFile[]>('files') ?? []
  // Refuses both mismatches: files where no contract is needed, and no files where one is.
  if (needsContract(proposal) !== files.length > 0)
    refuse(1, files.length ? 'This proposal needs no contract' : 'This proposal needs a contract')
  return files.map(({ file_url, file_name = '' }) => ({
    file_url: file_url || refuse(1, 'A file has no address'),
    file_name,
  }))
}

/** One file, once for each side. The proposal moves when a side has signed them all. */
export function sign(call: MemberCall, side: Mode, proposal: Proposal) {
  const { world, input } = call
  const name = side === 'brand' ? 'brandSigned' : 'partnerSigned'
  // Checked for every signature, since the move itself runs only after a side's last one.
  // Otherwise a name could be written under a proposal that can no longer be signed.
  checkMove(proposal, name)
  // Several files may share one address, so all matches are kept and each call signs the first
  // that this side has not signed.
  const named = proposal.files.filter(
    ({ file_url }) => wholeAddress(call, file_url) === input.text('file_url'),
  )
  if (!named.length) refuse(1, 'This file is not part of the contract')
  const file = named.find((one) => !one[side]) ?? refuse(1, 'You have signed this file already')
  file[side] = input.text('signature').trim() || refuse(1, 'The signature is missing')
  if (proposal.files.every((one) => one[side]))
    advance(world, proposal, name, side === 'brand' ? 'MerchantSign' : 'MediaSign')
}

/** Moves a task, and its proposal with it. Links can be changed until the launch. */
export function work(proposal: Proposal, task: Task, event: TaskMove, change?: Partial<Work>) {
  const isAtWork = AT_WORK.includes(proposal.status)
  // "Content Posted" is let through so that links can still change. In any other status outside
  // the work this check is bound to fail, and it is called for its refusal.
  if (!isAtWork && proposal.status !== 'Content Posted') checkMove(proposal, 'draftWaits')
  moveTask(task, event, change)
  writeLog(proposal, event, { event_id: task.id })
  // After posting, the task changes but the proposal stays at "Content Posted".
  if (isAtWork) move(proposal, moveForTasks(proposal.tasks.map(({ status }) => status)))
}

export const tasksAmong = (all: Proposal[]) =>
  all.flatMap((proposal) => proposal.tasks.map((task) => ({ proposal, task })))

export const cardDraft = ({ world, brand }: BrandCall, id: number) =>
  tasksAmong(world.get(cardProposals)).find(
    ({ proposal, task }) => proposal.brand === brand.id && draftIdOf(task) === id,
  )

/**
 * How often a draft may be sent back: twice for an influencer, once for other partners.
 */
export const chancesOf = (world: World, { uid }: Proposal) =>
  partnerOf(world, uid).kind === 'influencer' ? 2 : 1

/** A chat message that names a draft sends it back, which uses one of its chances. */
export function returnCardDraft(call: BrandCall, uid: number, feedback: string) {
  const found = cardDraft(call, call.input.number('influencer_campaign_draft_id'))
  // Also ends here when no draft was found, so a message without a matching draft of this partner
  // changes nothing.
  if (found?.proposal.uid !== uid) return
  const { proposal, task } = found
  if (task.returns >= chancesOf(call.world, proposal)) refuse(1, 'RATE_CARD_NO_REVISION_CHANCE')
  work(proposal, task, 'DraftReturn', { feedback })
  // Counted after the move, so a refused return uses up no chance. An influencer's draft goes from
  // 0 to 1 to 2, and a third return is refused above.
  task.returns++
}
