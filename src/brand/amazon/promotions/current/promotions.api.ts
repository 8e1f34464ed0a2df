/*
 * Gives typed calls for the promotion endpoints, which share one path prefix. Reads go out as GET
 * with their arguments in the query string, and changes as POST with a body. Lists take a page
 * number and size beside their filter, while the two file requests use getFile. Answers are handed
 * on as the client gives them, except the partners of a promotion, which are first brought into
 * one shape.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { BulkFile } from '../bulk'
import type {
  AmazonPromotionV2,
  CommAdjDetail,
  PromotionProduct,
  PromotionV2Batch,
  PromotionV2Partner,
  RuleImpact,
} from './records'

const at = '/a/amazon_promotion_v2'

interface PageQuery {
  page_num: number
  page_size: number
}
/**
 * Rows and total are both optional, so a reader needs a fallback for an answer that lacks them.
 */
interface Page<Row> {
  data?: Row[]
  total_size?: Id
}

/**
 * Shared by the list, which adds the page to it, and the export, which sends no page.
 */
export interface PromotionFilter {
  keywords?: string
  type?: Id
  status?: Id
  commission_adj?: Id
  start_date?: string
  end_date?: string
}

/**
 * The filter travels in the query string here, but as the body in exportPromotions.
 */
export const listPromotions = (params: PromotionFilter & PageQuery) =>
  ApiClient.get<Page<AmazonPromotionV2>>(`${at}/list`, { params: { ...params } })
export const exportPromotions = (filter: PromotionFilter) => ApiClient.post(`${at}/export`, filter)
export const cancelPromotion = (promotion_id: Id) => ApiClient.post(`${at}/cancel`, { promotion_id })
/**
 * Typed merely as an object, so the compiler doesn't check the fields that a caller puts in.
 */
export const createPromotion = (body: object) => ApiClient.post(`${at}/create`, body)
export const updatePromotion = (body: object) => ApiClient.post(`${at}/update`, body)

export const searchProducts = (amazon_shop_id: Id, keywords: string) =>
  ApiClient.get<PromotionProduct[] | null>(`${at}/product_search`, { params: { amazon_shop_id, keywords } })

export const listEligiblePartners = (params: { amazon_shop_id: Id; keywords?: string } & PageQuery) =>
  ApiClient.get<Page<PromotionV2Partner>>(`${at}/eligible_partners`, { params: { ...params } })
/**
 * Takes the shop alone: the keywords that can narrow listEligiblePartners aren't sent.
 */
export const getEligibleFile = (amazon_shop_id: Id) =>
  ApiClient.getFile(`${at}/eligible_partners_export`, { params: { amazon_shop_id } })

export type PartnersAnswer = { data?: PromotionV2Partner[] } | PromotionV2Partner[] | null
/**
 * A bare array is kept and an object gives its `data`; null, or an object without `data`, becomes
 * an empty array. So { data: [a] } and [a] both end as [a], and callers have one shape to handle.
 */
export const listPromotionPartners = async (promotion_id: Id) =>
  reading(
    await ApiClient.get<PartnersAnswer>(`${at}/promotion_partners`, { params: { promotion_id } }),
    (found) => (Array.isArray(found) ? found : (found?.data ?? [])),
  )

export const getAdjustment = (promotion_id: Id) =>
  ApiClient.get<CommAdjDetail>(`${at}/comm_adj_detail`, { params: { promotion_id } })
/** Without keywords, any partner whose private rule is adjusted. */
export const findExamplePartner = (promotion_id: Id, keywords: string) =>
  ApiClient.get<(PromotionV2Partner & RuleImpact) | null>(`${at}/comm_adj_partner`, {
    params: { promotion_id, keywords },
  })
export const cancelAdjustment = (promotion_id: Id) =>
  ApiClient.post(`${at}/cancel_comm_adj`, { promotion_id })

export const importPromotions = (file: BulkFile) => ApiClient.post(`${at}/batch_import`, file)
export const listUploads = (params: PageQuery) =>
  ApiClient.get<Page<PromotionV2Batch>>(`${at}/batch_list`, { params: { ...params } })
export const getErrorFile = (id: Id) => ApiClient.getFile(`${at}/batch_err_export`, { params: { id } })
