import { carrying } from '@/core/pages/carried'
import type { Brand } from '../records'

/** Where links are taken to a brand that gives them with its products. */
export function linkProductsPage({ m_id, special_type, can_build_track_url }: Brand) {
  const text = String(m_id)
  return special_type !== 'walmart' && can_build_track_url
    ? carrying({ name: 'amazon_offers' }, { text })
    : { name: 'products_list' as const, params: { text }, query: { type: 'walmart' } }
}
