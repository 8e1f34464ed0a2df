/*
 * Answers the creative list: `matching` filters the brand's creatives by the input and sorts them,
 * `page` cuts out the part asked for, and creativeRow shapes what is left. The counts from `page`
 * are passed on beside the rows. Creatives with the same creation time are ordered by the higher
 * id first.
 */
import type { listCreatives } from '@/brand/creatives'
import { actions, creatives, creativeStatus, page, type BrandCall } from '~sandbox/core'
import { creativeRow } from '~sandbox/world/creatives/row'
import { reader } from '~sandbox/world/creatives/allowed'

function matching({ world, brand, input }: BrandCall) {
  // The window needs to overlap a creative's run, not contain it: 150 to 300 finds one that runs
  // from 100 to 200. Without an end the window stays open.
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

export default actions({
  'creative/list': reader<typeof listCreatives>((call) => {
    const { data, ...counts } = page(matching(call), call.input)
    return { data: data.map((creative) => creativeRow(call, creative)), ...counts }
  }),
})
