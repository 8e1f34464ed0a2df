import { done, failed } from '@/core/answer'
import { type Answer, ApiClient, reading } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

/** A card that waits longer says so and offers to try again. */
const patience = { timeout: 60_000 }

/** Written by the server, with grouping and currency. */
export interface DashboardPerformance {
  performance_clicks: string
  performance_sales: string
  performance_amount: string
  performance_comm: string
}

export interface DashboardAnnouncement {
  n_id: Id
  title: string
  type: Id
  createymd: string
}

export interface PartnerBannerSlide {
  /** Its path on the content network. */
  picurl: string
  jumpurl: string
}

export interface FeaturedBrandCard {
  id: Id
  m_id: Id
  sitename: string
  logo: string
  site_url: string
  cname?: string
  comm_rate: string
  primary_region: string
  /** Days; 0 while nobody knows. */
  billing_cycle_unit: number | string
  /** Channels of the partner that could still apply. */
  noApplyCount: number | string
}

export interface DashboardSite {
  id: Id
  medium_id: string
}

export interface DashboardBasicData {
  notice_top: DashboardAnnouncement[]
  notice: DashboardAnnouncement[]
  banner_list: PartnerBannerSlide[]
  default_site: { title: string } | null
  joined: number
  untreated_apply: number
  refused: number
  no_joined: number
  balance: number | string
  frozen_balance: number | string
  is_show_announcement: Flag
  sitelist: DashboardSite[]
  merchant_list: FeaturedBrandCard[]
}

/** Empty lists may be left out. */
export const fetchBasicData = async () =>
  reading(await ApiClient.get<DashboardBasicData>('/api_admin.php?a=dashboard/basic', patience), (data) => ({
    ...data,
    notice_top: data.notice_top ?? [],
    notice: data.notice ?? [],
    banner_list: data.banner_list ?? [],
    sitelist: data.sitelist ?? [],
    merchant_list: data.merchant_list ?? [],
  }))

export async function fetchPerformance(
  startdate: string,
  enddate: string,
  site_id: Id,
): Promise<Answer<DashboardPerformance>> {
  const answer = await ApiClient.get<{ err: string; performance: DashboardPerformance } | null>(
    '/api_admin.php?a=dashboard/performance',
    { ...patience, params: { startdate, enddate, site_id } },
  )
  if (!answer.ok) return answer
  const { err, performance } = answer.data ?? {}
  // A refusal comes inside the answer.
  if (err) return failed('refused', err)
  return performance ? done(performance) : failed('unanswered')
}
