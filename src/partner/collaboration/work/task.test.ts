/*
 * Checks three decisions about a task: the reminder for its deadline, the button it offers, and
 * the list its links are read from.
 */
import { expect, it } from 'vitest'
import type { CollabTask } from '@/shared/collab/records'
import { campaignWords } from '../campaigns/proposalDetail/tasks'
import { buttonOf, type Entry, linksOf, reminderOf } from './task'

const HOUR = 3600
/**
 * In seconds, like the deadlines; `reminderOf` takes the current time in milliseconds, hence the
 * factor of 1000 in the call.
 */
const NOW = 1_000_000

// Days are rounded, not cut: 36 hours late is 1.5 days and reads 2, and 12 hours left is 0.5 and
// reads 1. The post deadline lies 48 hours after the review, so 12 hours becomes 60, or 2.5 days,
// and reads 3.
it.each([
  ['unstarted', -36, '2 days late for review'],
  ['unstarted', 12, '1 days left for review'],
  ['unstarted', 0, '0 days left for review'],
  ['to_be_posted', 12, '3 days left for post'],
  ['awaiting_review', -36, 'Please wait for brand to review'],
  ['completed', -36, ''],
])('a task that is %s, with its draft due in %i hours: "%s"', (status, hours, text) => {
  const review = NOW + hours * HOUR
  const task = { status, deadline_review_time: review, deadline_post_time: review + 48 * HOUR }
  expect(reminderOf(task, campaignWords, NOW * 1000)).toBe(text)
})

const draft = { type: 'file', url: '/a.png' } as const
/**
 * The URL is still empty, yet an entry that has been started is enough to offer the submit button.
 */
const typed: Entry = { type: 'url', url: '', file_name: '' }

// A posting task ignores a typed draft, and "removed" brings back the upload button even where a
// stored draft exists.
it.each<[CollabTask, Entry, string | undefined]>([
  [{ status: 'unstarted' }, undefined, 'UPLOAD_DRAFT'],
  [{ status: 'unstarted' }, typed, 'TRANS_MANUAL_SUBMIT'],
  [{ status: 'to_be_revised', draft }, undefined, 'UPDATE_DRAFT'],
  [{ status: 'awaiting_review', draft }, 'removed', 'UPLOAD_DRAFT'],
  [{ status: 'to_be_posted', draft }, typed, 'SUBMIT_POST'],
  [{ status: 'completed' }, undefined, 'UPDATE_POST'],
  [{ status: 'completed', rate_card_status: 'Completed' }, undefined, undefined],
  [{ status: 'expired', draft }, typed, undefined],
])('%j with %j offers %s', (task, entry, button) => expect(buttonOf(task, entry)).toBe(button))

// `post` holds only an empty URL, so the search moves on to `contents`, where the entry without
// any link is skipped.
it('reads the links from the first list that has any', () =>
  expect(linksOf({ post: [{ url: '' }], contents: [{ url: 'a' }, {}, { content_url: 'b' }] })).toEqual([
    'a',
    'b',
  ]))
