/*
 * Answers requests about products across the feeds: searches, featured lists, filter choices,
 * details, favorites and link downloads. `list` and `featured` build whole handlers, which differ
 * just in the feed, the list or the score they are given. Most handlers only read the world;
 * toggling a favorite changes its marks, and the download starts an export.
 */
import type { getRelatedChannels } from '@/partner/offers/channels.api'
import type {
  listFeedBrands,
  listFeedCategories,
  listPromotionTags,
  toggleFavorite,
} from '@/partner/offers/products.api'
import type { DatafeedListAnswer, SkuMoreInfo } from '@/partner/offers/records'
import {
  actions,
  labelId,
  partner,
  pricesOf,
  refuse,
  startExport,
  type PartnerCall,
  type Product,
} from '~sandbox/core'
import { catalogue, sites } from '~sandbox/world/catalogue/catalogue'
import { favoriteCount, favorites } from '~sandbox/world/offers/favorites.records'
import { linkable, offered, trackingLink } from '~sandbox/world/offers/links'
import {
  exportFeed,
  applyStyleOf,
  offerOf,
  offersIn,
  pageOf,
  productRow,
  promotionTags,
  searchOffers,
  standingWith,
  tagsOf,
  type Offer,
} from '~sandbox/world/offers/products'

/**
 * A fixed `which` wins over the list type in the request, so the favorites route can't be turned
 * into another list.
 */
const list = (feed: Product['feed'], which?: string) =>
  partner<DatafeedListAnswer>((call) =>
    pageOf(call, searchOffers(call, feed, which ?? call.input.text('product_list_type'))),
  )

const featured = (score: (offer: Offer, call: PartnerCall) => number) =>
  partner<DatafeedListAnswer>((call) => {
    // The highest score comes first, and equal scores keep their order. A score needs no unit: for
    // high commission, a price of 50 at a rate of 8 scores 400, and a product without commission
    // scores 0. The cut to 40 precedes paging, so later pages can't go beyond it.
    const ranked = offersIn(call, 'dtc').sort((one, other) => score(other, call) - score(one, call))
    return pageOf(call, ranked.slice(0, 40))
  })

/**
 * Brand and category choices both draw on this, so they name only what the feed has on offer.
 */
const inFeedAsked = (call: PartnerCall) => offersIn(call, call.input.text('type', 'dtc') as Product['feed'])

export default actions({
  'datafeed/search_all': list('dtc', 'all'),
  'datafeed/my_favorite': list('dtc', 'favorite'),
  'tiktok_datafeed/search_all': list('tiktok'),
  'walmart_datafeed/search_all': partner<DatafeedListAnswer>((call) => ({
    ...pageOf(call, searchOffers(call, 'walmart', call.input.text('product_list_type'))),
    show_export_btn: true,
  })),
  'walmart_datafeed/download_products': partner((call) => exportFeed(call, 'walmart', 'Walmart products')),
  'datafeed/featured_trending': featured(({ product }, { world }) => favoriteCount(world, product.id)),
  'datafeed/featured_high_commission': featured(
    ({ product, entry }) => Number(product.hasCommission) * pricesOf(product).price * entry.brand.commission,
  ),
  'datafeed/featured_top_10': featured(({ product }) => Number(pricesOf(product).discount)),

  'walmart_datafeed/promotion_tags': partner<typeof listPromotionTags>(() => promotionTags),

  'brand/merchant_in_datafeed': partner<typeof listFeedBrands>((call) =>
    [...new Set(inFeedAsked(call).map(({ entry }) => entry.brand))].map(({ id, m_id, sitename }) => ({
      id,
      m_id,
      sitename,
    })),
  ),

  'brand/product_category_in_datafeed': partner<typeof listFeedCategories>((call) =>
    [...new Set(inFeedAsked(call).map(({ product }) => product.category_name))]
      .sort()
      .map((category_name) => ({ category_id: labelId(call.world, category_name), category_name })),
  ),

  'datafeed/sku_moreinfo': partner<SkuMoreInfo>((call) => {
    const offer = offerOf(call, offered(call, call.input.number('id')))
    const { product, entry } = offer
    return {
      product: {
        ...productRow(call, offer),
        brand_id: entry.brand.id,
        promotion_tags: tagsOf(product),
        source_type: product.source_type,
        can_build_track_url: product.can_build_track_url,
      },
      applyStatus: standingWith(call, [offer]),
      apply_style: applyStyleOf(call, offer),
    }
  }),

  'datafeed/toggle_favorite': partner<typeof toggleFavorite>((call) => {
    const { world, partner, input } = call
    const { id } = offered(call, input.number('id'))
    // The array is edited in place, which is what keeps the mark; nothing is written back.
    const marks = world.get(favorites)
    const place = marks.findIndex(({ uid, product }) => uid === partner.uid && product === id)
    if (place < 0) marks.push({ uid: partner.uid, product: id })
    else marks.splice(place, 1)
    // `place` still tells the state before the change, so -1 means that the mark was just added.
    // The count is read afterwards and includes the change.
    return { act: place < 0 ? 'ADD' : 'REMOVE', count: favoriteCount(world, id) }
  }),

  /** Of one brand, or of all that sell on Amazon. */
  'user/related_channels': partner<typeof getRelatedChannels>((call) => {
    const isAmazon = call.input.flag('is_amazon')
    const entries = catalogue(call).filter(({ brand }) =>
      isAmazon ? brand.special_type === 'AMAZON' : brand.m_id === call.input.number('m_id'),
    )
    const approved = entries
      .flatMap((entry) => sites(call, entry))
      .filter((site) => site.apply_status === 'adopt')
    // A site approved by several brands turns up once for each, so the Map keeps one per id.
    const list = [...new Map(approved.map(({ id, host }) => [id, { id, host }])).values()]
    // This has to return first: the Amazon answer spans many brands and has no single merchant.
    if (isAmazon) return { list }
    // `refuse` stands where a brand is expected, so it must end the request instead of returning.
    const { id, m_id, site_url } = entries[0]?.brand ?? refuse(1, 'This brand does not exist, or has left')
    return { list, merchant: { id, m_id, site_url } }
  }),

  'brand/download_product_link': partner((call) => {
    // Every line ends in its own newline, because File joins its parts with nothing between them.
    const lines = call.input.list('ids').map((id) => {
      const { product, entry } = offerOf(call, linkable(call, Number(id)))
      return `${product.name}\t${trackingLink(call, entry, product.url, product)}\n`
    })
    // Refusing before `startExport` keeps an empty choice from leaving an export behind.
    if (!lines.length) refuse(1, 'Choose a product first')
    startExport(call, 'Product links', new File(lines, 'product-links.txt', { type: 'text/plain' }))
  }),
})
