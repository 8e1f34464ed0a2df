import { randomUUID } from 'node:crypto'
import { records, type World } from '~sandbox/core'

/** Keys of the links in invitation mails; each is good once. */
export const invitationKeys = records(
  'invitation-keys',
  (): Record<string, { brand: number; uid: number }> => ({}),
)

export function invitationKey(world: World, brand: number, uid: number) {
  const key = randomUUID()
  world.get(invitationKeys)[key] = { brand, uid }
  return key
}
