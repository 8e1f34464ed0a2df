import { shallowReactive } from 'vue'
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { DatafeedListAnswer, DatafeedProduct, FeedKind, SkuMoreInfo } from './records'
import { formatStatus } from './standing'

/** Filters, search, order and page. */
export type ProductQuery = Record<string, Id | Id[] | undefined>

// Products are reactive, since their hearts change in place.
const listAt = (url: string) => async (params: ProductQuery) =>
  reading(
    await ApiClient.get<DatafeedListAnswer>(url, { params }),
    (page): DatafeedListAnswer<DatafeedProduct> => ({
      ...page,
      data: (Array.isArray(page.data) ? page.data : []).map((product) =>
        shallowReactive({ ...product, applyStatus: formatStatus(product.m_id, page.applyStatus ?? {}) }),
      ),
    }),
  )
export type ListProducts = ReturnType<typeof listAt>

export const listShopProducts = listAt('/api_admin.php?a=datafeed/search_all')
export const listFavorites = listAt('/api_admin.php?a=datafeed/my_favorite')
export const listTrending = listAt('/api_admin.php?a=datafeed/featured_trending')
export const listHighCommission = listAt('/api_admin.php?a=datafeed/featured_high_commission')
export const listTopProducts = listAt('/api_admin.php?a=datafeed/featured_top_10')
export const listWalmartProducts = listAt('/a/walmart_datafeed/search_all')
export const listTiktokProducts = listAt('/a/tiktok_datafeed/search_all')

export const getProduct = async (id: Id, proposal_id?: Id) =>
  reading(
    await ApiClient.get<SkuMoreInfo>('/api_admin.php?a=datafeed/sku_moreinfo', {
      params: { id, proposal_id },
    }),
    (detail): SkuMoreInfo => ({ ...detail, product: shallowReactive({ ...detail.product }) }),
  )

/** The server turns the mark round, for a product of any source. */
export const toggleFavorite = (id: Id) =>
  ApiClient.get<{ count: Id; act: 'ADD' | 'REMOVE' }>('/api_admin.php?a=datafeed/toggle_favorite', {
    params: { id },
  })

const typeOf = (feed: FeedKind) => (feed === 'dtc' ? undefined : feed)

export const listFeedBrands = (feed: FeedKind) =>
  ApiClient.get<{ id: Id; m_id: Id; sitename: string }[]>('/api_admin.php?a=brand/merchant_in_datafeed', {
    params: { type: typeOf(feed) },
  })

export const listTypeOf = (tab: string) => (tab === 'all' ? undefined : tab)

export const listFeedCategories = (feed: FeedKind, tab: string) =>
  ApiClient.get<{ category_id: Id; category_name: string }[]>(
    '/api_admin.php?a=brand/product_category_in_datafeed',
    {
      params: { type: typeOf(feed), product_list_type: listTypeOf(tab) },
    },
  )

export const listPromotionTags = () =>
  ApiClient.get<{ id: Id; name: string }[]>('/a/walmart_datafeed/promotion_tags')

export const orderLinkFile = (ids: Id[], site_id: Id) =>
  ApiClient.post('/a/brand/download_product_link', { ids: ids.join(','), site_id })

export const exportWalmartProducts = () => ApiClient.post('/a/walmart_datafeed/download_products')
