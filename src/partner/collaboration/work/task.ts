import type { Answer } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { CollabTask } from '@/shared/collab/records'
import { taskActionKey } from '@/shared/collab/status'
import { orDash } from '@/shared/collab/terms'
import { taskText } from '../campaigns/campaign'

export interface HandedIn {
  id: Id
  link_type: 'file' | 'url'
  link: string[]
  file_name: string
}

/** How the drawer reaches the tasks of its page, whatever kind of proposal they belong to. */
export interface TaskSource {
  load(id: Id): Promise<Answer<CollabTask>>
  upload(work: HandedIn): Promise<Answer<unknown>>
  /** Its tasks have no quantity, hashtags, mentions or caption to show. */
  isBrief?: boolean
}

export type Stage = 'review' | 'post'

/** Each kind of proposal has its own words for a task's card. */
export interface TaskWords {
  status?(status: string): string
  action(task: CollabTask): string | undefined
  days(count: number, isLate: boolean, stage: Stage): string
  awaiting_review: string
  to_be_revised: string
}

export const deadlineOf = (task: CollabTask, stage: Stage) =>
  Number(
    stage === 'review'
      ? task.deadline_review_time || task.deadline_for_review_end
      : task.deadline_to_post_end || task.deadline_post_time,
  ) || 0

/** The deadline that a task works towards. */
export function stageOf({ status = '' }: CollabTask): Stage | undefined {
  if (['unstarted', 'awaiting_review', 'to_be_revised'].includes(status)) return 'review'
  if (['to_be_posted', 'Pending'].includes(status)) return 'post'
}

/** The partner's turn: nobody else can take the task further. */
export const isDue = ({ status = '' }: CollabTask) =>
  ['unstarted', 'to_be_revised', 'to_be_posted'].includes(status)

export function reminderOf(task: CollabTask, words: TaskWords, now = Date.now()) {
  if (task.status === 'awaiting_review' || task.status === 'to_be_revised') return words[task.status]
  const stage = stageOf(task)
  const deadline = stage && deadlineOf(task, stage)
  if (!deadline) return ''
  const over = now - deadline * 1000
  return words.days(Math.round(Math.abs(over) / 86_400_000), over > 0, stage)
}

export function contentText({ deliverable, format, quantity, channel_name }: CollabTask) {
  const count = Math.max(0, Number(quantity) || 0)
  if (deliverable) return count ? `${count} ${deliverable}` : deliverable
  return format ? taskText({ quantity: count || 1, format }) : orDash(channel_name)
}

export const isPosting = ({ status }: CollabTask) => status === 'to_be_posted' || status === 'completed'

export const linksOf = ({ post, contents, content }: CollabTask) =>
  [post, contents, content]
    .map((links) => (links ?? []).flatMap(({ content_url, url }) => content_url || url || []))
    .find(({ length }) => length) ?? []

export const brandToWrite = ({ brand_uid, m_id, message_to: to }: CollabTask) =>
  brand_uid || m_id || to?.m_id || to?.uid || to?.uname

/** A draft that is being typed or was just uploaded; "removed" when that was taken back. */
export type Entry = { type: 'file' | 'url'; url: string; file_name: string } | 'removed' | undefined

/** The one button under a task. */
export function buttonOf(task: CollabTask, entry: Entry) {
  if (!taskActionKey(task)) return
  if (isPosting(task)) return task.status === 'completed' ? 'UPDATE_POST' : 'SUBMIT_POST'
  if (typeof entry === 'object') return 'TRANS_MANUAL_SUBMIT'
  return task.status === 'unstarted' || entry || !task.draft?.type ? 'UPLOAD_DRAFT' : 'UPDATE_DRAFT'
}
