import type { StatusCounts } from '../partners.api'

/** What My Partners is divided into, as the address names it, each with its count. */
export const tabs = [
  { name: 'PROMOCODE_KEY17', dataIndex: 'active', tab: 'active' },
  { name: 'PARTNER_TAB_JOINED', dataIndex: 'joined', tab: 'joined' },
  { name: 'PARTNER_INVITES', dataIndex: 'invited', tab: 'invited' },
  { name: 'PARTNER_PEND', dataIndex: 'pending', tab: 'new_partners' },
  { name: 'PARTNER_DECLINED', dataIndex: 'declined', tab: 'declined' },
  { name: 'REMOVED', dataIndex: 'removed', tab: 'blocked' },
] as const satisfies { name: string; dataIndex: keyof StatusCounts; tab: string }[]

export type ListTab = (typeof tabs)[number]['tab']

export const tabOf = (asked: unknown): ListTab => tabs.find(({ tab }) => tab === asked)?.tab ?? 'joined'

/** Of those invited: everyone, those who haven't answered, those who joined. */
export const inviteTabs = ['all', 'await', 'join'] as const
export type InviteTab = (typeof inviteTabs)[number]

/** What differs between the lists of publishers and of influencers. */
export const kinds = {
  partner: {
    page: 'my_partners',
    name: 'PARTNER_FILTERS_KEY15',
    discovery: 'publisher_discovery',
    findMore: 'AI_SEARCH_FIND_MORE_PUBLISHERS',
    search: 'PARTNER_FILTERS_KEY8',
    range: 'MY_PARTNER_PAGINATION_SHOWING_PUBLISHERS',
  },
  influencer: {
    page: 'my_partners_influencer',
    name: 'PARTNER_FILTERS_KEY16',
    discovery: 'influencer_discovery',
    findMore: 'AI_SEARCH_FIND_MORE_INFLUENCERS',
    search: 'PARTNER_FILTERS_KEY8_1',
    range: 'MY_PARTNER_PAGINATION_SHOWING_INFLUENCERS',
  },
} as const
