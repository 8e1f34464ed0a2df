import { randomUUID } from 'node:crypto'
import { forgetWorld, records, worldNamed, type World } from './world'

const HOUR_MS = 3_600_000
let latest: { hour: number; world: World } | undefined

/**
 * The sample records as nobody has changed them, shared by all worlds: read it, never write to it.
 * It is made anew each hour, so that today goes on; a world keeps the one it began with.
 */
export const untouched = records('untouched', () => {
  const hour = Math.floor(Date.now() / HOUR_MS)
  if (latest?.hour !== hour) {
    latest = { hour, world: worldNamed(randomUUID()) }
    // Without its name no request can reach it.
    forgetWorld(latest.world.name)
  }
  return latest.world
})
