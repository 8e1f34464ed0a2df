import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { BrandStanding } from '../records'

type Norm = { aff_ba?: Id; aff_ba_unit?: string } | null

export interface QuickLinkProduct {
  id: Id
  m_id: Id
  name: string
  image?: string
  sku?: string
  amazon_country_code?: string
  brand_name?: string
  sitename?: string
  norm?: Norm
  commission_rate?: Id
}

export interface QuickLinkStore {
  brand_id: Id
  m_id: Id
  apply_status?: string
  logo?: string
  sitename: string
  site_url?: string
  norm?: Norm
  site_approved_list?: { id: Id; apply_status?: string }[]
}

export interface ProductQuickResult {
  match_type?: string
  platform?: string
  product?: QuickLinkProduct | QuickLinkProduct[] | null
  brand?: QuickLinkStore | null
  suggestions?: QuickLinkProduct[]
  extendData?: { applyStatus?: BrandStanding }
}

export const lookUpAddress = (url: string) =>
  ApiClient.post<ProductQuickResult | null>('/api_admin.php?a=datafeed/product_quick', { url })
