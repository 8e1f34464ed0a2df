import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/** The key of the one token that serves every channel. */
export const ALL_CHANNELS = 'All Channels'

export interface CouponTokenRecord {
  medium_id?: string
  /** Empty until the application is approved. */
  token?: string | null
  /** 0 pending, 1 approved, 2 rejected; none before applying. */
  status?: Id | null
}

export const getTokenMap = () =>
  ApiClient.get<{ siteTokenMap?: Record<string, string> }>('/api_admin.php?a=maketool/select_info')

export const listCouponTokens = () =>
  ApiClient.get<{ list?: CouponTokenRecord[] }>('/api_admin.php?a=maketool/coupon_api')

export const applyForCouponToken = (medium_id: string) =>
  ApiClient.post('/api_admin.php?a=maketool/apply_coupon', { medium_id })
