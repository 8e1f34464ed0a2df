/*
 * Moves a proposal's tasks from the first draft to the published links, and shapes them for those
 * who read them. `work` is the way in for a change: it checks the proposal, lets `moveTask` check
 * and change the task, writes the log, and then works out the proposal's status from all of its
 * tasks. `handedIn` picks the move for an upload, and `returnDraft` finds the task by its draft's
 * id. Tasks are changed in place, so the steps after a move read the new status from the same
 * objects.
 */
import type { TaskStatus } from '@/partner/collaboration/campaigns/records'
import type { CollabTask } from '@/shared/collab/records'
import { now, refuse, wholeAddress, type BrandCall, type Call, type Input } from '~sandbox/core'
import { AT_WORK, move, proposalsIn, writeLog } from './moves'
import type { Proposal, ProposalTask, Work } from './proposals.records'

/** By the event that the log gets. Any other move is refused. */
const taskMoves = {
  DraftUpload: { from: ['unstarted'], to: 'awaiting_review' },
  DraftUpdate: { from: ['awaiting_review', 'to_be_revised'], to: 'awaiting_review' },
  DraftReturn: { from: ['awaiting_review'], to: 'to_be_revised' },
  ApproveDraft: { from: ['awaiting_review'], to: 'to_be_posted' },
  ContentUpload: { from: ['to_be_posted'], to: 'completed' },
  ContentUpdate: { from: ['completed'], to: 'completed' },
} satisfies Record<string, { from: TaskStatus[]; to: TaskStatus }>
export type TaskMove = keyof typeof taskMoves

/**
 * Callers go straight on after this call, so they count on `refuse` never returning.
 */
const refuseLate = () => refuse(1, 'This task has changed meanwhile. Load the page again.')

/**
 * The status is checked before anything is written, so a refused move leaves the task as it was.
 * `change` is copied first: it can't override the new status or the time.
 */
export function moveTask(task: Work, event: TaskMove, change?: Partial<Work>) {
  const { from, to } = taskMoves[event]
  if (!(from as string[]).includes(task.status)) refuseLate()
  Object.assign(task, change, { status: to, changed: now() })
}

/** The move that `upload_task` asks for, and what it brings. */
export function handedIn({ status }: Work, input: Input): [TaskMove, Partial<Work>] {
  const links = input.list('link')
  // Comes before the choice of a move, since drafts and posts alike need a link.
  if (!links.length) refuse(1, 'The link is missing')
  if (status === 'to_be_posted' || status === 'completed')
    return [status === 'completed' ? 'ContentUpdate' : 'ContentUpload', { posts: links }]
  const isFile = input.text('link_type') === 'file'
  // A plain link leaves this undefined on purpose: `Object.assign` copies undefined too, so a link
  // that replaces a file also removes the old name, and `workFields` says 'url' again.
  const fileName = isFile ? input.text('file_name') || refuse(1, "The file's name is missing") : undefined
  // A draft is one link, so the rest of the list is dropped here, while posts keep them all.
  return [status === 'unstarted' ? 'DraftUpload' : 'DraftUpdate', { draft: links[0], fileName }]
}

/**
 * Drafts have no ids of their own. Task 4101 has draft 1004101, and `brandsDraft` finds it by the
 * same sum.
 */
export const draftIdOf = ({ id }: Work) => id + 1_000_000

/** Draft and links, as the partner reads them. */
export const workFields = (call: Call, { id, status, draft, fileName, feedback, posts, changed }: Work) =>
  ({
    ...{ id, status, post_time: posts.length ? changed : 0 },
    draft: draft
      ? {
          type: fileName ? 'file' : 'url',
          url: wholeAddress(call, draft),
          file_name: fileName,
          feedback_msg: feedback,
        }
      : {},
    post: posts.map((content_url, nth) => ({ id: id * 100 + nth, content_url })),
  }) satisfies CollabTask

/**
 * The order of the tests matters. One draft in review or revision outweighs finished tasks; a mix
 * such as one completed and one unstarted fails the first three tests and ends as 'DraftApproved'.
 * An empty list would give 'Posted', as `every` holds for nothing.
 */
function statusOfTasks(states: TaskStatus[]) {
  if (states.every((state) => state === 'completed')) return 'Posted'
  if (states.some((state) => state === 'awaiting_review' || state === 'to_be_revised')) return 'DraftUploaded'
  return states.every((state) => state === 'unstarted') ? 'Approved' : 'DraftApproved'
}

/** Moves a task, and its proposal with it. Links can still be changed when the work is over. */
export function work(proposal: Proposal, task: ProposalTask, event: TaskMove, change?: Partial<Work>) {
  const isAtWork = AT_WORK.includes(proposal.status)
  if (!isAtWork && (event !== 'ContentUpdate' || proposal.status === 'Terminated')) refuseLate()
  // Goes before the log, so that a refused move leaves no entry there.
  moveTask(task, event, change)
  writeLog(proposal, event, { event_id: task.id })
  // Sees the move just made only if `task` is one of the objects in `proposal.tasks`, not a copy.
  const status = statusOfTasks(proposal.tasks.map((one) => one.status))
  // Changed links don't reopen a proposal whose work is over.
  if (!isAtWork || status === proposal.status) return
  if (status === 'Posted') move(proposal, 'Posted', { event_id: task.id })
  else Object.assign(proposal, { status, changed: now() })
}

export const tasksAmong = (all: Proposal[]) =>
  all.flatMap((proposal) => proposal.tasks.map((task) => ({ proposal, task })))

/**
 * Looks among this brand's proposals only; the id of another brand's draft finds nothing.
 */
export const brandsDraft = ({ world, brand }: BrandCall, id: number) =>
  tasksAmong(proposalsIn(world)).find(
    ({ proposal, task }) => proposal.brand === brand.id && draftIdOf(task) === id,
  )

/** A chat message that names one of the partner's drafts sends it back. */
export function returnDraft(call: BrandCall, uid: number, feedback: string) {
  const found = brandsDraft(call, call.input.number('influencer_campaign_draft_id'))
  // A draft of another partner, or none, is passed over without an error. One that isn't awaiting
  // review is refused in `moveTask`.
  if (found?.proposal.uid === uid) work(found.proposal, found.task, 'DraftReturn', { feedback })
}

/** A post's counts follow from its task, the same at each start. */
export function countsOf({ id }: Work, nth: number) {
  // Stays between 900 and 48,899. Task 1 with its first post gets 900 + 7919 = 8819 views, 529
  // likes and 35 comments.
  const views = 900 + ((id * 7919 + nth * 3301) % 48_000)
  return { views, likes: Math.round(views * 0.06), comments: Math.round(views * 0.004) }
}

/**
 * Post ids are built as in `workFields`, so both name a post alike: task 7 has 700, 701 and so on.
 * They stay unique up to 100 posts a task.
 */
export const postsOf = (call: Call, all: Proposal[]) =>
  tasksAmong(all).flatMap(({ proposal, task }) =>
    task.posts.map((content_url, nth) => ({
      proposal,
      task,
      post: {
        ...{ id: task.id * 100 + nth, content_url, task_id: task.id },
        ...countsOf(task, nth),
        cover_img: wholeAddress(call, `/sandbox/files/banner-${task.id % 2 ? 'home' : 'coffee'}.png`),
      },
    })),
  )
