import { randomUUID } from 'node:crypto'
import { records, type BrandUser, type PartnerUser, type World } from '~sandbox/core'

/** Who may choose a new password, by the token that says so. */
export const allowed = records('newPasswords', (): Record<string, BrandUser | PartnerUser> => ({}))

export function allowNewPassword(world: World, user: BrandUser | PartnerUser) {
  const track = randomUUID().replaceAll('-', '')
  world.get(allowed)[track] = user
  return { track }
}
