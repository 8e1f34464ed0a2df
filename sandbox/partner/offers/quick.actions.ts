/*
 * Finds what an address entered by the partner belongs to. It tries a shop's front page first,
 * then an exact product, and last up to three products on the same host as suggestions. Addresses
 * are compared in the reduced form that `bare` gives.
 */
import { pick } from 'es-toolkit'
import type { ProductQuickResult } from '@/partner/offers/quick/quick.api'
import { actions, partner, wholeAddress, type PartnerCall } from '~sandbox/core'
import { catalogue, sites } from '~sandbox/world/catalogue/catalogue'
import { notJoined } from '~sandbox/world/offers/amazon'
import { offersIn, productRow, standingWith, type Offer } from '~sandbox/world/offers/products'

/**
 * Case, scheme, query, fragment and one closing slash don't count: a path such as
 * `/Blue-Mug/?ref=1#top` becomes `/blue-mug`.
 */
const bare = (url: string) => url.toLowerCase().replace(/^https?:\/\/(www\.)?|\/?([?#].*)?$/g, '')
const hostOf = (url: string) => bare(url).split('/')[0]

function rowOf(call: PartnerCall, offer: Offer) {
  return {
    ...pick(productRow(call, offer), ['id', 'm_id', 'name', 'image', 'sku', 'brand_name', 'sitename']),
    amazon_country_code: offer.product.marketplace,
    commission_rate: offer.entry.brand.commission,
  }
}

export default actions({
  'datafeed/product_quick': partner<ProductQuickResult>((call) => {
    const url = call.input.text('url')
    // The whole address has to match, so a page deeper in the shop goes on to the product search.
    const shop = catalogue(call).find(({ brand }) => bare(brand.site_url) === bare(url))
    if (shop) {
      const { brand, lists } = shop
      return {
        match_type: 'store',
        platform: 'dtc',
        brand: {
          ...pick(brand, ['m_id', 'sitename', 'site_url']),
          brand_id: brand.id,
          logo: wholeAddress(call, brand.logo),
          apply_status: lists.has('my_brand') ? 'joined' : 'not_joined',
          norm: { aff_ba: brand.commission, aff_ba_unit: '%' },
          site_approved_list: sites(call, shop).filter(({ apply_status }) => apply_status === 'adopt'),
        },
      }
    }
    const near = offersIn(call).filter(
      ({ product }) => product.feed !== 'tiktok' && hostOf(product.url) === hostOf(url),
    )
    const exact = near.find(({ product }) => bare(product.url) === bare(url))
    const shown = exact ? [exact] : near.slice(0, 3)
    // With nothing on that host `platform` is undefined and the suggestions are empty. Otherwise
    // the first product's feed decides which kind of `applyStatus` is sent.
    const platform = shown[0]?.product.feed
    return {
      match_type: exact ? 'exact' : 'none',
      platform,
      ...(exact ? { product: rowOf(call, exact) } : { suggestions: shown.map((one) => rowOf(call, one)) }),
      extendData: { applyStatus: platform === 'amazon' ? notJoined(shown) : standingWith(call, shown) },
    }
  }),
})
