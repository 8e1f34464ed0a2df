import type { RelationshipStatus } from '../records'

/** Where a partner's buttons stand: its own page, My Partners, another table, a card. */
export type ActionOrigin = 'modal' | 'myPartner' | 'list' | 'grid'
export type PartnerAction = 'more' | 'bonus' | 'follow' | 'message' | 'invite'

interface Situation {
  origin: ActionOrigin
  status?: RelationshipStatus
  /** The list that is shown. */
  tab?: string
  /** The brand has a campaign that partners can be invited to. */
  hasCampaign?: boolean
}

function canInvite({ origin, status, tab, hasCampaign = false }: Situation) {
  if (tab === 'blocked' || status === 'blocked') return false
  const isOwnPartner = origin === 'myPartner' || origin === 'modal'
  return hasCampaign || (!isOwnPartner && status === 'not_invited')
}

/** What a brand can do with a partner there, in the order of the buttons. */
export function actionsFor(situation: Situation): PartnerAction[] {
  const isOwnPage = situation.origin === 'modal'
  const offered: [PartnerAction, boolean][] = [
    ['more', isOwnPage],
    ['bonus', isOwnPage],
    ['follow', situation.tab !== 'blocked'],
    ['message', true],
    ['invite', canInvite(situation)],
  ]
  return offered.flatMap(([action, isOffered]) => (isOffered ? action : []))
}
