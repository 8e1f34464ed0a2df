/*
 * Sample data for a brand's bulk invitations: single invites in one set of records, and the
 * batches they are sent in, with their failed rows, in another. Both belong to the popular brand
 * and are dated back from today.
 */
import type { BulkInviteBatch, BulkInviteFailure, BulkInviteRow } from '@/brand/partners/bulk/bulk.api'
import { daysAgo, popular, records } from '~sandbox/core'

const statuses = ['send_success', 'adopt', 'verifing', 'send_error', 'refuse', 'terminated']
const names = ['Ada', 'Jonas', 'Mei', 'Tariq', 'Elsa', 'Diego', 'Anong']

/** Newest first. */
export const bulkInvites = records('bulkInvites', (): (BulkInviteRow & { brand: number })[] =>
  Array.from({ length: 34 }, (_, nth) => {
    // Seven names against six statuses repeat as a pair only after 42 rows, more than the 34 here.
    // The row number keeps addresses apart: row 7 is ada7.
    const uname = names[nth % names.length]!
    const status = statuses[nth % statuses.length]!
    return {
      id: 8100 + nth,
      brand: popular,
      uname,
      email: `${uname.toLowerCase()}${nth}@writers.example`,
      uid: status.startsWith('send') ? '' : 68_000 + nth,
      status,
      invited_time: daysAgo(2 * nth + 1).unix(),
      subject: 'Would you join our programme?',
      content: '<p>Your readers would like what we make.</p>',
    }
  }),
)

export type Batch = Omit<BulkInviteBatch, 'fail_invited'> & {
  brand: number
  failures: Omit<BulkInviteFailure, 'id'>[]
}

/**
 * The id comes from the age, so two batches need different days. An empty file name makes the
 * batch a manual one.
 */
const batch = (
  days: number,
  file_name: string,
  success_invited: number,
  failed: number,
  status: number,
): Batch => ({
  id: 8200 + days,
  brand: popular,
  file_name,
  upload_method: file_name ? 'csv' : 'manual',
  success_invited,
  create_time: daysAgo(days).unix(),
  status,
  failures: Array.from({ length: failed }, (_, nth) => ({
    name: `Reader ${nth + 1}`,
    email: `reader${nth + 1}@nowhere`,
    fail_msg: 'This is not an e-mail address',
  })),
})

export const batches = records('inviteBatches', () => [
  batch(1, 'food-writers.csv', 3, 0, 0),
  batch(9, 'fair-visitors.csv', 28, 12, 1),
  batch(40, '', 3, 0, 1),
])
