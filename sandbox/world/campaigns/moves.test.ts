// @vitest-environment node
import { expect, it } from 'vitest'
import { worldNamed } from '~sandbox/core/world'
import { campaigns } from './campaigns.records'
import { begin, move, namesOf, proposalsIn, type Move } from './moves'

/**
 * Shared by all tests here; each call of `after` begins another proposal in it.
 */
const world = worldNamed('moves')
/**
 * The first event opens the proposal through `begin`; the others are applied to it in turn by
 * `move`.
 */
function after([first, ...events]: ['Applied' | 'Invited', ...Move[]]) {
  const proposal = begin(world, world.get(campaigns)[0]!, 18224, first)
  for (const event of events) move(proposal, event)
  return proposal
}
type Way = Parameters<typeof after>[0]

// Each row holds the events, the status they end in, and then the group, list and relation that
// `namesOf` gives. Undefined stands for a name that the status doesn't have.
it.each<[Way, string, ...(string | undefined)[]]>([
  [['Invited', 'InvitationDeclined'], 'InvitationDeclined', undefined, undefined, 'Declined'],
  [['Invited', 'BrandCanceled'], 'Canceled', 'Canceled', 'canceled', 'Removed'],
  [['Invited', 'Applied', 'Edited'], 'Applied', 'Pending', 'pending', undefined],
  [
    ['Applied', 'Declined', 'Applied', 'Approved'],
    'Approved',
    'Participating',
    'to_be_posted',
    'Relationship',
  ],
  [['Applied', 'Approved', 'Posted'], 'Posted', 'Participating', 'to_be_paid', 'Relationship'],
  [['Applied', 'Approved', 'Posted', 'Paid'], 'Paid', 'Completed', 'completed', 'Relationship'],
  [['Applied', 'Approved', 'Terminated'], 'Terminated', 'Terminated', 'terminated', 'Terminated'],
])('%j ends as %s, and each move is logged', (way, status, group, list, relation) => {
  const proposal = after(way)
  expect([proposal.status, namesOf(proposal)]).toEqual([status, { group, list, relation }])
  // The log has the latest event first, so it is reversed to compare it with the way.
  expect(proposal.log.map(({ event }) => event).reverse()).toEqual(way)
})

// The way runs inside the function given to `expect`, so that a refused move is caught there.
it.each<[Way]>([
  [['Invited', 'Approved']],
  [['Applied', 'Canceled', 'Approved']],
  [['Applied', 'Approved', 'Canceled']],
  [['Applied', 'Approved', 'Paid']],
  [['Applied', 'Approved', 'Posted', 'Paid', 'Paid']],
])('refuses the last of %j', (way) => expect(() => after(way)).toThrow())

it.each([
  ['unstarted', 'Expired'],
  ['awaiting_review', 'Approved'],
] as const)('a task that is %s after its deadline leaves the proposal %s', (status, outcome) => {
  const proposal = after(['Applied', 'Approved'])
  // The deadlines 1 and 2 are long past, so only the task's status decides the outcome.
  proposal.tasks = [{ id: 1, task: 1, platform: 'X', review: 1, post: 2, status, posts: [] }]
  // Called for its effect: reading the proposals is what lets the overdue one expire.
  proposalsIn(world)
  expect(proposal.status).toBe(outcome)
})
