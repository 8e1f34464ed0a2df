/*
 * Lists the Amazon links a partner has made, to products or to brands, and builds the parameters
 * for exporting them. One query record serves both: it starts blank, goes whole to the list, and
 * is thinned out for the export.
 */
import { pickBy } from 'es-toolkit'
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { ExportType } from '@/shared/reports/exports'

export type LinkType = 'product' | 'brand'

export interface AmazonLinkQuery {
  site_id?: Id
  start_date?: string
  end_date?: string
  product_name: string
  asin: string
  page: number
  page_size: number
  link_type: LinkType
  /** The id that partners see, not the merchant's. */
  brand_id: string
  uid: string
  amazon_associate_tag: string
}

export interface AmazonLinkRow {
  id: Id
  m_id: Id
  site_id: Id
  short_link: string
  smart_link: string
  utag: string
  amazon_associate_tag: string
  created_time: Id
  /** Of links to products; status 0 is off the shelf. */
  asin?: string
  name?: string
  status?: Id
  datafeed_list_id?: Id
  /** Of links to brands. */
  brand_id?: Id
  brand_name?: string
}

export const LINK_LIST = '/api_admin.php?a=datafeed/amazon_link_list'

/**
 * A new record on each call, so that editing one form's query can't change another's blank state.
 */
export const blankLinkQuery = (link_type: LinkType = 'product'): AmazonLinkQuery => ({
  site_id: undefined,
  start_date: '',
  end_date: '',
  product_name: '',
  asin: '',
  page: 1,
  page_size: 10,
  link_type,
  brand_id: '',
  uid: '',
  amazon_associate_tag: '',
})

export async function listLinks(query: AmazonLinkQuery) {
  const answer = await ApiClient.get<{
    data: AmazonLinkRow[] | null
    total_size: Id
    page_size: Id
    link_type: LinkType
  }>(LINK_LIST, { params: { ...query } })
  return reading(answer, (page) => ({ ...page, data: page.data ?? [] }))
}

/**
 * Only empty strings and undefined are dropped. A blank query still exports with page 1, page_size
 * 10 and its link_type, beside export_type and act.
 */
export const linkExportParams = (query: AmazonLinkQuery, export_type: ExportType) => ({
  ...pickBy({ ...query }, (value) => value !== '' && value !== undefined),
  export_type,
  act: 'export',
})
