/*
 * Turns a stored creative into the row that clients get, with its status worked out at each call
 * and whole addresses for images, coupons and videos. These are set on copies, so the stored
 * creative keeps its own paths.
 */
import { creativeStatus, wholeAddress, type BrandCall, type Creative } from '~sandbox/core'

export function creativeRow(call: Pick<BrandCall, 'brand' | 'request'>, creative: Creative) {
  const whole = (path?: string) => wholeAddress(call, path)
  return {
    ...creative,
    mid: String(call.brand.m_id),
    status: creativeStatus(creative),
    is_deleted: '0',
    deleted_time: 0,
    images: creative.images.map((one) => ({
      ...one,
      creative_id: creative.id,
      image_url: whole(one.image_url),
    })),
    coupons: creative.coupons.map((one) => ({
      ...one,
      image_url_1: whole(one.image_url_1),
      image_url_2: whole(one.image_url_2),
    })),
    videos: creative.videos.map((one) => ({ ...one, url: whole(one.url) })),
  }
}
