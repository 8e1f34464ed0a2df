// @vitest-environment node
import { expect, it } from 'vitest'
import { campaigns } from './campaigns.records'
import { begin, move } from './moves'
import { type TaskMove, work } from './tasks'
import { worldNamed } from '~sandbox/core/world'

/**
 * Shared by all the cases; each of them begins a proposal of its own, so none sees the tasks of
 * another.
 */
const world = worldNamed('tasks')

/** The moves of each of a proposal's two tasks. */
function after(...ways: TaskMove[][]) {
  const proposal = begin(world, world.get(campaigns)[0]!, 18224, 'Applied')
  // A new proposal has no tasks, so two are set by hand. Two are needed to show how the slower one
  // holds the proposal back.
  proposal.tasks = [1, 2].map((id) => ({
    id,
    task: id,
    platform: 'X',
    review: 1,
    post: 2,
    status: 'unstarted',
    posts: [],
  }))
  // Work on a draft can only start from an approved proposal.
  move(proposal, 'Approved')
  // All moves of the first task run before those of the second.
  ways.forEach((way, nth) => way.forEach((event) => work(proposal, proposal.tasks[nth]!, event)))
  // The second task shows only through its effect on the proposal's status.
  return [proposal.tasks[0]!.status, proposal.status]
}
const approved: TaskMove[] = ['DraftUpload', 'ApproveDraft']
const posted: TaskMove[] = [...approved, 'ContentUpload']

// In the third case one draft is approved while the other awaits review, so the proposal stays at
// `DraftUploaded`. Only the last case completes both tasks and reaches `Posted`.
it.each<[TaskMove[], TaskMove[], string, string]>([
  [['DraftUpload', 'DraftReturn'], [], 'to_be_revised', 'DraftUploaded'],
  [['DraftUpload', 'DraftReturn', 'DraftUpdate'], [], 'awaiting_review', 'DraftUploaded'],
  [['DraftUpload'], approved, 'awaiting_review', 'DraftUploaded'],
  [approved, [], 'to_be_posted', 'DraftApproved'],
  [posted, approved, 'completed', 'DraftApproved'],
  [posted, [...posted, 'ContentUpdate'], 'completed', 'Posted'],
])('after %j and %j the first task is %s and the proposal %s', (first, second, ...states) =>
  expect(after(first, second)).toEqual(states),
)

// The check spans the whole way, so the steps before the last have to be allowed ones, or a case
// would pass for the wrong reason.
it.each<[TaskMove[]]>([
  [['ApproveDraft']],
  [['DraftUpload', 'ContentUpload']],
  [['DraftUpload', 'DraftReturn', 'ApproveDraft']],
  [[...approved, 'DraftReturn']],
])('refuses the last of %j', (way) => expect(() => after(way)).toThrow())
