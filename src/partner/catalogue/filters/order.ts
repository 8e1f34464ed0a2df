import { t } from './texts'

/** How a list is ordered; nothing chosen leaves it to the server. */
export interface BrandOrder {
  sort: string
  sort_by: 'desc' | 'asc'
}

/** "Mine" can also be ordered by when the partner joined. */
export const ordersFor = (listType: string) => [
  { sort: 'recommended', label: t('BRANDS_SORT_ADD1') },
  { sort: '30_day_epc', label: t('MIX_SORT_TXT2') },
  { sort: 'acceptance', label: t('MIX_SORT_TXT3') },
  { sort: 'conversion_rate', label: t('MIX_SORT_TXT4') },
  { sort: 'cookie_length', label: t('MIX_SORT_TXT5') },
  ...(listType === 'my_brand' ? [{ sort: 'approved_date', label: t('MIX_SORT_TXT6') }] : []),
]

/** The same choice again turns the order round, and once more ends it. */
export function orderAfter(current: BrandOrder | undefined, sort: string): BrandOrder | undefined {
  if (current?.sort !== sort) return { sort, sort_by: 'desc' }
  return current.sort_by === 'desc' ? { sort, sort_by: 'asc' } : undefined
}
