import type { UnixTime } from '@/core/format'
import { type Id, sameId } from '@/core/session/records'
import type { CollabTask } from '../collab/records'
import { statusText } from '../collab/status'
import { taskTitle } from '../collab/terms'
import { htmlToPlainText } from '../editor'
import { t } from './texts'

export interface LogEntry {
  /** What happened, or the status that the proposal then had. */
  event?: string
  /** The task that it is about. */
  event_id?: Id
  detail?: string
  /** The server's own wording, as HTML. */
  content?: string
  created_time?: UnixTime
}

export interface LogNames {
  name?: string
  brand_name?: string
}

type Gap = keyof LogNames | 'task' | 'detail'
const events: Record<string, [key: Parameters<typeof t>[0], ...gaps: Gap[]]> = {
  Applied: ['PROPOSAL_LOG_TEXT1', 'name'],
  Edited: ['PROPOSAL_LOG_TEXT2'],
  Approved: ['PROPOSAL_LOG_TEXT3', 'brand_name', 'name'],
  Invited: ['PROPOSAL_LOG_TEXT4', 'brand_name'],
  InvitationDeclined: ['PROPOSAL_LOG_TEXT5', 'brand_name', 'name'],
  DraftUpload: ['PROPOSAL_LOG_TEXT6', 'task'],
  DraftUpdate: ['PROPOSAL_LOG_TEXT7', 'task'],
  ContentUpload: ['PROPOSAL_LOG_TEXT8', 'task'],
  ContentUpdate: ['PROPOSAL_LOG_TEXT9', 'task'],
  DraftReturn: ['PROPOSAL_LOG_TEXT10', 'brand_name', 'task'],
  ApproveDraft: ['PROPOSAL_LOG_TEXT11', 'brand_name', 'task'],
  ProposalBonus: ['PROPOSAL_LOG_TEXT12', 'brand_name', 'detail'],
  Paid: ['PROPOSAL_LOG_TEXT13', 'name'],
  DraftExpired: ['PROPOSAL_LOG_TEXT14', 'task'],
  Expired: ['PROPOSAL_LOG_TEXT15'],
  Canceled: ['PROPOSAL_LOG_TEXT16'],
  Terminated: ['PROPOSAL_LOG_TEXT17'],
  BrandCanceled: ['COLLAB_LOG_BRAND_CANCELED'],
  MediaSign: ['COLLAB_LOG_MEDIA_SIGN'],
  MerchantSign: ['COLLAB_LOG_MERCHANT_SIGN'],
  ConfirmLaunch: ['COLLAB_LOG_CONFIRM_LAUNCH'],
  Posted: ['COLLAB_LOG_POSTED', 'task'],
}

// prettier-ignore
const statuses = [
  'Partner Declined', 'Sign Required', 'Pending Partner Signature', 'Payment Required', 'Draft Pending',
  'Draft uploaded', 'Draft Approved', 'Content Posted', 'Completed', 'Declined', 'Pending',
]

export const hasContent = ({ content }: LogEntry) => Boolean(htmlToPlainText(content))

/** By its number among the proposal's tasks, where they are known. */
function taskText(id: Id = '', tasks: CollabTask[] = []) {
  const place = tasks.findIndex((task) => sameId(task.id, id))
  return place < 0 ? `task${id}` : taskTitle(tasks[place]!, place)
}

export function logText(
  { event = '', event_id, detail }: LogEntry,
  { name, brand_name }: LogNames,
  tasks?: CollabTask[],
) {
  if (Object.hasOwn(events, event)) {
    const [key, ...gaps] = events[event]!
    const values = { name, brand_name, detail, task: taskText(event_id, tasks) }
    return t(
      key,
      gaps.map((gap) => values[gap] ?? ''),
    )
  }
  if (statuses.includes(event)) return statusText(event) + (detail ? `: ${detail}` : '')
  return detail || event
}
