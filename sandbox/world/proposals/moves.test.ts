/*
 * Checks the status rules by running named moves on a bare proposal and reading what each side is
 * then shown. Further tables cover the moves that must be refused and the move that a set of task
 * states leads to.
 */
import { expect, it } from 'vitest'
import { displayStatusFor, move, moveForTasks, type Move } from './moves'
import type { Proposal } from './proposal'

function after(names: Move[], model = 'Flat Fee', price = 100) {
  // The cast stands in for a full record: the moves read only the status, the models, the prices
  // and the partner's signature flag. A rule that reads more needs more fields here.
  const proposal = { status: 'Applied', collaboration_models: [model], tasks: [{ price }] } as Proposal
  names.forEach((name) => move(proposal, name))
  return [displayStatusFor('brand', proposal), displayStatusFor('partner', proposal)]
}

/**
 * The shortest way to begun work for a proposal with a contract and a price.
 */
const paid: Move[] = ['accept', 'brandSigned', 'partnerSigned', 'pay']

it.each<[Move[], string, string]>([
  [['edit'], 'Applied', 'Pending'],
  [['cancel'], 'Canceled', 'Canceled'],
  [['decline'], 'Partner Declined', 'Declined'],
  [['accept'], 'Sign Required', 'Sign Required'],
  [['accept', 'partnerSigned'], 'Sign Required', 'Pending Brand Signature'],
  [['accept', 'brandSigned'], 'Pending Partner Signature', 'Pending Partner Signature'],
  [['accept', 'partnerSigned', 'brandSigned'], 'Payment Required', 'Pending Payment'],
  [paid, 'Draft Pending', 'Participating'],
  [[...paid, 'draftWaits'], 'Draft uploaded', 'Participating'],
  [[...paid, 'draftWaits', 'draftsApproved'], 'Draft Approved', 'Participating'],
  [[...paid, 'allPosted'], 'Content Posted', 'Participating'],
  [[...paid, 'allPosted', 'launch'], 'Completed', 'Completed'],
])('after %j the brand reads %s and the partner %s', (names, ...words) => expect(after(names)).toEqual(words))

// CPAi alone calls for no contract, so accepting leads straight to payment, or to the drafts when
// the price is 0.
it('skips signing without a contract, and paying without a price', () => {
  expect(after(['accept'], 'CPAi')[0]).toBe('Payment Required')
  expect(after(['accept'], 'CPAi', 0)[0]).toBe('Draft Pending')
})

// A throw at any step satisfies the check, so the moves before the last must be allowed ones for a
// row to prove its point.
it.each<Move[]>([
  ['cancel', 'accept'],
  ['accept', 'edit'],
  ['accept', 'cancel'],
  ['accept', 'pay'],
  [...paid, 'pay'],
  [...paid, 'launch'],
])('refuses the last of %s, %s…', (...names) => expect(() => after(names)).toThrow())

it.each([
  ['completed', 'awaiting_review', 'draftWaits'],
  ['to_be_posted', 'unstarted', 'draftsApproved'],
  ['to_be_posted', 'to_be_revised', 'draftsDue'],
  ['completed', 'completed', 'allPosted'],
] as const)('tasks that are %s and %s lead to %s', (one, other, name) =>
  expect(moveForTasks([one, other])).toBe(name),
)
