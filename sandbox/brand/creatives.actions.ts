import type { listCreatives } from '@/brand/creatives'
import {
  actions,
  creatives,
  creativeStatus,
  page,
  wholeAddress,
  type BrandCall,
  type Creative,
} from '~sandbox/core'
import { reader } from './creatives/allowed'

function matching({ world, brand, input }: BrandCall) {
  const [from, to] = [input.number('start_time'), input.number('end_time', Infinity)]
  return world
    .get(creatives)
    .filter(
      (one) =>
        one.brand === brand.id &&
        input.allows('type', one.type) &&
        input.allows('brand_type', one.brand_type) &&
        input.allows('status', creativeStatus(one)) &&
        input.allows('privacy', one.privacy) &&
        input.allows('categorys', one.category || 'is_null') &&
        input.finds('keyword', one.id, one.title, one.texts[0]?.text, one.coupons[0]?.coupon_code) &&
        one.end_time >= from &&
        one.start_time <= to,
    )
    .sort((one, other) => other.created_time - one.created_time || other.id - one.id)
}

function row(call: BrandCall, creative: Creative) {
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

export default actions({
  'creative/list': reader<typeof listCreatives>((call) => {
    const { data, ...counts } = page(matching(call), call.input)
    return { data: data.map((creative) => row(call, creative)), ...counts }
  }),
})
