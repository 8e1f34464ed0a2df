import { carrying } from '@/core/pages/carried'
import type { Brand, BrandProgramRecord } from '../records'

const ELSEWHERE = 3

/** Whether links to a brand are taken on its own page, or from there. */
export const hasLinks = ({ channels, is_tiktok, shop_brand_type }: BrandProgramRecord) =>
  channels.some(({ status }) => status === 'approved') && !is_tiktok && shop_brand_type !== ELSEWHERE

/** Where links are taken to a brand that gives them with its products. */
export function linkProductsPage({ m_id, special_type, can_build_track_url }: Brand) {
  const text = String(m_id)
  return special_type !== 'walmart' && can_build_track_url
    ? carrying({ name: 'amazon_offers' }, { text })
    : { name: 'products_list' as const, params: { text }, query: { type: 'walmart' } }
}
