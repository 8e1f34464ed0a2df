import { timeToUsFormat } from '@/core/format'
import { defineColumns } from '@/shared/reports/table'
import { t as cell } from '../cells/texts'
import type { PartnerChannelRecord } from '../records'
import type { ListTab } from './tabs'
import { t } from './texts'

/** What the date of each list means. */
export const dates = {
  active: 'PARTNER_TAB_JOINED',
  joined: 'PARTNER_TAB_JOINED',
  new_partners: 'PARTNER_PUBLISHER_KEY13',
  invited: 'PARTNERLIST_INVITED_DECLINED_KEY6',
  declined: 'PARTNERLIST_INVITED_DECLINED_KEY8',
  blocked: 'PARTNERLIST_INVITED_DECLINED_KEY8_2',
} as const

/** What each list tells about a publisher. */
export function usePublisherColumns(tab: () => ListTab) {
  const isOn = (...tabs: ListTab[]) => tabs.includes(tab())
  return defineColumns<PartnerChannelRecord>()(() => [
    { key: 'channel_name', label: t('PARTNER_FILTERS_KEY15'), width: 210, grows: true },
    { key: 'categories', label: cell('PARTNER_PUBLISHER_KEY1'), width: 150, block: 'bare', slot: true },
    { key: 'regions', label: cell('PARTNER_PUBLISHER_KEY3'), width: 112, block: 'bare', slot: true },
    isOn('active', 'joined') && { key: 'group_name', label: t('MY_PARTNER_COL_GROUP'), width: 98 },
    isOn('new_partners', 'invited') && {
      key: 'epc',
      label: cell('PARTNER_PUBLISHER_COL_EPC'),
      help: cell('INFLUENCER_DETAIL_EPC_TIP'),
      kind: 'number',
      width: 90,
    },
    isOn('new_partners', 'invited') && {
      key: 'earnings',
      label: cell('PARTNER_PUBLISHER_COL_NETWORK_EARNINGS'),
      help: cell('INFLUENCER_DETAIL_NE_TIP'),
      width: 130,
      slot: true,
    },
    {
      key: 'relationship_time',
      label: t(dates[tab()]),
      width: 124,
      sortable: true,
      text: (row) => timeToUsFormat(row.relationship_time),
    },
    isOn('new_partners') && {
      key: 'application',
      label: t('MY_PARTNER_COL_APPLICATION'),
      width: 84,
      slot: true,
    },
    isOn('invited') && { key: 'invitation', label: t('MY_PARTNER_COL_INVITATION'), width: 84 },
    {
      key: 'actions',
      label: t('PARTNER_PUBLISHER_COL_ACTIONS'),
      kind: 'actions',
      width: isOn('blocked') ? 70 : 130,
      slot: true,
    },
  ])
}
