/*
 * Answers the Amazon feed's requests: lists, variations, one product's details and the export.
 * Handlers find offers through `listed` or `offerAsked`, and `answer` turns them into rows along
 * with the brands among them that the partner has not joined. One further handler enlarges the
 * stored catalogue itself.
 */
import { pick } from 'es-toolkit'
import type { listAmazonMerchants, listMarketplaces } from '@/partner/offers/amazon/amazon.api'
import type { AmazonListAnswer, AmazonSkuDetail } from '@/partner/offers/amazon/records'
import { actions, open, page, partner, products, type PartnerCall } from '~sandbox/core'
import {
  amazonDetail,
  amazonRow,
  fitsAmazon,
  marketplaces,
  notJoined,
  promotionsAnswer,
  variationsOf,
} from '~sandbox/world/offers/amazon'
import { offered } from '~sandbox/world/offers/links'
import { applyStyleOf, exportFeed, offerOf, searchOffers, type Offer } from '~sandbox/world/offers/products'

const listed = (call: PartnerCall) => searchOffers(call, 'amazon', call.input.text('product_list_type'))
const offerAsked = (call: PartnerCall) => offerOf(call, offered(call, call.input.number('id')))
const answer = (call: PartnerCall, offers: Offer[]) => ({
  data: offers.map((offer) => amazonRow(call, offer)),
  applyStatus: notJoined(offers),
})

export default actions({
  'amazon_datafeed/country_code': partner<typeof listMarketplaces>(() => marketplaces),

  'amazon_datafeed/amazon_merchant': partner<typeof listAmazonMerchants>((call) =>
    [...new Set(listed(call).map(({ entry }) => entry.brand))].map((brand) =>
      pick(brand, ['m_id', 'sitename']),
    ),
  ),

  'amazon_datafeed/search_all': partner<AmazonListAnswer>((call) => {
    // Filtering comes before paging, so the page count covers matching products only.
    const { data, page_num, total_page } = page(
      listed(call).filter(({ product }) => fitsAmazon(call, product)),
      call.input,
      50,
    )
    return { ...answer(call, data), noMore: page_num >= total_page, show_export_btn: true }
  }),

  'amazon_datafeed/variants_list': partner<AmazonListAnswer>((call) => {
    const { product, entry } = offerAsked(call)
    // Variations share the asked product's brand, so its `entry` serves for each of them.
    const found = variationsOf(call, product).filter(({ name, sku }) =>
      call.input.finds('keywords', name, sku),
    )
    return answer(
      call,
      found.map((one) => ({ product: one, entry })),
    )
  }),

  'amazon_datafeed/sku_moreinfo': partner<AmazonSkuDetail>((call) => {
    const offer = offerAsked(call)
    const { product } = offer
    return {
      product: {
        ...amazonRow(call, offer),
        ...amazonDetail(offer),
        description: product.name,
      },
      applyStatus: notJoined([offer]),
      apply_style: applyStyleOf(call, offer),
      ...promotionsAnswer(call, product),
    }
  }),

  'amazon_datafeed/download_products': partner((call) => exportFeed(call, 'amazon', 'Amazon products')),

  'outside/fill_amazon_offers': open(({ world }) => {
    // Copies go straight into the world's own array, so later reads see them. `models` is a
    // separate array and does not grow meanwhile. With 40 models, the first copy repeats model 0
    // under id 900040 and sku B0MORE0040. Its `parent_asin` is its own sku, so it joins no family
    // of variations. Once 3000 models exist, the loop adds nothing.
    const all = world.get(products)
    const models = all.filter(({ marketplace, isWithdrawn }) => marketplace === 'US' && !isWithdrawn)
    for (let nth = models.length; nth < 3000; nth++) {
      const sku = `B0MORE${String(nth).padStart(4, '0')}`
      all.push({ ...models[nth % models.length]!, id: 900_000 + nth, sku, parent_asin: sku })
    }
  }),
})
