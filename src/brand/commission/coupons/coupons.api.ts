import { done, failed } from '@/core/answer'
import { type Answer, ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { RateUnit } from '@/shared/commission/rule'

export interface CouponFields {
  coupon: string
  aff_ba: Id
  aff_ba_unit: RateUnit
  publisher_uid: Id
  /** Unix seconds; a new one may start "now". */
  start_time: Id
  end_time: Id
}

/** Orders with this code count for this publisher. */
export interface CouponAttributionRecord extends CouponFields {
  id: Id
  publisher_nickname: string
}

/** These actions say by their message whether they worked. */
export function byMessage(answer: Answer<unknown>): Answer<unknown> {
  if (answer.message === 'ok') return done(answer.data)
  const isBegunNow = answer.message === 'Start time should be greater than now'
  return answer.ok && !isBegunNow ? failed('refused', answer.message) : answer
}

const door = '/api_admin.php?a=couponTracking'

export const listCoupons = () =>
  ApiClient.get<{ data?: CouponAttributionRecord[] }>(`${door}/list`, {
    params: { page_size: 10_000, page_num: 1 },
  })
export const createCoupon = async (fields: CouponFields) =>
  byMessage(await ApiClient.post(`${door}/create`, fields))
export const moveCoupon = async (action: 'expire' | 'active', id: Id) =>
  byMessage(await ApiClient.post(`${door}/${action}`, { id }))
