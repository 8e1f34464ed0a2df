/*
 * Builds the address query that leads from a performance report to its transactions. The report's
 * own days, brands and filters come first, then the clicked row overrides the entry that its
 * grouping stands for. A last pass turns the values into texts and drops the empty ones, so the
 * result can go into an address as it is.
 */
import type { Id } from '@/core/session/records'
import type { FilterValues } from '../filters/filterValues'
import type { CompareMode } from '../filters/periods'
import type { PerformanceListRow } from './performance.api'
import { type Grouping, isPhone } from './reportDefinitions'

/**
 * Values before cleaning: ids may be numbers and may be missing, alone or inside a list.
 */
type Query = Record<string, Id | undefined | (Id | undefined)[]>

/** What the report is filtered to. */
export interface Shown {
  start?: number
  end?: number
  merchantIds: Id[]
  compareMode?: CompareMode
  filters: FilterValues
}

/**
 * The entry each grouping takes from its row. The `Record` over `Grouping` makes a new grouping a
 * type error until it has an entry here.
 */
const entryOf: Record<Grouping, (row: PerformanceListRow) => Query> = {
  mid: (row) => ({ m_id: [row.m_id] }),
  // A row without a SKU searches for "-", because an empty text would be dropped and the list
  // would show the transactions of other products too.
  product: (row) => ({ trans_keywords: row.sku_id || '-' }),
  time: (row) => ({ trans_time_start: row.start_date, trans_time_end: row.end_date }),
  publisher: (row) => ({ partner_id: [row.u_id] }),
  channel: (row) => ({ partner_channel_id: [row.site_id] }),
  partner_group: (row) => ({ partner_group: [row.partner_group_id] }),
  custom_group: (row) => ({ custom_group: [row.custom_group_id] }),
  channel_type: (row) => ({ partner_channel_type: [row.group] }),
  // Devices are narrowed to two kinds: "iPhone" gives "mobile", while "merchant_admin" and an
  // absent group give "pc".
  device: (row) => ({ trans_client_device: [isPhone(row.group) ? 'mobile' : 'pc'] }),
  publisher_location: (row) => ({ partner_location: [row.country] }),
}

/** The address of the transactions behind a row, or without one behind the totals. */
export function transactionQuery(shown: Shown, grouping: Grouping, row?: PerformanceListRow) {
  const { filters } = shown
  // The row's entry is spread last so that it replaces the report's filter. It does so even when
  // its id is missing: `[undefined]` over partner 7 ends as no `partner_id`.
  const query: Query = {
    trans_time_start: shown.start,
    trans_time_end: shown.end,
    m_id: shown.merchantIds,
    compare_period: shown.compareMode,
    trans_status: filters.status,
    partner_group: filters.partner_group,
    transaction_category: filters.transaction_category,
    partner_id: filters.partner_id,
    partner_channel_id: filters.channel_id,
    partner_channel_type: filters.channel_type,
    partner_location: filters.publisher_location,
    trans_client_device: filters.device,
    ...(row && entryOf[grouping](row)),
  }

  // An empty `m_id` says "all brands"; without it the list would take the signed-in one.
  const clean: Record<string, string | string[]> = { m_id: '' }
  for (const [key, value] of Object.entries(query)) {
    // Conversion to text comes before the filter, or id 0, the default group, would be lost as
    // falsy. So `[0]` becomes `['0']`, and `[undefined]` becomes an empty list.
    const texts = [value]
      .flat()
      .map((one) => String(one ?? ''))
      .filter(Boolean)
    // A list stays a list even with one value, and a single value stays a text. With nothing left
    // the key is not written, which keeps the preset empty `m_id`.
    if (texts.length) clean[key] = Array.isArray(value) ? texts : texts[0]!
  }
  return clean
}
