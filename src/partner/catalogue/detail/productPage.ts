/*
 * Picks the product page for a brand, testing TikTok first, then Walmart, then Amazon, so the
 * earlier mark wins when several are set.
 */
import { carrying } from '@/core/pages/carried'
import type { NamedPage } from '@/core/pages/pageNames'
import { isSet } from '@/core/session/records'
import type { Brand, BrandProgramRecord } from '../records'

/** Where a brand's products are. TikTok shops have one list for all of them. */
export function productPage(brand: Brand & Pick<Partial<BrandProgramRecord>, 'amazon_jump_dtc'>): NamedPage {
  const text = String(brand.m_id)
  const list: NamedPage = { name: 'products_list', params: { text } }
  if (brand.is_tiktok) return { name: 'products_list', query: { type: 'tiktok' } }
  if (brand.special_type === 'walmart') return carrying({ name: 'walmart_offers' }, { text })
  if (!brand.is_amazon) return list
  const query = { code: brand.amazon_country_code }
  // With the mark set, an Amazon brand opens the general list, still with its marketplace code in
  // the query.
  return isSet(brand.amazon_jump_dtc)
    ? { ...list, query }
    : carrying({ name: 'amazon_offers', query }, { text })
}
