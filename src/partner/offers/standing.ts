import type { Id } from '@/core/session/records'
import type { ApplyKind, BrandStanding } from './records'

export interface Standing {
  isJoined: boolean
  /** An application waits for the brand's answer. */
  isWaiting: boolean
  /** Nothing is joined or waiting, and the brand may be asked. */
  mayApply: boolean
}

export function standingOf(
  m_id: Id,
  { joined, applying, canApply, reApply, notJoin }: BrandStanding = {},
): Standing {
  if (notJoin)
    return { isJoined: !notJoin.includes(m_id), isWaiting: false, mayApply: notJoin.includes(m_id) }
  const isJoined = Boolean(joined?.includes(m_id))
  const isWaiting = Boolean(applying?.includes(m_id))
  const isOpen = Boolean(canApply?.includes(m_id) || reApply?.[m_id])
  return { isJoined, isWaiting, mayApply: isOpen && !isJoined && !isWaiting }
}

/** A brand that no list names counts as joined. */
export function formatStatus(m_id: Id, standing?: BrandStanding): ApplyKind {
  const { isJoined, isWaiting, mayApply } = standingOf(m_id, standing)
  return !isJoined && (isWaiting || mayApply) ? 'join' : 'link'
}
