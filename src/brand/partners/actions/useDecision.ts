import { useAction } from '@/core/api'
import { $bus } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { type DecisionDetails, changeRelationship } from '../partners.api'
import type { RelationshipAction } from '../records'
import { t } from './texts'

const news = {
  adopt: 'PARTNERS_APPROVED',
  refuse: 'PARTNERS_DECLINED',
  terminated: 'PARTNERS_REMOVED',
  unblock: 'PARTNERS_TAKEN_BACK',
} as const

/** Approves, declines, removes and takes back channels: one request at a time, and all lists hear of it. */
export function useDecision() {
  const { busy, run } = useAction(changeRelationship)

  async function decide(status: RelationshipAction, channels: Id[], details?: DecisionDetails) {
    if (!channels.length) return
    const answer = await run(status, channels, details)
    if (answer?.ok) {
      toast.success(t(news[status], channels.length))
      $bus.emit('refresh-partner-list')
    }
    return answer
  }
  return { busy, decide }
}
