/*
 * Turns product ids into offer rows for either platform, and answers past questions and shares.
 * The look-up by ids and the opened share both end in the same row builder: the first works with
 * the caller's own view of the offers, the second with that of the share's owner.
 */
import type { FoundAnswer, getShare, listHistory } from '@/partner/search/search.api'
import { actions, onBehalfOf, open, partner, refuse, type PartnerCall } from '~sandbox/core'
import { amazonRow, notJoined, promoCodeOf } from '~sandbox/world/offers/amazon'
import { offersIn, productRow, standingWith } from '~sandbox/world/offers/products'
import { questions, shares, type Platform } from '~sandbox/world/search/search.records'

function found(call: PartnerCall, platform: Platform, ids: number[]): FoundAnswer {
  const all = offersIn(call, platform)
  // Walking the ids, not the offers, keeps the order of the request. An id without an offer yields
  // an empty array, which flatMap drops: with offers 5 and 7, the ids 7, 9, 5 give 7, then 5.
  const offers = ids.flatMap((id) => all.find(({ product }) => product.id === id) ?? [])
  return platform === 'dtc'
    ? { data: offers.map((offer) => productRow(call, offer)), applyStatus: standingWith(call, offers) }
    : {
        data: offers.map((offer) => ({
          ...amazonRow(call, offer),
          promo_code: promoCodeOf(call, offer.product),
        })),
        applyStatus: notJoined(offers),
      }
}

/**
 * The ids must become numbers here, because the row builder compares them with ===.
 */
const lookUp = (platform: Platform) =>
  partner<FoundAnswer>((call) => found(call, platform, call.input.list('product_ids').map(Number)))

export default actions({
  'datafeed/ai_product': lookUp('dtc'),
  'amazon_datafeed/ai_product': lookUp('amazon'),

  'amazon_datafeed/ai_history': partner<typeof listHistory>(({ world, partner, input }) =>
    world
      .get(questions)
      .filter(({ uid, type }) => uid === partner.uid && input.allows('filter_type', type))
      .map(({ id, keywords }) => ({ id, keywords })),
  ),

  'ai/share_info': open<typeof getShare>((call) => {
    const { uid, type, ids, keywords, created_at } =
      call.world.get(shares).find(({ id }) => id === call.input.text('share_id')) ??
      refuse(1, 'This share does not exist')
    // The rows are built on behalf of the share's owner, whoever opens it; applyStatus is left
    // out.
    return { type, keywords, created_at, qx_raw_data: { data: found(onBehalfOf(call, uid), type, ids).data } }
  }),
})
