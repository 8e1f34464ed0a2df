/*
 * Offers a visitor with a dead tracking link other products and shops, then builds the link for
 * the one chosen. Both handlers act for the fixed partner in `OWNER` and derive the selection anew
 * through `recommended`, so a choice is accepted only while it is still in that selection.
 * Refusals carry their 404 in the body; the HTTP status stays 200.
 */
import { pick, uniq } from 'es-toolkit'
import { actions, onBehalfOf, open, pricesOf, wholeAddress, type Call } from '~sandbox/core'
import { amazonRow, promoCodeOf } from '~sandbox/world/offers/amazon'
import { offersIn } from '~sandbox/world/offers/products'

/** Every dead link is taken for one of this partner's channel. */
const OWNER = { uid: 18224, channel: 70001 }

const answer = (data: unknown) => Response.json({ status: 200, info: 'ok', data })
const refusal = (info: string) => Response.json({ status: 404, info, data: null })

function recommended(call: Call) {
  const owner = onBehalfOf(call, OWNER.uid)
  // The shops come from this whole list, whereas the products are thinned to every sixth US one:
  // places 0, 6, 12 and so on up to 66.
  const offers = offersIn(owner).filter(({ entry }) => entry.lists.has('my_brand'))
  return {
    owner,
    offers: offers
      .filter(({ product }) => product.marketplace === 'US')
      .filter((_, nth) => nth % 6 === 0)
      .slice(0, 12),
    shops: uniq(offers.map(({ entry }) => entry.brand)),
  }
}

export default actions({
  'api/link/recommend_list': open((call) => {
    if (!call.input.has('track')) return refusal('This link is unknown')
    const { owner, offers, shops } = recommended(call)
    return answer({
      products: offers.map((offer, nth) => ({
        ...pick(amazonRow(owner, offer), [
          'id',
          'm_id',
          'name',
          'image',
          'brand_logo',
          'sitename',
          'is_amazons_choice',
          'bestsellers_rank',
          'bestsellers_rank_list',
          'amazon_rating',
          'amazon_reviews',
          'recent_sales',
        ]),
        ...pricesOf(offer.product),
        promo_code: promoCodeOf(owner, offer.product),
        amazon_coupon: nth % 4 === 2 ? '$5' : '',
      })),
      shops: shops.map(({ id, m_id, logo, sitename }) => ({
        id,
        m_id,
        logo: wholeAddress(call, logo),
        site_name: sitename,
      })),
    })
  }),

  'api/link/get_link': open((call) => {
    const { offers, shops } = recommended(call)
    const offer = offers.find(({ product }) => product.id === call.input.number('product_id'))
    // A listed product decides the brand. Failing that, `m_id` does, and the link then leads to
    // the shop's own site.
    const brand = offer?.entry.brand ?? shops.find(({ m_id }) => m_id === call.input.number('m_id'))
    if (!brand) return refusal('This is no longer on offer')
    // URLSearchParams escapes `url`, so a query inside it can't break into `mid` or `pid`.
    const query = new URLSearchParams({
      mid: `${brand.id}`,
      pid: `${OWNER.channel}`,
      url: offer?.product.url ?? brand.site_url,
    })
    return answer({ link: wholeAddress(call, `/track?${query}`) })
  }),
})
