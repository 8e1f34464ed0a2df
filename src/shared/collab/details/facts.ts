/*
 * Turns the loosely filled fields of proposals and their deliverables into what the details show:
 * deadline windows, lateness, rows, coupon and rights. Times become numbers first, with 0 for
 * none, and both the window and the lateness read them through `fieldsOf`. Where a value may stand
 * in several places, a fixed order decides.
 */
import { type Amount, formatDeadline, formatMDY } from '@/core/format'
import { isSet } from '@/core/session/records'
import { type CollabProposal, type CollabTask, isGiven } from '../records'
import { collabText } from '../texts'

type Proposal = Partial<CollabProposal>
type Stage = 'review' | 'post'

/** A range that is known by one day names that day twice. */
const daysText = (start: number, end: number) =>
  start || end ? `${formatMDY(start || end)} – ${formatDeadline(end || start)}` : collabText('COLLAB_DASH')

const timeOf = (time: Amount) => Number(time) || 0

const fieldsOf = (row: CollabTask, stage: Stage) =>
  (stage === 'review'
    ? [row.deadline_for_review_start, row.deadline_for_review_end, row.deadline_review_time]
    : [row.deadline_to_post_start, row.deadline_to_post_end, row.deadline_post_time]
  ).map(timeOf) as [start: number, end: number, single: number]

/** A deliverable's own days win over the proposal's. */
export function windowText(row: CollabTask, stage: Stage, proposal: Proposal) {
  const [start, end, single] = fieldsOf(row, stage)
  if (start || end) return daysText(start, end)
  // A single day goes in as the start with 0 as the end, and `daysText` then names it twice. The
  // proposal's deadline counts only when the row has no day at all.
  return daysText(
    single || timeOf(stage === 'review' ? proposal.deadline_for_review : proposal.deadline_to_post),
    0,
  )
}

function isDelivered({ status = '', draft, draft_time, post_time }: CollabTask, stage: Stage) {
  if (stage === 'post') return timeOf(post_time) > 0 || status === 'completed'
  const hasDraft = timeOf(draft_time) > 0 || Boolean(draft?.id || draft?.url || draft?.file_name)
  // Any status beyond these three counts as a draft handed in, so `to_be_posted` is never late for
  // review.
  return hasDraft || !['', 'unstarted', 'Pending'].includes(status)
}

export function isOverdue(row: CollabTask, stage: Stage, now = Date.now()) {
  const [, end, single] = fieldsOf(row, stage)
  const last = end || single
  // Deadlines are in seconds and `now` in milliseconds. Without a deadline `last` is 0 and nothing
  // is overdue.
  return last > 0 && last * 1000 < now && !isDelivered(row, stage)
}

export function deliverableRows({ deliverables, tasks, task, price }: Proposal): CollabTask[] {
  if (deliverables?.length) return deliverables
  return tasks?.length ? tasks : task ? [{ name: task, price }] : []
}

/** Nothing while the coupon is off; what the offer lacks is empty. */
export function couponFacts(proposal: Proposal) {
  // An offer replaces the flat fields as a whole: what it lacks isn't filled in from them.
  const offer = proposal.coupon_offer ?? {
    discount: proposal.coupon_discount,
    duration: proposal.coupon_duration,
    duration_start: proposal.coupon_duration_start,
    duration_end: proposal.coupon_duration_end,
  }
  const [start, end] = [timeOf(offer.duration_start || offer.start), timeOf(offer.duration_end || offer.end)]
  const hasDuration = Boolean(start && end) || isGiven(offer.duration)
  // A missing flag becomes NaN, which is neither 0 nor 1, so the discount or the duration decides
  // whether there is a coupon.
  const flag = Number(proposal.coupon_enabled ?? NaN)
  if (flag === 0 || (flag !== 1 && !isGiven(offer.discount) && !hasDuration)) return
  const duration = start || end ? daysText(start, end) : `${offer.duration} ${collabText('COLLAB_DAYS')}`
  return {
    discount: isGiven(offer.discount) ? `${offer.discount}%` : '',
    duration: hasDuration ? duration : '',
  }
}

export function agreedRights({ enable_content_rights, content_rights }: Proposal) {
  const rights = content_rights ?? {}
  const { price, duration, channels, enabled } = rights
  // A price of 0 counts as a term but an empty channel list doesn't. Terms show the rights even
  // when the flag is off.
  const hasTerms = isGiven(price) || isGiven(duration) || channels?.length || isSet(enabled)
  return isSet(enable_content_rights) || hasTerms ? rights : undefined
}
