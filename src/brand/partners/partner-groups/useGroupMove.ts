import { useAction } from '@/core/api'
import { $bus } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { moveToGroup } from './groups.api'
import { t } from './texts'

/** Moves channels, or people by their user ids, to a group, and all lists and pages hear of it. */
export function useGroupMove(kind: 'channels' | 'people' = 'channels') {
  const { busy, run } = useAction(moveToGroup)
  async function move(ids: Id | Id[], group: Id) {
    if (!(await run(kind === 'people' ? { user_ids: ids } : { site_ids: ids }, group))?.ok) return false
    toast.success(t('SUCCESS'))
    $bus.emit('refresh-partner-list')
    return true
  }
  return { isMoving: busy, move }
}
