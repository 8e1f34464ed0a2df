import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { BrandListItem, BrandProgramRecord } from './records'
import { toListItem, toProgramme } from './reading'

type Raw = Record<string, unknown>

/** A panel that waits longer says so and offers to try again. */
export const patience = { timeout: 60_000 }

interface BrandPage {
  data: BrandListItem[]
  total_size: number
  page_num: number
  page_size: number
}

/** What a list asks for: its filters, its order and its kind of brand. */
export type BrandQuery = Record<string, string | number | undefined>

export const listBrands = async (query: BrandQuery) =>
  reading(
    await ApiClient.get<BrandPage & { data: Raw[] }>('/a/brand/list', {
      ...patience,
      params: query,
      isVerifyPoW: true,
    }),
    (page): BrandPage => ({ ...page, total_size: Number(page.total_size), data: page.data.map(toListItem) }),
  )

/** A brand found while somebody types. */
export interface BrandSuggestion {
  id: Id
  m_id: Id
  sitename: string
  is_my: Id
  special_type?: string
  amazon_country_codes?: string[]
}

export const suggestBrands = (word: string, listType: string) =>
  ApiClient.get<BrandSuggestion[]>('/a/brand/list', {
    params: { is_suggest: 1, search_word: word, list_type: listType, page_size: 10 },
    isVerifyPoW: true,
  })

// A change to many brands names them, or the filter they fit.
export const followBrands = (which: BrandQuery) => ApiClient.post('/api_admin.php?a=brand/follow', which)
export const unfollowBrands = (which: BrandQuery) => ApiClient.post('/api_admin.php?a=brand/un_follow', which)
export const downloadBrands = (which: BrandQuery) => ApiClient.post('/api_admin.php?a=brand/download', which)

/** `apply_type` "declined" lists the channels that may ask again as free. */
export const getProgramme = async (which: { id: Id } | { m_id: Id; apply_type: '' | 'declined' }) =>
  reading(
    await ApiClient.get<Raw>('/api_admin.php?a=brand/detail', {
      ...patience,
      params:
        'id' in which
          ? { id: which.id, detail_type: 'detail' }
          : { m_id: which.m_id, detail_type: 'detail', apply_type: which.apply_type },
    }),
    (raw): BrandProgramRecord => toProgramme(raw),
  )

export const applyToBrands = (brands: { m_id: Id }[], channels: { id: Id }[], content: string) =>
  ApiClient.post('/api_admin.php?a=brand/apply', {
    site_ids: channels.map(({ id }) => id).join(','),
    content,
    m_ids: brands.map(({ m_id }) => m_id).join(','),
  })

export const sendMessage = (m_id: Id, title: string, content: string) =>
  ApiClient.post('/api_admin.php?a=message/send', { m_id, content, title })
