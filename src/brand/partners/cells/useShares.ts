import { computed, shallowRef } from 'vue'
import { $i18n } from '@/core/i18n/texts'
import { toIdList } from '@/shared/selectors/tree'
import { type AppliedFilter, matching } from '../filter/applied'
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

const displayCategories = (partner: PartnerChannelRecord) => getDisplayCategories(partner, $i18n.locale)

/** The categories and regions in a table's cells, and all of them once a cell is pressed. Under a filter, what matches it. */
export function useShares(filter: () => AppliedFilter, categoriesIn = displayCategories) {
  const shown = shallowRef<ShownShares>()
  /** Pressed again, a cell closes what it opened. */
  const show = (next: ShownShares) => (shown.value = next.cell === shown.value?.cell ? undefined : next)
  const showMatches = (title: string, shares: NamedShare[], cell: HTMLElement) =>
    show({ cell, shares, title: `${title} (${shares.length})` })

  const isByCategory = computed(() => filter().categoryNames.length > 0)
  const categoriesOf = (partner: PartnerChannelRecord) =>
    matching(categoriesIn(partner), 'name', filter().categoryNames)
  const regionsOf = (partner: PartnerChannelRecord) =>
    matching(getRegions(partner), 'code', toIdList(filter().query.sales_reach))

  function openCategories(partner: PartnerChannelRecord, cell: HTMLElement) {
    const shares = categoriesOf(partner)
    if (isByCategory.value) return showMatches(t('MATCHED_CATEGORIES_TITLE'), shares, cell)
    const caption = t('PUBLISHER_DETAIL_PIE_CATEGORIES')
    show({ cell, shares, title: t('PUBLISHER_DETAIL_CATEGORIES_DIST'), caption })
  }
  function openRegions(partner: PartnerChannelRecord, cell: HTMLElement) {
    const shares = regionsOf(partner)
    if (filter().query.sales_reach) return showMatches(t('MATCHED_REGIONS_TITLE'), shares, cell)
    const caption = t('PUBLISHER_DETAIL_PIE_REGIONS')
    show({ cell, shares, title: t('PUBLISHER_DETAIL_REGIONS_DIST'), caption })
  }
  return { shown, isByCategory, categoriesOf, regionsOf, openCategories, openRegions }
}
