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
