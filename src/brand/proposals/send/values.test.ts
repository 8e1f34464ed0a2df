/*
 * Opens stored proposals with valuesOf and checks what termsOf, totalOf and proposalProblems make
 * of the values, so reading and sending are tested as a pair. The clock and the brand's zone are
 * fixed, because days are cut in that zone. The cases share one card and one task and change just
 * the fields that matter to them.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setRunMode } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { readProposal } from '@/shared/collab/records'
import { byPath } from '@/shared/forms/problems'
import type { ProposalDetail } from '../proposals.api'
import { proposalProblems, termsOf, totalOf } from './terms'
import { type ProposalValues, valuesOf } from './values'

beforeEach(() => {
  // Has to come before useBrandStore, which needs an active Pinia.
  setActivePinia(createPinia())
  setRunMode('brand')
  vi.spyOn(useBrandStore(), 'timezone', 'get').mockReturnValue({ name: 'America/New_York' } as never)
  // In New York it is still 22:00 on 4 March, so a day wrongly taken from UTC would show up as the
  // 5th.
  vi.setSystemTime('2026-03-05T03:00Z')
})
// Gives the real clock back, so that the fixed date doesn't reach the next test.
afterEach(() => void vi.useRealTimers())

/**
 * Unix seconds, where Date.parse gives milliseconds.
 */
const at = (time: string) => Date.parse(time) / 1000
const reel = { channel_id: 5, deliverable: 'Reel', price: 350 }
/**
 * Story stands before Reel here, which lets the tests see that picked entries move to the front.
 */
const card = { id: 1, rate_card_id: 1, deliverables: [{ ...reel, deliverable: 'Story', price: 90 }, reel] }
/**
 * The review days span the change to summer time on 8 March, hence the two offsets. The price is 0
 * because that is what goes out without a flat fee.
 */
const task = {
  ...reel,
  price: 0,
  deadline_for_review_start: at('2026-03-06T00:00-05:00'),
  deadline_for_review_end: at('2026-03-09T23:59:59-04:00'),
  deadline_to_post_start: at('2026-03-20T00:00-04:00'),
  deadline_to_post_end: at('2026-03-20T23:59:59-04:00'),
}
/**
 * Fields in more replace the defaults whole, tasks included.
 */
const opened = (more: Partial<ProposalDetail> = {}) =>
  valuesOf(card, { proposal_id: 7, collaboration_models: ['Flat Fee'], tasks: [task], ...more })

// The coupon runs from 6 to 9 March, which is 4 days although only 95 hours long. Its discount of
// 0 must survive as a value. The card's Story is not picked, so it must not be sent.
it('sends a proposal again as it was, in whole days over a change of the clocks', () => {
  const terms = {
    collaboration_models: ['CPAi'],
    commission_rate: 2.5,
    coupon_enabled: 1,
    coupon_discount: 0,
    coupon_duration: 4,
    coupon_duration_start: task.deadline_for_review_start,
    coupon_duration_end: task.deadline_for_review_end,
    enable_content_rights: 1,
    content_rights: { price: 0, duration: 30, channels: ['Print'] },
    creatives: { text: [], image: [{ creative_id: 3 }], video: [] },
  }
  expect(termsOf(opened(terms))).toEqual({ ...terms, deliverables: [task] })
})

// Both offers are "Custom" on channel 5, so just the custom name tells them apart. The base price
// of 900 shows that the task found its offer on the card.
it('orders a deliverable of the partner by its own name, and knows it again', () => {
  const hour = { channel_id: 5, deliverable: 'Custom', custom_name: 'Live hour', price: 900 }
  const other = { ...hour, custom_name: 'Dog walk' }
  const tasks = [{ ...task, deliverable: 'Custom', custom_name: 'Live hour' }]
  const proposal = readProposal({ proposal_id: 7, collaboration_models: ['Flat Fee'], tasks })
  const values = valuesOf({ ...card, deliverables: [other, hour] }, proposal)
  expect(values.entries).toMatchObject([
    { deliverable: 'Live hour', base_price: 900, selected: true },
    { deliverable: 'Dog walk', selected: false },
  ])
  expect(termsOf(values).deliverables).toMatchObject([{ deliverable: 'Live hour' }])
})

// With the flat fee, 80 and 20 for the rights make 100. Under CPAi the 20 remain and the
// deliverable goes out at 0.
it('pays the deliverables only with a flat fee, and keeps their prices for it', () => {
  const values = opened({
    tasks: [{ ...task, price: 80 }],
    enable_content_rights: 1,
    content_rights: { price: 20 },
  })
  expect([totalOf(values), termsOf(values).deliverables[0]!.price]).toEqual([100, 80])
  values.models = ['CPAi']
  expect([totalOf(values), termsOf(values).deliverables[0]!.price]).toEqual([20, 0])
})

// The first task has no channel and takes channel 5 and the price of 350 from the card. That makes
// it the same entry as the second task, and the first one stays.
it("lists each pick once, then the card's others; a pick without days takes the proposal's", () =>
  expect(
    opened({ tasks: [{ deliverable: 'Reel' }, reel], deadline_to_post: task.deadline_to_post_end }).entries,
  ).toMatchObject([
    { channel_id: 5, selected: true, price: 350, review: [], post: ['2026-03-20', '2026-03-20'] },
    { deliverable: 'Story', selected: false },
  ]))

// A switch at 0 beats the discount of 10. Five days from today, 4 March, end on 8 March.
it.each<[Partial<ProposalDetail>, Partial<ProposalValues['coupon']>]>([
  [{ coupon_enabled: 0, coupon_offer: { discount: 10 } }, { enabled: false }],
  [
    { coupon_offer: { discount: '10', duration: 5 } },
    { enabled: true, discount: 10, days: ['2026-03-04', '2026-03-08'] },
  ],
  [
    { coupon_enabled: true, coupon_start: '2026-04-01', coupon_end: '2026-04-03' },
    { enabled: true, days: ['2026-04-01', '2026-04-03'] },
  ],
])('the coupon of %j', (proposal, coupon) => expect(opened(proposal).coupon).toMatchObject(coupon))

// Several cases have more than one problem, so they also hold the order of proposalProblems:
// without models and tasks, the models are named first. Under CPAi the reel needs no other price,
// so its missing review days come first.
it.each<[Partial<ProposalDetail>, string]>([
  [{ collaboration_models: [], tasks: [] }, 'models'],
  [{ tasks: [] }, 'entries'],
  [{ tasks: [reel], collaboration_models: ['CPAi'] }, 'entries.0.review'],
  [
    { tasks: [{ ...task, deadline_to_post_start: 1, deadline_to_post_end: at('2026-03-05T12:00Z') }] },
    'entries.0.post',
  ],
  [{ collaboration_models: ['Free Sample', 'CPAi'] }, 'products'],
  [{ collaboration_models: ['CPAi'], cps_amount: 0, coupon_enabled: 1 }, 'commission'],
  [{ coupon_enabled: 1, coupon_discount: 5 }, 'coupon.days'],
  [{ enable_content_rights: 1 }, 'rights.price'],
])('the first problem of %j is %s', (proposal, path) =>
  expect(byPath(proposalProblems(opened(proposal))).find(([, problem]) => problem)?.[0]).toBe(path),
)
