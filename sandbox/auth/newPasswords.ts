import { randomUUID } from 'node:crypto'
import { records, refuse, type BrandUser, type PartnerUser, type World } from '~sandbox/core'

/** Who may choose a new password, by the token that says so. */
export const allowed = records('newPasswords', (): Record<string, BrandUser | PartnerUser> => ({}))

export function allowNewPassword(world: World, user: BrandUser | PartnerUser) {
  const track = randomUUID().replaceAll('-', '')
  world.get(allowed)[track] = user
  return { track }
}

/** Whose number was just verified; that is good for one new password, within ten minutes. */
const verified = records('verifiedPhones', () => new Map<BrandUser, number>())

export function allowByPhone(world: World, user: BrandUser) {
  world.get(verified).set(user, Date.now() + 600_000)
}

export function takeVerified(world: World, user: BrandUser | undefined) {
  const until = user && world.get(verified).get(user)
  if (!until || until < Date.now()) refuse(1006, 'Confirm your phone number first')
  world.get(verified).delete(user)
  return user
}
