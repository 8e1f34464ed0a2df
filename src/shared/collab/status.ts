/*
 * Maps the back end's status strings to wording, tones, next actions and attention chips. Proposal
 * and task statuses sit in two tables, and the shared lookups try the proposal's first.
 * `displayStatus` settles which of a proposal's status fields counts, and the chips are matched
 * against its result. The revision helpers at the end work from drafts and fall back to a default
 * by partner type.
 */
import type { RunMode } from '@/core/runMode'
import { type CollabProposal, type CollabTask, type Draft, numberOf } from './records'
import type { CollabKey } from './terms'
import { collabText } from './texts'

export type Tone = 'ok' | 'warn' | 'bad' | 'info' | 'muted'

/** By the back end's own spelling. A side that never meets a status has no tone for it. */
const statuses: Record<string, [key: CollabKey, partner: Tone, brand?: Tone]> = {
  Applied: ['COLLAB_STATUS_APPLIED', 'warn', 'warn'],
  Pending: ['COLLAB_STATUS_PENDING', 'warn', 'warn'],
  Canceled: ['COLLAB_STATUS_CANCELED', 'muted', 'muted'],
  'Brand Declined': ['COLLAB_STATUS_BRAND_DECLINED', 'bad'],
  Declined: ['COLLAB_STATUS_DECLINED', 'bad', 'bad'],
  'Partner Declined': ['COLLAB_STATUS_PARTNER_DECLINED', 'bad', 'bad'],
  'Sign Required': ['COLLAB_STATUS_SIGN_REQUIRED', 'info', 'warn'],
  'Pending Brand Signature': ['COLLAB_STATUS_PENDING_BRAND_SIGN', 'info'],
  'Pending Partner Signature': ['COLLAB_STATUS_PENDING_PARTNER_SIGN', 'info', 'warn'],
  'Pending Payment': ['COLLAB_STATUS_PENDING_PAYMENT', 'warn'],
  'Payment Required': ['COLLAB_STATUS_PAYMENT_REQUIRED', 'warn', 'warn'],
  Participating: ['COLLAB_STATUS_PARTICIPATING', 'ok'],
  'Draft Pending': ['COLLAB_STATUS_DRAFT_PENDING', 'warn', 'warn'],
  'Draft uploaded': ['COLLAB_STATUS_DRAFT_UPLOADED', 'warn', 'warn'],
  'Draft Approved': ['COLLAB_STATUS_DRAFT_APPROVED', 'ok', 'ok'],
  'Content Posted': ['COLLAB_STATUS_CONTENT_POSTED', 'ok', 'ok'],
  Completed: ['COLLAB_STATUS_COMPLETED', 'ok', 'ok'],
}

/** In the order of their filter, each with what the partner does next. */
export const taskStatuses: Record<string, [key: CollabKey, tone: Tone, action?: CollabKey]> = {
  Pending: ['COLLAB_TASK_PENDING', 'warn'],
  unstarted: ['COLLAB_TASK_UNSTARTED', 'muted', 'COLLAB_SUBMIT_DRAFT'],
  awaiting_review: ['COLLAB_TASK_AWAITING_REVIEW', 'warn', 'COLLAB_UPDATE_DRAFT'],
  to_be_revised: ['COLLAB_TASK_TO_BE_REVISED', 'warn', 'COLLAB_UPDATE_DRAFT'],
  to_be_posted: ['COLLAB_TASK_TO_BE_POSTED', 'info', 'COLLAB_SUBMIT_POST'],
  completed: ['COLLAB_TASK_COMPLETED', 'ok', 'COLLAB_UPDATE_POST'],
  expired: ['EXPIRED', 'muted'],
}

/** Of a proposal or of a task. */
export function statusText(status: string) {
  // `Pending` is in both tables and reads here as COLLAB_STATUS_PENDING; COLLAB_TASK_PENDING is
  // reached only by reading `taskStatuses` directly. A status in neither table is returned as it
  // came.
  const key = (statuses[status] ?? taskStatuses[status])?.[0]
  return key ? collabText(key) : status
}

/**
 * Index 2 holds the brand's tone and 1 the partner's, which an empty side gets too.
 * `Participating` has no brand tone and no task entry, so for a brand it ends as `muted`.
 */
