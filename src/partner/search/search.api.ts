/*
 * Asks the server for products found by the AI search, for earlier searches and for a shared one.
 * `listFound` does more than pass the answer on: it joins each product with the standing of its
 * brand, which comes beside the list.
 */
import { shallowReactive } from 'vue'
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { type AmazonProduct, type BrandStanding, type DatafeedProduct, formatStatus } from '@/partner/offers'

export type Platform = 'amazon' | 'dtc'
export type FoundProduct = AmazonProduct | DatafeedProduct

export interface FoundAnswer {
  /**
   * The status is left out of datafeed products here, since `listFound` works it out from
   * `applyStatus` by the product's `m_id`.
   */
  data?: (AmazonProduct | Omit<DatafeedProduct, 'applyStatus'>)[]
  applyStatus?: BrandStanding
}

// Products are reactive, since their hearts change in place.
export const listFound = async (platform: Platform, product_ids: Id[], pageNum: number) =>
  reading(
    await ApiClient.get<FoundAnswer>(
      platform === 'dtc' ? '/a/datafeed/ai_product' : '/a/amazon_datafeed/ai_product',
      {
        params: { product_ids, pageNum },
      },
    ),
    ({ data, applyStatus }): FoundProduct[] =>
      (data ?? []).map((one) =>
        shallowReactive({ ...one, applyStatus: formatStatus(one.m_id, applyStatus ?? {}) }),
      ),
  )

/**
 * Both platforms use one address and are told apart by `filter_type`. The answer can be null
 * instead of an empty list.
 */
export const listHistory = (filter_type: Platform) =>
  ApiClient.get<{ id: Id; keywords: string }[] | null>('/a/amazon_datafeed/ai_history', {
    params: { filter_type },
  })

export const getShare = (share_id?: string) =>
  ApiClient.get<{
    type?: string
    qx_raw_data?: Pick<FoundAnswer, 'data'>
    keywords?: string
    created_at?: string
  }>('/a/ai/share_info', { params: { share_id } })
