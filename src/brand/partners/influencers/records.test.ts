/*
 * Pins down how an influencer's standing follows from the person's own status and from the
 * accounts, and how dates, figures, tags and follows are read. The cases are partial records with
 * just the fields that each function needs.
 */
import { expect, test } from 'vitest'
import { withFollow, withPersonFollow } from '../actions/follow'
import { programmeTags } from '../cells/tags'
import type { RelationshipStatus } from '../records'
import { formatMetric, getDateValue, invitingStatus, isAllBlocked, waitingAccounts } from './records'

/**
 * The position serves as the account's id, so the first one is 0. That also shows that an id of 0
 * isn't taken for a missing one.
 */
const accounts = (...statuses: RelationshipStatus[]) =>
  statuses.map((relationship_status, site_id) => ({ site_id, platform: 'x', relationship_status }))

// The person's own status decides where there is one; without it the accounts do. Two blocked
// accounts leave nothing to invite, but a single one that is not yet invited is enough.
test.each<[RelationshipStatus | undefined, RelationshipStatus[], boolean, string | undefined]>([
  ['joined', [], false, 'joined'],
  ['blocked', [], true, 'blocked'],
  [undefined, ['blocked', 'blocked'], true, undefined],
  [undefined, ['blocked', 'not_invited'], false, 'not_invited'],
])('%s with the accounts %j', (relationship_status, statuses, isBlocked, inviting) => {
  const influencer = { relationship_status, platforms: accounts(...statuses) }
  expect([isAllBlocked(influencer), invitingStatus(influencer)]).toEqual([isBlocked, inviting])
})

test('accounts count in both of their forms, and only waiting ones are answered', () => {
  expect(isAllBlocked({ platforms: { x: [{ id: 1, title: '', relationship_status: 'blocked' }] } })).toBe(
    true,
  )
  expect(waitingAccounts({ platforms: accounts('new_partners', 'joined', 'new_partners') })).toEqual([0, 2])
})

// A time of '0' counts as not set: 'joined' has no date then, while 'blocked' gives the
// `relationship_time` of 5. The text '7' comes back as a number.
test.each([
  ['joined', undefined],
  ['new_partners', 5],
  ['blocked', 5],
  ['invited', 7],
  ['declined', undefined],
] as const)('the date on %s', (tab, date) => {
  expect(
    getDateValue({ joined_time: '0', removed_time: '0', invite_time: '7', relationship_time: 5 }, tab),
  ).toBe(date)
})

test('figures are short', () => {
  // 1,250,000 is 1.25 million and is rounded up to one decimal. Zero is shown like a missing or
  // unreadable figure.
  expect([1_250_000, 1500, 999, 0, '', 'x'].map((value) => formatMetric(value))).toEqual([
    '1.3M',
    '1.5K',
    '999',
    '-',
    '-',
    '-',
  ])
})

test('tags come in any letter case, but for CC', () => {
  // Small 'cc' isn't recognised, so Amazon, which is named itself, is kept with an empty list.
  expect(programmeTags({ tag_name: 'Amazon, dtc, cc, WALMART ATTRIBUTION' }, true)).toEqual({
    Amazon: [],
    Walmart: ['PARTNER_TAG_WMT_ATTRIBUTION'],
    isDtc: true,
  })
})

test('a follow never lands on a channel or person of the same number', () => {
  expect(withFollow({ id: 7, follow: false }, { id: 7, follow: false, isPerson: true }).follow).toBe(false)
  expect(withPersonFollow({ uid: 7, is_follow: 0 }, { id: 7, follow: false }).is_follow).toBe(0)
  // The news carries the state from before the change, so `follow: false` sets `is_follow` to 1.
  // The ids match although one is text and the other a number.
  expect(
    withPersonFollow({ uid: 7, is_follow: 0 }, { id: '7', follow: false, isPerson: true }).is_follow,
  ).toBe(1)
})
