import type { ListTab } from './tabs'

export type Column = 'group' | 'epc' | 'earnings' | 'date' | 'application' | 'invitation'

/** What each list tells besides the publisher, its categories and its regions; and what its date means. */
export const columns = {
  active: { date: 'PARTNER_TAB_JOINED', facts: ['group', 'date'] },
  joined: { date: 'PARTNER_TAB_JOINED', facts: ['group', 'date'] },
  new_partners: { date: 'PARTNER_PUBLISHER_KEY13', facts: ['epc', 'earnings', 'date', 'application'] },
  invited: { date: 'PARTNERLIST_INVITED_DECLINED_KEY6', facts: ['epc', 'earnings', 'date', 'invitation'] },
  declined: { date: 'PARTNERLIST_INVITED_DECLINED_KEY8', facts: ['date'] },
  blocked: { date: 'PARTNERLIST_INVITED_DECLINED_KEY8_2', facts: ['date'] },
} as const satisfies Record<ListTab, { date: string; facts: Column[] }>
