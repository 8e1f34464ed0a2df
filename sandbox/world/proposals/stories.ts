/*
 * Gives a sample proposal the history that its status implies. withStory cuts the table of steps
 * at that status and turns the events passed so far into a log. The same list of events then dates
 * the tasks and decides which files, signatures and coupons the proposal gets. The proposal is
 * changed in place and also returned. It needs at least one task, because log entries take their
 * id from the first.
 */
import { standardContracts } from '~sandbox/core/documents'
import type { Work } from '../campaigns/proposals.records'
import {
  couponOf,
  hasBegun,
  needsContract,
  priceOf,
  type Proposal,
  type SignedFile,
  type Status,
} from './proposal'

const standard = (kind: keyof typeof standardContracts) => ({
  file_name: `Standard_${kind}_Contract.docx`,
  file_url: `/data/upload${standardContracts[kind]}`,
})
const pdf = { file_name: 'Agreement.pdf', file_url: '/data/upload/sample-agreement.pdf' }
const elsewhere = { file_name: '', file_url: 'https://files.example/Side%20letter.docx' }

/** By proposal: Marta's own files, what Ida should never have handed in, and none at all. */
const toldFiles: Record<number, SignedFile[]> = {
  600_005: [pdf, elsewhere],
  600_015: [
    { file_name: 'Web page.html', file_url: '/sandbox/files/contract-script.html' },
    { file_name: 'Script', file_url: 'javascript:alert(1)' },
    { file_name: 'Broken.docx', file_url: '/sandbox/files/contract-broken.docx' },
    { file_name: 'Links.docx', file_url: '/sandbox/files/contract-unsafe.docx' },
    elsewhere,
  ],
  600_026: [],
}

/**
 * A told list wins even when it is empty, since ?? falls through on a missing entry alone: 600_026
 * keeps no files. Otherwise each of the two models brings its standard contract, so a proposal
 * with both gets two.
 */
function filesOf({ id, collaboration_models: models, content_rights }: Proposal) {
  return (
    toldFiles[id] ?? [
      ...(models.includes('Flat Fee')
        ? [standard(content_rights ? 'FlatFee_ContentRights' : 'FlatFee')]
        : []),
      ...(models.includes('Free Sample') ? [standard('FreeSample')] : []),
    ]
  )
}

/** The way of a proposal: each status with the events that lead to it from the one before, and where its tasks stand. */
const way: [Status, events: string[], ...tasks: Work['status'][]][] = [
  ['Applied', ['Applied']],
  ['Sign Required', ['Accepted']],
  ['Pending Partner Signature', ['MerchantSign']],
  ['Payment Required', ['MediaSign']],
  ['Draft Pending', ['Paid']],
  ['Draft uploaded', ['DraftUpload'], 'awaiting_review'],
  ['Draft Approved', ['ApproveDraft'], 'to_be_posted', 'to_be_posted'],
  ['Content Posted', ['ContentUpload', 'Posted'], 'completed', 'completed'],
  ['Completed', ['ConfirmLaunch'], 'completed', 'completed'],
]
/**
 * These statuses are not in `way`; their event is added after the steps.
 */
const endings: Partial<Record<Status, string>> = {
  Canceled: 'BrandCanceled',
  'Partner Declined': 'Partner Declined',
}

/** Gives a sample the log, the contract, the work and the coupon that its status calls for. */
export function withStory(proposal: Proposal) {
  const { status, tasks, created_time } = proposal
  // A status that `way` lacks gives index -1, and the maximum then keeps the first step: a
  // canceled proposal logs Applied, then BrandCanceled.
  const steps = way.slice(0, Math.max(1, way.findIndex(([reached]) => reached === status) + 1))
  // An acceptance is logged as the status that it leads to.
  const isPaid = priceOf(proposal) > 0
  // Without a contract the signing events drop out, and without a price so does Paid. A free
  // proposal without a contract at Draft Pending therefore logs just Applied and Draft Pending.
  const accepted = needsContract(proposal) ? 'Sign Required' : isPaid ? 'Payment Required' : 'Draft Pending'
  const events = steps
    .flatMap(([, happened]) => happened)
    .concat(endings[status] ?? [])
    .filter((event) => needsContract(proposal) || !event.endsWith('Sign'))
    .filter((event) => isPaid || event !== 'Paid')
    .map((event) => (event === 'Accepted' ? accepted : event))
  // The first event has the time of creation. Later ones count ten minutes a step from the
  // approval, or from the creation if there is none, so the third comes 1,200 seconds after it.
  const timeOf = (step: number) => (step ? proposal.approved_time || created_time : created_time) + step * 600
  proposal.log = events
    .map((event, step) => ({ event, event_id: tasks[0]!.id, created_time: timeOf(step) }))
    .reverse()

  const [, , ...states] = steps.at(-1)!
  for (const [nth, task] of tasks.entries()) {
    // A task without a state in the step stays as it was: Draft uploaded touches the first task
    // alone.
    if (!states[nth]) continue
    Object.assign(task, { status: states[nth], changed: timeOf(events.length - 1) })
    Object.assign(task, { draft: '/sandbox/files/banner-home.png', fileName: 'draft.png' })
    if (task.status === 'completed') task.posts = [`https://posts.example/${task.id}`]
  }

  const signed = (event: string) => (events.includes(event) ? 'Sample signature' : undefined)
  if (events.includes(accepted))
    proposal.files = filesOf(proposal).map((file) => ({
      ...file,
      brand: signed('MerchantSign'),
      partner: signed('MediaSign'),
    }))
  proposal.hasPartnerSigned = events.includes('MediaSign')
  if (hasBegun(proposal))
    proposal.coupons = couponOf(proposal).map((one) =>
      status === 'Completed' ? { ...one, status: 'approved' } : one,
    )
  return proposal
}
