/*
 * Prepares tasks for display and for the drawer. `tasksOf` numbers the tasks of a proposal,
 * `taskAmong` finds one and fills in its platform and contact, and `taskWords` supplies the
 * wording. `rateCardTasks` joins a loader given by the caller with the upload shared by rate
 * cards.
 */
import { type Answer, done, failed } from '@/core/answer'
import { type Id, sameId } from '@/core/session/records'
import type { CollabTask } from '@/shared/collab/records'
import { statusText, taskActionKey } from '@/shared/collab/status'
import { collabText } from '@/shared/collab/texts'
import { platformName } from '../campaigns/campaign'
import { campaignPlatformList } from '../campaigns/options'
import type { TaskSource, TaskWords } from '../work/task'
import { uploadTask } from './proposals.api'
import type { FromBrand, ReceivedDetail } from './records'
import { t } from './texts'

export function taskAction(task: CollabTask) {
  const key = taskActionKey(task)
  return key && collabText(key)
}

/**
 * The order matters: `days` takes the first key for days left and the second for days late.
 */
const reminders = {
  review: ['COLLAB_DAYS_LEFT_REVIEW', 'COLLAB_DAYS_LATE_REVIEW'],
  post: ['COLLAB_DAYS_LEFT_POST', 'COLLAB_DAYS_LATE_POST'],
} as const

/**
 * A function, so the texts are looked up when asked for and not once on import.
 */
export const taskWords = (): TaskWords => ({
  status: statusText,
  action: taskAction,
  days: (n, isLate, stage) => t(reminders[stage][isLate ? 1 : 0], { n }),
  awaiting_review: t('COLLAB_WAIT_BRAND_REVIEW'),
  to_be_revised: t('COLLAB_CHECK_FEEDBACK_UPDATE'),
})

/** Numbered, and each knowing where its proposal stands. */
export const tasksOf = ({ tasks, rate_card_status }: ReceivedDetail) =>
  tasks.map((task, place) => ({
    ...task,
    id: task.id ?? '',
    display_id: task.display_id || place + 1,
    rate_card_status: task.rate_card_status || rate_card_status,
  }))

/**
 * Compared after `platformName`, so 'Xiaohongshu' is known as 'RED', while 'Snapchat' becomes
 * 'Other'.
 */
function knownPlatform(given?: string) {
  const name = platformName(given)
  return campaignPlatformList.some(({ value }) => value === name) ? name : 'Other'
}

/** A task as the drawer reads it. It comes with a list's row or with its proposal, which knows the brand. */
export function taskAmong(
  tasks: CollabTask[],
  id: Id,
  { brand, m_id, message_to }: FromBrand,
): Answer<CollabTask> {
  // `sameId` matches across number and text, so the id '1' finds the task 1. No match is a
  // refusal, not an exception.
  const task = tasks.find((one) => sameId(one.id, id))
  if (!task) return failed('refused', collabText('COLLAB_ACTION_UNAVAILABLE'))
  // The contact given with the proposal or row wins over the task's. It also feeds `brand_uid`
  // below, where the task's own value still comes first.
  const to = message_to ?? task.message_to
  return done({
    ...task,
    platform: knownPlatform(task.platform),
    deliverable: task.deliverable || task.format,
    message_to: to,
    brand_uid: task.brand_uid || to?.m_id || to?.uid || brand?.m_id || m_id,
  })
}

export const rateCardTasks = (load: TaskSource['load']): TaskSource => ({
  load,
  upload: uploadTask,
  isBrief: true,
})
