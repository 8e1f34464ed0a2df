import { useAction } from '@/core/api'
import { $bus } from '@/core/bus'
import { toast } from '@/core/toast'
import { type Concerned, type DecisionDetails, areTicked, changeRelationship } from '../partners.api'
import type { RelationshipAction } from '../records'
import { t } from './texts'

/** Approves, declines, removes and takes back partners: one request at a time, and all lists hear of it. */
export function useDecision() {
  const { busy, run } = useAction(changeRelationship)

  async function decide(status: RelationshipAction, whom: Concerned, details?: DecisionDetails) {
    const named = Array.isArray(whom) ? whom : Object.values(whom).flat()
    if (!named.length) return
    const answer = await run(status, whom, details)
    if (answer?.ok) {
      toast.success(t(areTicked(whom) ? 'SUCCESS' : 'COMMON_MESSAGE_KEY2'))
      $bus.emit('refresh-partner-list')
    }
    return answer
  }
  return { busy, decide }
}
