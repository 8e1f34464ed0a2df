import { shallowRef } from 'vue'
import { $i18n } from '@/core/i18n/texts'
import type { PartnerChannelRecord } from '../records'
import { type NamedShare, getDisplayCategories, getRegions } from './shares'
import { t } from './texts'

export interface ShownShares {
  /** Whose they are. */
  cell: HTMLElement
  shares: NamedShare[]
  title: string
  /** What is counted; without it the names are only listed. */
  caption?: string
}

/** What the cells of a table open: all categories or regions of one partner. */
export function useShares() {
  const shown = shallowRef<ShownShares>()
  /** Pressed again, a cell closes what it opened. */
  const show = (next: ShownShares) => (shown.value = next.cell === shown.value?.cell ? undefined : next)

  return {
    shown,
    showMatches: (title: string, shares: NamedShare[], cell: HTMLElement) =>
      show({ cell, shares, title: `${title} (${shares.length})` }),
    showCategories: (partner: PartnerChannelRecord, cell: HTMLElement) =>
      show({
        cell,
        shares: getDisplayCategories(partner, $i18n.locale),
        title: t('PUBLISHER_DETAIL_CATEGORIES_DIST'),
        caption: t('PUBLISHER_DETAIL_PIE_CATEGORIES'),
      }),
    showRegions: (partner: PartnerChannelRecord, cell: HTMLElement) =>
      show({
        cell,
        shares: getRegions(partner),
        title: t('PUBLISHER_DETAIL_REGIONS_DIST'),
        caption: t('PUBLISHER_DETAIL_PIE_REGIONS'),
      }),
  }
}
