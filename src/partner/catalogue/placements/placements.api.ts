import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

/** What a brand offers for a place on the partner's deal site, and what came of it. */
export interface DealSiteProposal {
  /** Names the advertisement in every request. */
  id: Id
  brand_name: string
  campaign_name: string
  landing_url: string
  products?: { /** Code such as "USD". */ currency: string; /** HTML. */ description: string }[]
  aff_ba: string
  /** "%", or an amount in the product's currency. */
  aff_ba_unit: string
  /** Unix seconds; the advertisement runs while the discount does. */
  discount_start_time: Id
  discount_end_time: Id
  coupon_code: string
  coupon_discount: Id
  /** "approved" ones can be reported. */
  status: string
  /** "pending" until the partner has told what it published. */
  content_status: string
  /** The report; empty until there is one. */
  content_url: string | null
  content_snapshot: string | null
  ad_start_time: Id
  ad_end_time: Id
  track_url: string
  shorten_url: string
  /** HTML. */
  remark: string
}

export interface DealSiteAdRecord {
  id: Id
  price: string
  /** HTML, about the place. */
  remark: string
  proposal: DealSiteProposal
}

type Listed = [status: 'invitation' | 'current' | 'expired', content?: 'pending' | 'uploaded' | '']

/** Without a brand, those of all brands. */
export const listPlacements = async ([status, content_status]: Listed, brand_id?: Id) =>
  reading(
    await ApiClient.get<{ data: DealSiteAdRecord[] }>('/api_admin.php?a=deal_site_ad/list', {
      params: { status, content_status, brand_id },
    }),
    ({ data }) => data,
  )

export const approvePlacement = (id: Id) => ApiClient.post('/api_admin.php?a=deal_site_ad/approve', { id })
export const rejectPlacement = (id: Id, reason: string) =>
  ApiClient.post('/api_admin.php?a=deal_site_ad/reject', { id, reason })

export interface ContentReport {
  id: number
  start_time: Id
  end_time: Id
  /** The file's path on the host that keeps it. */
  filepath: string
  url: string
}
export const reportContent = (report: ContentReport) =>
  ApiClient.post('/api_admin.php?a=deal_site_ad/upload_content', report)
