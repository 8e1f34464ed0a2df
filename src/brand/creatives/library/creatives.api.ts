import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

type CreativeType = 'TEXT' | 'IMAGE' | 'COUPON' | 'VIDEO'
export type CreativeStatus = 'Scheduled' | 'Active' | 'Expired'
export type Privacy = 'PUBLIC' | 'PRIVATE'
/** "1" leads to the brand's own shop, "2" to Amazon. */
export type BrandType = '1' | '2'

type CreativeCoupon = Partial<
  Record<'coupon_code' | 'description' | 'restrictions' | 'keywords' | `image_url_${1 | 2}`, string> &
    Record<`${'width' | 'height' | 'size'}_${1 | 2}`, Id>
>

/** What a brand gives its partners to show. Numbers may come as text; of each list only the first entry counts. */
export interface Creative {
  id: Id
  mid: string
  type: CreativeType
  title: string
  category?: string
  link?: string
  privacy: Privacy
  /** Written as `site_ids`. */
  private_site_ids?: Id[]
  /** Unix seconds. */
  start_time: Id
  end_time: Id
  status: CreativeStatus
  amazon_shop_id?: Id
  /** A product's `sku`. */
  asin?: string
  /** "<url>" and "</url>" mark the words that are the link. */
  texts?: { text: string }[]
  images?: { image_url: string; width: Id; height: Id; size?: Id; alternate?: string }[]
  coupons?: CreativeCoupon[]
  videos?: { url: string; width: Id; height: Id; duration: Id }[]
}

export interface CreativeQuery {
  type: CreativeType
  brand_type?: BrandType
  status?: CreativeStatus[]
  privacy?: Privacy[]
  keyword?: string
  start_time?: number
  end_time?: number
  /** "is_null" stands for none. */
  categorys?: string[]
  page_num: number
  page_size: number
}

/** An uploaded picture, measured in the browser. */
export interface ImageDescriptor {
  width: number
  height: number
  url: string
  size: number
}

export interface Schedule {
  start_time: number
  end_time: number
}

/** What all kinds send, then what only texts, banners and coupons do. */
export interface CreativeFields extends Schedule {
  title?: string
  category?: string
  link: string
  privacy: Privacy
  site_ids?: Id[]
  amazon_shop_id?: Id
  asin?: string

  content?: string
  highligh?: number[]
  preview?: string | null

  alternate?: string
  images?: ImageDescriptor[]
  image?: ImageDescriptor

  coupon_code?: string
  description?: string
  restrictions?: string
  keywords?: string
  image1?: ImageDescriptor | null
  image2?: ImageDescriptor | null

  /** Of a video. */
  url?: string
  width?: number
  height?: number
  duration?: number | null
}

const door = '/api_admin.php?a=creative'

export const listCreatives = (query: CreativeQuery) =>
  ApiClient.get<{ data: Creative[]; total_size: Id }>(`${door}/list`, { params: { ...query } })
export const countCreatives = () =>
  ApiClient.get<Record<'IMAGE' | 'TEXT' | 'COUPON', Id>>(`${door}/common_info`)
export const listCreativeCategories = (query: Pick<CreativeQuery, 'type' | 'brand_type'>) =>
  ApiClient.get<{ category: string }[]>('a/creative/category_list', { params: query })

export const createCreative = (fields: CreativeFields & Pick<CreativeQuery, 'type' | 'brand_type'>) =>
  ApiClient.post(`${door}/create`, fields)
export const modifyCreative = (fields: CreativeFields & { id: Id }) =>
  ApiClient.post(`${door}/modify`, fields)
export const rescheduleCreatives = (cids: Id[], schedule: Schedule) =>
  ApiClient.post(`${door}/batch_modify`, { cids, ...schedule })
export const expireCreatives = (cids: Id[]) => ApiClient.post(`${door}/batch_expire`, { cids })
export const deleteCreatives = (cids: Id[]) => ApiClient.post(`${door}/batch_delete`, { cids })

/** The channels that a private creative can be given to. */
export const listApprovedChannels = (keyword: string) =>
  ApiClient.get<{ data: { site_id: Id; title: string }[] }>('/api_admin.php?a=medium/list', {
    params: { status: ['adopt'], simple: 1, keyword, page_num: 1, page_size: 50 },
  })
