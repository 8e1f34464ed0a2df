/*
 * Fits campaign tasks to the general TaskSource and TaskWords: the source passes loading and
 * uploading on to the proposal requests, and the words depend on the task's status.
 */
import type { TaskSource, TaskWords } from '../../work/task'
import { getTask, uploadTask } from './proposal.api'

export const campaignTasks: TaskSource = { load: getTask, upload: uploadTask }

const actions: Record<string, string> = {
  unstarted: 'Upload Draft',
  awaiting_review: 'Update Draft',
  to_be_revised: 'Update Draft',
  to_be_posted: 'Submit Post',
  completed: 'Update Post',
  expired: 'View Detail',
}

export const campaignWords: TaskWords = {
  // A missing status becomes '', which like an unknown one finds no action and gives undefined.
  action: ({ status = '' }) => actions[status],
  days: (count, isLate, stage) => `${count} days ${isLate ? 'late' : 'left'} for ${stage}`,
  awaiting_review: 'Please wait for brand to review',
  to_be_revised: 'Please check feedback and update your draft',
}
