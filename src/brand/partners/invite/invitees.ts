import type { Invitation } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { toIdList } from '@/shared/selectors/tree'

/** The invitation was taken, though not carried out at once. */
export const HELD_BACK = 10020

/** Whom an invitation goes to: picked channels come before those that the opener named. Nothing for nobody. */
export function inviteesOf(
  { uids, mediumIds }: Pick<Partial<Invitation>, 'uids' | 'mediumIds'>,
  picked: Id[],
) {
  const channels = (picked.length ? picked : toIdList(mediumIds)).join(',')
  if (channels || uids?.length)
    return { uids: uids?.length ? uids : undefined, mediumIds: channels || undefined }
}
