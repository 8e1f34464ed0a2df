/*
 * Gathers the requests for Amazon promo codes: listing, saving and taking them offline, finding
 * partners, and moving spreadsheets in and out. Lists come in pages beside a total, which is typed
 * as Id rather than number, so convert it before calculating. The business type goes along when
 * listing and importing, while for saving it is part of the body.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { BulkFile } from '../bulk'

const at = '/a/amazon_promo_code'

/** "2" is handled through Amazon's SP-API. */
export type BusinessType = '1' | '2'

/**
 * Its dates are text that doesn't sort across years, so code.ts passes them through isoDay before
 * comparing.
 */
export interface AmazonPromoCode {
  id: Id
  title?: string
  amazon_shop_id: Id
  asin_list: string
  buyer_gets: Id
  /** "MM/DD/YYYY" and "HH:mm". */
  start_date: string
  start_time: string
  end_date: string
  end_time: string
  tracking_id?: string
  claim_code: string
  commission_rate?: Id
  /**
   * One value or an array; codeValues evens both out into a list of strings.
   */
  channel_ids?: Id[] | Id
  combine_coupon?: Id
  redemptions_per_customer?: string
  status_desc: string
  /** "0" when it is only for `publishers` and their channels. */
  is_public?: Id
  publishers?: { uid: Id; nickname: string }[]
  channel_names?: string[]
}

export interface PromoCodeBatch {
  id: Id
  file_name: string
  method?: string
  success_count: Id
  fail_count: Id
  upload_time?: Id
  status_desc: string
}

/** Several values are joined by commas. */
export type CodeFilter = Partial<
  Record<'keywords' | 'publisher_uid' | 'channel_id' | 'status' | 'start_date' | 'end_date', string>
>
type PageQuery = Record<'page_num' | 'page_size', number>

export const listCodes = (params: CodeFilter & PageQuery & { business_type: BusinessType }) =>
  ApiClient.get<{ data: AmazonPromoCode[]; total_size: Id }>(`${at}/promo_code_list`, { params })
/**
 * Serves new and edited codes alike; `op_type`, set by codeBody, says which. The body is typed as
 * a bare object, so the compiler won't notice a missing field.
 */
export const saveCode = (body: object) =>
  ApiClient.post<{ pop_up?: Flag; asins?: string[] } | null>(`${at}/save_promo_code`, body)
export const takeOffline = (id: Id) => ApiClient.post(`${at}/offline_promo_code`, { id })

/** The joined partners with their channels. Several lists ask at once. */
export const searchPartners = (keywords = '') =>
  ApiClient.get<{ uid: Id; nickname: string; channels: { id: Id; title: string }[] }[]>(
    `${at}/partner_channels`,
    {
      params: { keywords },
      skipPending: true,
    },
  )

/**
 * The union ties each type to its own key: a whitelist needs the storefront, a code's list the id
 * of the code.
 */
export const getAsins = (
  params: { type: 'white_asin'; amazon_shop_id: Id } | { type: 'promo_code_asin'; id: Id },
) => ApiClient.getFile(`${at}/export_asins`, { params })

export const importCodes = (file: BulkFile, business_type: BusinessType) =>
  ApiClient.post(`${at}/promo_code_batch_import`, { ...file, business_type })
export const listCodeUploads = (params: PageQuery) =>
  ApiClient.get<{ data: PromoCodeBatch[]; total_size: Id }>(`${at}/promo_code_batch`, { params })
export const getFailedRows = (id: Id) =>
  ApiClient.getFile(`${at}/promo_code_batch_err_export`, { params: { id } })
