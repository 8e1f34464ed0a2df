import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { BrokenFields } from './fields'

export interface BrokenLinkRow {
  site_name: string
  medium_id: string
  brand_name: string
  brand_id: Id
  url: string
  brokenDay: Id
  clickTotal: Id
  /** A code, or words. */
  reason: Id
}

export const listBrokenOptions = (type: 'channel' | 'mcid') =>
  ApiClient.get<{ id: Id; name: string }[]>('/a/link/broken_link_option', { params: { type } })

/** With `excel` it orders a file: 1 of what is filtered, 2 of all. */
export const listBrokenLinks = ({
  page_num,
  ...query
}: BrokenFields & { page_num: number; page_size: number; excel?: number }) =>
  ApiClient.post<{ data: BrokenLinkRow[]; total_size: Id }>('/a/link/broken_link', {
    ...query,
    page: page_num,
  })
