/*
 * Checks how a deliverable's deadlines, lateness, coupon and rights are read from records that
 * fill in different fields. The times are built in the local zone, as the expected texts are.
 */
import { expect, it } from 'vitest'
import type { CollabTask } from '../records'
import { agreedRights, couponFacts, deliverableRows, isOverdue, windowText } from './facts'

/**
 * Months count from 0, so 3 is April. The result is the last second of that day, in seconds as the
 * records have it.
 */
const april = (day: number) => new Date(2026, 3, day, 23, 59, 59).getTime() / 1000

// The row's own days beat the proposal's April 9, and a deadline for posting is ignored for the
// review. One second before midnight plus 3601 is 01:00 on the next day, and then the hour is
// shown too.
it.each<[CollabTask, number, string]>([
  [
    { deadline_for_review_start: april(1), deadline_for_review_end: april(3) },
    april(9),
    '04/01/2026 – 04/03/2026',
  ],
  [
    { deadline_for_review_start: april(1), deadline_for_review_end: april(3) + 3601 },
    0,
    '04/01/2026 – 04/04/2026 01:00',
  ],
  [{ deadline_for_review_end: april(3) }, april(9), '04/03/2026 – 04/03/2026'],
  [{ deadline_review_time: String(april(5)) }, april(9), '04/05/2026 – 04/05/2026'],
  [{ deadline_to_post_end: april(3) }, april(9), '04/09/2026 – 04/09/2026'],
  [{}, 0, '—'],
])('the review window of %j', (row, deadline_for_review, text) =>
  expect(windowText(row, 'review', { deadline_for_review })).toBe(text),
)

it.each<[CollabTask, boolean, boolean]>([
  [{ status: 'Pending' }, true, true],
  [{ status: 'unstarted', draft: { url: 'a.example' } }, false, true],
  [{ status: 'to_be_posted' }, false, true],
  [{ status: 'completed' }, false, false],
  [{ deadline_for_review_end: april(11), post_time: april(1) }, false, false],
])('after both deadlines %j is overdue for review: %s, for posting: %s', (task, ...overdue) => {
  // The case is spread last, so its fields replace these two deadlines. In the last case the
  // review ends on April 11, after the assumed now of April 10, and the post is already made.
  const row = { deadline_review_time: april(1), deadline_to_post_end: april(2), ...task }
  expect((['review', 'post'] as const).map((stage) => isOverdue(row, stage, april(10) * 1000))).toEqual(
    overdue,
  )
})

// A flag of 0 hides even a discount of 10, while 1 shows a coupon without terms. A start without
// an end gives no duration.
it.each([
  [{ coupon_enabled: '0', coupon_discount: 10 }, undefined],
  [{}, undefined],
  [{ coupon_discount: 10 }, { discount: '10%', duration: '' }],
  [{ coupon_offer: { duration: 30 } }, { discount: '', duration: '30 Days' }],
  [
    { coupon_enabled: 1, coupon_offer: { duration_start: april(1) } },
    { discount: '', duration: '' },
  ],
  [
    { coupon_offer: { start: april(1), end: april(2) } },
    { discount: '', duration: '04/01/2026 – 04/02/2026' },
  ],
])('the coupon of %j', (proposal, facts) => expect(couponFacts(proposal)).toEqual(facts))

it('falls back to the one task that a proposal names, and shows rights that carry terms', () => {
  expect(deliverableRows({ tasks: [], task: 'Reel', price: 150 })).toEqual([{ name: 'Reel', price: 150 }])
  expect(agreedRights({ enable_content_rights: 0, content_rights: { price: 5 } })).toEqual({ price: 5 })
  expect(agreedRights({ enable_content_rights: 0, content_rights: { channels: [] } })).toBeUndefined()
})
