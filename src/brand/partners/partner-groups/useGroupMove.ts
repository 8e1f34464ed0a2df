import { useAction } from '@/core/api'
import { $bus } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { moveToGroup } from './groups.api'
import { t } from './texts'

/** Moves channels to a group, and all lists and pages hear of it. */
export function useGroupMove() {
  const { busy, run } = useAction(moveToGroup)
  async function move(channels: Id | Id[], group: Id) {
    if (!(await run(channels, group))?.ok) return false
    toast.success(t('SUCCESS'))
    $bus.emit('refresh-partner-list')
    return true
  }
  return { isMoving: busy, move }
}
