import { formatTime, type UnixTime } from '@/core/format'
import type { CollabProposal, CollabTask } from '@/shared/collab/records'
import {
  defaultRevisionChances,
  isDraftApproved,
  isDraftAwaiting,
  revisionChancesLeft,
} from '@/shared/collab/status'
import { taskTitle } from '@/shared/collab/terms'
import { collabText } from '@/shared/collab/texts'

type Proposal = Pick<CollabProposal, 'tasks' | 'partner_type'>

const timeText = (time: UnixTime) => formatTime(time, 'MM/DD/YYYY HH:mm:ss', collabText('COLLAB_DASH'))

const titleOf = (task: CollabTask, place: number) =>
  [taskTitle(task, place), task.deliverable].filter(Boolean).join(' · ')

/** The drafts that wait or are approved; one that was sent back is the partner's again. */
export const draftItems = ({ tasks, partner_type }: Proposal) =>
  tasks.flatMap((task, place) => {
    const { draft } = task
    if (!draft || (!isDraftAwaiting(draft) && !isDraftApproved(draft))) return []
    const chances = Math.max(Number(draft.revision_chance_total) || 0, defaultRevisionChances(partner_type))
    return {
      task,
      draft,
      title: titleOf(task, place),
      uploadedAt: timeText(draft.uploaded_time || draft.created_time || task.draft_time),
      awaiting: isDraftAwaiting(draft),
      revisionLeft: revisionChancesLeft(task, partner_type),
      reminder:
        chances >= 2
          ? ('COLLAB_REVISION_FEEDBACK_INFLUENCER' as const)
          : ('COLLAB_REVISION_FEEDBACK_PUBLISHER' as const),
    }
  })
export type DraftItem = ReturnType<typeof draftItems>[number]

/** One for each link; a task that is done without any is listed all the same. */
export const postedItems = ({ tasks }: Proposal) =>
  tasks.flatMap((task, place) => {
    const contents = [task.contents, task.content, task.post].find((links) => links?.length)
    if (!contents && task.status !== 'completed' && !(Number(task.post_time) > 0)) return []
    return (contents ?? [{}]).map((content) => {
      const countOf = (name: 'likes' | 'views' | 'comments') => Number(content[name] ?? task[name]) || 0
      return {
        title: titleOf(task, place),
        url: content.content_url || content.url,
        postedAt: timeText(Number(task.post_time) || content.social_posted_time || content.created_time),
        ...{ likes: countOf('likes'), views: countOf('views'), comments: countOf('comments') },
      }
    })
  })
