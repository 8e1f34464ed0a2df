/*
 * Requests Amazon products, their variations, details, marketplaces and merchants. Products come
 * back as shallow reactive objects, so a view notices when a field such as `applyStatus` is set on
 * one of them later.
 */
import { shallowReactive } from 'vue'
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { ProductQuery } from '../products.api'
import { formatStatus } from '../standing'
import type { AmazonListAnswer, AmazonSkuDetail } from './records'

/**
 * Binds the shared list handling to one address. The page's other fields, such as `noMore`, pass
 * through, while a missing `data` becomes an empty list.
 */
const listAt = (url: string) => async (params: ProductQuery) =>
  reading(await ApiClient.get<AmazonListAnswer>(url, { params }), (page): AmazonListAnswer => {
    // One `notJoin` list covers the whole page, and each product's status is worked out from it by
    // `m_id`.
    const standing = { notJoin: page.applyStatus?.notJoin ?? [] }
    const data = (page.data ?? []).map((one) =>
      shallowReactive({ ...one, applyStatus: formatStatus(one.m_id, standing) }),
    )
    return { ...page, data }
  })

export const listAmazonProducts = listAt('/a/amazon_datafeed/search_all')
export const listVariations = listAt('/a/amazon_datafeed/variants_list')

/**
 * The product is copied before it is made reactive, and unlike the list rows it gets no
 * `applyStatus` here.
 */
export const getAmazonProduct = async (id: Id) =>
  reading(
    await ApiClient.get<AmazonSkuDetail>('/a/amazon_datafeed/sku_moreinfo', { params: { id } }),
    (detail): AmazonSkuDetail => ({ ...detail, product: shallowReactive({ ...detail.product }) }),
  )

export const listMarketplaces = () =>
  ApiClient.get<{ code: string; name: string; site: string }[]>('/a/amazon_datafeed/country_code')

export const listAmazonMerchants = (product_list_type?: string) =>
  ApiClient.get<{ m_id: Id; sitename: string }[]>('/a/amazon_datafeed/amazon_merchant', {
    params: { product_list_type },
  })

export const exportAmazonProducts = () => ApiClient.post('/a/amazon_datafeed/download_products')
