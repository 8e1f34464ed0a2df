import { ApiClient, reading } from '@/core/api'
import type { Params } from '@/core/api/address'
import { DAY, inZone } from '@/core/dates'
import type { Id } from '@/core/session/records'

/** Nothing stands for every status. In the order of the tabs. */
export const statuses = ['', 'effective', 'pending', 'expired'] as const
export type Status = (typeof statuses)[number]

export type ReportAction = 'report_information' | 'transaction'

export interface ReportChannel {
  id: Id
  title: string
  medium_id: string
}

export interface ReportQuery {
  startdate: string
  enddate: string
  payment_currency?: string
}

/** What the performance and the transactions report both answer. */
export interface Report<Row> {
  payment_currency: string
  list: Row[]
  pageInfo: Record<'total' | 'per_page' | 'page', Id>
}

/** A report together with its question, by which it is titled, linked and exported. */
export type AskedReport = Report<unknown> & {
  query: ReportQuery
  pageInfo: Record<'total' | 'per_page' | 'page', number>
}

export const FIRST_PAGE_SIZE = 10
export const ALL_CHANNELS = '0'

export const today = () => inZone().format(DAY)

export const reportAddress = (action: ReportAction) => `/api_admin.php?a=reports/${action}`

/** Rows may come as a map, counts as texts. */
export async function fetchReport<Data extends Report<unknown>, Query extends object>(
  action: ReportAction,
  query: Query,
) {
  const answer = await ApiClient.get<Data>(reportAddress(action), { params: query as Params })
  return reading(answer, (data) => {
    const { total, per_page, page } = data.pageInfo ?? {}
    return {
      ...data,
      list: Object.values(data.list ?? []) as Data['list'],
      pageInfo: {
        total: Number(total) || 0,
        per_page: Number(per_page) || FIRST_PAGE_SIZE,
        page: Number(page) || 1,
      },
      query,
    }
  })
}

export const exportParams = (query: { payment_currency?: string }, shownCurrency: string): Params => ({
  excel: 1,
  ...query,
  payment_currency: query.payment_currency ?? shownCurrency,
})

export interface ReportBrand {
  id: Id
  m_id: Id
  sitename: string
}

export const brandChoice = ({ id, m_id, sitename }: ReportBrand) => ({
  value: String(m_id),
  label: `${sitename} / ${id}`,
})

/** Among the brands that the partner has orders with. */
export async function findBrandsAt(address: string, text: string) {
  const params = { q: text, keywords: text, mod: 'ad', op: 'ajax_s_mc', has_order: 1, limit: 25 }
  const answer = await ApiClient.get<ReportBrand[] | undefined>(address, { params })
  return reading(answer, (brands) => (brands ?? []).map(brandChoice))
}

export const findBrands = (text: string) => findBrandsAt('/api_admin.php?a=reports/select_brand', text)
