import { expect, it } from 'vitest'
import { isBackFromPaying, stepAfterSigning } from '../contract/nextStep'
import { proposalActions } from '../actions'
import { draftItems, postedItems } from './content'

it.each([
  ['Applied', 0, ['view', 'edit', 'cancel'], ['edit', 'cancel']],
  ['Sign Required', 0, ['view', 'sign'], ['view', 'sign']],
  ['Payment Required', '1', ['view', 'pay', 'tracking'], ['view', 'pay']],
  ['Draft uploaded', 0, ['view', 'review'], ['view', 'review']],
  ['Content Posted', 0, ['view', 'launch'], ['view', 'launch']],
  ['Pending Partner Signature', 0, ['view'], ['view']],
  ['Partner Declined', 0, ['view'], ['view', 'counter']],
])('%s with can_add_tracking %s', (rate_card_status, can_add_tracking, ...actions) => {
  const proposal = {
    proposal_id: 1,
    tasks: [],
    collaboration_type: 'RateCard',
    rate_card_status,
    can_add_tracking,
  }
  expect((['list', 'page'] as const).map((place) => proposalActions(proposal, place))).toEqual(actions)
})

const signed = { contract: { all_signed: true } }

it.each([
  [{ display_status: 'Sign Required' }, true, 'stay'],
  [{ display_status: 'Pending Partner Signature', contract: {} }, false, 'stay'],
  [{ rate_card_status: 'Payment Required', price: '150' }, false, 'pay'],
  [{ display_status: 'Payment Required', price: 0 }, false, 'leave'],
  [{ display_status: 'Draft Pending', ...signed }, false, 'leave'],
  [{}, true, 'leave'],
  [{}, false, 'stay'],
])('after a signature that answers %j (was paying: %s) the brand will %s', (answer, wasPaying, step) =>
  expect(stepAfterSigning(answer, {}, wasPaying)).toBe(step),
)

it.each([
  ['Draft Pending', true, true],
  ['Draft Pending', false, false],
  ['Payment Required', true, false],
])('arriving at %s (was paying: %s) leads on: %s', (display_status, wasPaying, leads) =>
  expect(isBackFromPaying({ display_status }, wasPaying)).toBe(leads),
)

it.each([
  ['Publisher', {}, 1, 'PUBLISHER'],
  ['Publisher', { revision_chance_total: '2', revision_chance_left: -3 }, 0, 'INFLUENCER'],
  ['Influencer', {}, 2, 'INFLUENCER'],
])("a %s's draft with %j has %d chances", (partner_type, chances, revisionLeft, wording) => {
  const tasks = [{ draft: { status: 'returned' } }, { draft: { status: 'await', ...chances } }]
  expect(draftItems({ tasks, partner_type })).toMatchObject([
    { title: 'Task 2', revisionLeft, reminder: `COLLAB_REVISION_FEEDBACK_${wording}` },
  ])
})

it('lists every posted link, and a completed task without one', () => {
  const contents = [{ content_url: 'a', likes: '3' }, { content_url: 'b' }]
  expect(
    postedItems({ tasks: [{ contents, likes: 9 }, { status: 'to_be_posted' }, { status: 'completed' }] }),
  ).toMatchObject([
    { url: 'a', likes: 3 },
    { url: 'b', likes: 9 },
    { title: 'Task 3', likes: 0, postedAt: '—' },
  ])
})
