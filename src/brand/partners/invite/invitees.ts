import type { Invitation } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'

/** The invitation was taken, though not carried out at once. */
export const HELD_BACK = 10020

/** Whom an invitation goes to: picked channels come before those that the opener named. Nothing for nobody. */
export function inviteesOf(
  { uids, mediumIds }: Pick<Partial<Invitation>, 'uids' | 'mediumIds'>,
  picked: Id[],
) {
  const invitees = { uids: uids || undefined, mediumIds: picked.join(',') || mediumIds || undefined }
  return invitees.uids || invitees.mediumIds ? invitees : undefined
}
