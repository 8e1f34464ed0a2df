import { useAction } from '@/core/api'
import { $bus } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { type DecisionDetails, changeRelationship } from '../partners.api'
import type { RelationshipAction } from '../records'
import { t } from './texts'

/** Approves, declines, removes and takes back channels: one request at a time, and all lists hear of it. */
export function useDecision() {
  const { busy, run } = useAction(changeRelationship)

  async function decide(status: RelationshipAction, channels: Id[], details?: DecisionDetails) {
    if (!channels.length) return
    const answer = await run(status, channels, details)
    if (answer?.ok) {
      toast.success(t('COMMON_MESSAGE_KEY2'))
      $bus.emit('refresh-partner-list')
    }
    return answer
  }
  return { busy, decide }
}
