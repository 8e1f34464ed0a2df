import { formatStatus } from '../standing'
import type { ProductQuickResult } from './quick.api'

export const platformLabels: Record<string, string> = { amazon: 'Amazon', walmart: 'Walmart', dtc: 'DTC' }

export const isWebAddress = (text: string) => URL.canParse(text) && /^https?:$/.test(new URL(text).protocol)

/** What a lookup has to show. Products that are no exact match are shown where nothing else would be. */
export function findingsOf({
  match_type,
  platform = '',
  product,
  brand,
  suggestions,
  extendData,
}: ProductQuickResult) {
  const found = [product ?? []].flat()
  const similar = suggestions ?? []
  const store = match_type === 'store' && brand?.m_id ? brand : undefined
  const products = match_type === 'exact' || (!store && !similar.length) ? found : []
  const standing = extendData?.applyStatus ?? {}
  const items = [...products, ...similar].map((item, nth) => ({
    item,
    isSuggested: nth >= products.length,
    isPartnered: !Array.isArray(standing) && formatStatus(item.m_id, standing) === 'link',
  }))
  const isNothing = !items.length && !store
  return {
    platform: isNothing ? '' : platform,
    store,
    items,
    isNothing,
    isOnlySimilar: match_type !== 'exact' && !found.length && similar.length > 0,
  }
}
