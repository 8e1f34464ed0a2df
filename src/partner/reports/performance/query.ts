/*
 * Turns the choices of the performance report into the queries it sends. `entryFilters` gives the
 * starting filters and `resetFilters` builds on it. From there `refreshQuery` asks for the first
 * load, while `searchQuery` asks for a grouped, sorted page. `sortOf` reads the sort back out of a
 * query, through the same table of order fields that wrote it.
 */
import type { DayRange } from '@/shared/dates/days'
import type { Sort } from '@/shared/reports/table'
import { ALL_CHANNELS, type Status, statuses, today } from '../table/report'
import type { PerformanceReportQuery } from './performance.api'

/**
 * `countries` may stay filled under any grouping, but a search sends it for 'addr' alone.
 */
export interface PerformanceFilters {
  groupby: string
  brands: string[]
  channel: string
  days: DayRange
  tag: string
  countries: string[]
  currency?: string
  status: Status
}

/** The filters that an address asks for; the payments lead here with a month, a tab and a currency. */
export function entryFilters({
  tab,
  startdate,
  enddate,
  currency,
}: Record<string, unknown>): PerformanceFilters {
  // Anything but a text, such as undefined or a list, counts as not given and lets the defaults
  // in.
  const text = (value: unknown) => (typeof value === 'string' ? value : '')
  // The tab is a position in `statuses`: '2' gives 'pending', while '7' or no tab gives the empty
  // status.
  return {
    groupby: 'dayly',
    brands: [],
    channel: ALL_CHANNELS,
    days: [text(startdate) || today(), text(enddate) || today()],
    tag: '',
    countries: [],
    currency: text(currency) || 'USD',
    status: statuses[Number(tab)] ?? '',
  }
}

/** The status tab and the currency outlast a reset. */
export const resetFilters = (
  { status, currency }: PerformanceFilters,
  hasCurrencies: boolean,
): PerformanceFilters => ({
  ...entryFilters({}),
  status,
  currency: hasCurrencies ? currency || 'USD' : undefined,
})

const daysOf = ([startdate = '', enddate = '']: DayRange) => ({ startdate, enddate })

/**
 * The chosen channel, brands and tag are not sent here: this query covers all channels, whatever
 * the filters hold.
 */
export const refreshQuery = (
  filters: PerformanceFilters,
  hasCurrencies: boolean,
): PerformanceReportQuery => ({
  mod: 'analysis',
  op: 'new_index',
  ...daysOf(filters.days),
  overview: 'dayly',
  status: filters.status,
  payment_currency: hasCurrencies ? filters.currency : undefined,
  channel: ALL_CHANNELS,
})

const timeFields: Record<string, string> = { dayly: 'day', weekly: 'weekly', monthly: 'month' }
/**
 * No grouping counts as daily, so the date column is sortable then.
 */
export const isByTime = (groupby = 'dayly') => groupby in timeFields

/**
 * From column keys to the names the server sorts by. The values must stay distinct, since `sortOf`
 * looks a key up by its value.
 */
const orderFields: Record<string, string> = {
  total_click: 'total_click',
  cps_total_order: 'order_count',
  sale_amount: 'cps_cmsn',
  est_commission: 'aff_cmsn',
}

/**
 * A clicked column wins, then the field of a time grouping, then the commission: 'mid' sorted by
 * 'date' sends 'aff_cmsn'. Brands and countries are copied, so that later changes to the filters
 * don't alter a query already built.
 */
export const searchQuery = (
  filters: PerformanceFilters,
  { per_page, page = 1, sort }: { per_page: number; page?: number; sort?: Sort },
): PerformanceReportQuery => ({
  groupby: filters.groupby,
  payment_currency: filters.currency,
  m_id: [...filters.brands],
  site_id: filters.channel,
  ...daysOf(filters.days),
  per_page,
  page,
  status: filters.status,
  order_field: orderFields[sort?.key ?? ''] ?? timeFields[filters.groupby] ?? 'aff_cmsn',
  order_seq: sort?.order ?? 'desc',
  tag: filters.tag,
  addr: filters.groupby === 'addr' ? [...filters.countries] : undefined,
})

/** The column that carries the mark follows from what was asked. */
export const sortOf = ({ order_field, order_seq = 'desc' }: PerformanceReportQuery): Sort => ({
  key: Object.keys(orderFields).find((key) => orderFields[key] === order_field) ?? 'date',
  order: order_seq,
})