export const collabTone = (status: string, side: RunMode | '') =>
  statuses[status]?.[side === 'brand' ? 2 : 1] ?? taskStatuses[status]?.[1] ?? 'muted'

/** Links can be changed until the whole collaboration is over. */
export const taskActionKey = ({ status = '', rate_card_status }: CollabTask) =>
  status === 'completed' && rate_card_status === 'Completed' ? undefined : taskStatuses[status]?.[2]

// prettier-ignore
export const statusFilters: Record<RunMode, string[]> = {
  brand: [
    'Applied', 'Canceled', 'Declined', 'Partner Declined', 'Sign Required', 'Pending Partner Signature',
    'Payment Required', 'Draft Pending', 'Draft uploaded', 'Draft Approved', 'Content Posted', 'Completed',
  ],
  partner: [
    'Applied', 'Pending', 'Declined', 'Brand Declined', 'Sign Required', 'Pending Partner Signature',
    'Pending Brand Signature', 'Pending Payment', 'Participating', 'Completed', 'Canceled',
  ],
}

/** The status that screens show and act on. */
export const displayStatus = (proposal: Partial<CollabProposal>) =>
  proposal.display_status ||
  (proposal.collaboration_type === 'RateCard' ? proposal.rate_card_status : proposal.status) ||
  ''

/**
 * `name` must equal the server's wording, as it is matched exactly. The chips without a `status`
 * appear only when the server names them: `displayStatus` gives '' at the least, never undefined,
 * so a missing status can't match.
 */
const chips: { name: string; key: string; text: CollabKey; status?: string }[] = [
  { name: 'Sign', key: 'sign', text: 'COLLAB_CHIP_SIGN', status: 'Sign Required' },
  { name: 'Pay', key: 'pay', text: 'COLLAB_CHIP_PAY', status: 'Payment Required' },
  { name: 'Review Draft', key: 'review', text: 'COLLAB_CHIP_REVIEW', status: 'Draft uploaded' },
  { name: 'Confirm Launch', key: 'launch', text: 'COLLAB_CHIP_LAUNCH', status: 'Content Posted' },
  { name: 'Add Tracking Code', key: 'tracking', text: 'COLLAB_CHIP_TRACKING' },
  { name: 'Coupon', key: 'coupon', text: 'COLLAB_CHIP_COUPON' },
]

/** What a proposal waits for from the brand: as the server says, or else by its status. */
export function collabAttentionChips(proposal: Partial<CollabProposal>) {
  // An empty list from the server counts as no answer, and the status decides instead: `Sign
  // Required` gives the one name `Sign`.
  const names = proposal.need_attention_chips?.length
    ? proposal.need_attention_chips
    : chips.filter(({ status }) => status === displayStatus(proposal)).map(({ name }) => name)
  // Blank names are dropped. A name that `chips` lacks is still shown, in the server's own words
  // and with an empty key.
  return names.filter(Boolean).map((name) => {
    const chip = chips.find((one) => one.name === name)
    return { key: chip?.key ?? '', label: chip ? collabText(chip.text) : name }
  })
}

/**
 * Both spellings mean the same wait. A missing draft is neither awaiting nor approved.
 */
export const isDraftAwaiting = (draft?: Draft) => draft?.status === 'await' || draft?.status === 'awaiting'
export const isDraftApproved = (draft?: Draft) => draft?.status === 'approved'

/**
 * Case is ignored, so "Influencer" gets 2 as well; a missing type gets 1.
 */
export const defaultRevisionChances = (partnerType?: string) =>
  partnerType?.toLowerCase() === 'influencer' ? 2 : 1

/**
 * The draft's own count goes before the proposal's, and the default comes in only when neither
 * gives a number. `??` matters here: a count of 0 is an answer, and `||` would pass over it and
 * hand out new chances. A count below zero, such as -1, is raised to 0.
 */
export const revisionChancesLeft = (
  { draft, revision_chance_left }: Pick<CollabProposal, 'draft' | 'revision_chance_left'>,
  partnerType?: string,
) =>
  Math.max(
    0,
    numberOf(draft?.revision_chance_left) ??
      numberOf(revision_chance_left) ??
      defaultRevisionChances(partnerType),
  )
