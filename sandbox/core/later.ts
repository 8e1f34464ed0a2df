import { remove } from 'es-toolkit'
import { now } from './dates'
import { records, type World } from './world'

const waiting = records('waiting', (): { at: number; run: () => void }[] => [])

/** Runs with the first request at or after a time, in unix seconds. */
export const later = (world: World, at: number, run: () => void) => void world.get(waiting).push({ at, run })

export function catchUp(world: World) {
  for (const { run } of remove(world.get(waiting), ({ at }) => at <= now())) run()
}
