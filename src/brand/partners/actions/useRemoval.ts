import { reactive } from 'vue'
import { $bus } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { changeRelationship } from '../partners.api'

/** Removes several people. The server takes one a request, so some may go and others stay. */
export function useRemoval() {
  const progress = reactive({ done: 0, total: 0, isRunning: false })

  /** Gives back those who stayed. */
  async function remove<Person extends { uid: Id }>(people: Person[]) {
    const uids = [...new Set(people.map(({ uid }) => uid))]
    const gone = new Set<Id>()
    Object.assign(progress, { done: 0, total: uids.length, isRunning: true })
    await Promise.all(
      uids.map(async (uid) => {
        if ((await changeRelationship('terminated', { uid })).ok) progress.done = gone.add(uid).size
      }),
    )
    progress.isRunning = false
    $bus.emit('refresh-partner-list')
    return people.filter(({ uid }) => !gone.has(uid))
  }
  return { progress, remove }
}
