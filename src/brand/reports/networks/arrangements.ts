/*
 * Holds the ways in which the networks' report can be grouped, with the columns of each and the
 * filter that one row stands for. The type, the list and the first column's label are all read
 * from `arrangementTitles`, so a new arrangement starts there and then needs its entry in
 * `rowFilter`.
 */
import type { Column } from '@/shared/reports/table'
import { figureColumns } from '../grouped/figures'
import { type ReportText, t } from '../texts'
import type { PlatformPerformanceRow as Row } from './networks.api'

export const arrangementTitles = {
  dateTime: 'PERFORMANCE_TIME',
  network: 'TRANS_TH_PLATFORM',
  publisher: 'TRANS_TH_PUBLISHER',
  publisherCountry: 'TRANS_TH_PUBLISHER_COUNTRY',
} satisfies Record<string, ReportText>

export type Arrangement = keyof typeof arrangementTitles
export const arrangements = Object.keys(arrangementTitles) as Arrangement[]

export const networkColumns = (arrangement: Arrangement): Column<Row>[] => [
  { key: 'group', label: t(arrangementTitles[arrangement]) },
  ...figureColumns(['quantity', 'performance_bonus_payouts']),
]

/** What narrows the transactions to one row; what the row lacks leaves the filter of that name as it is. */
export function rowFilter(arrangement: Arrangement, row: Row) {
  const filter = {
    dateTime: { trans_date: row.group, trans_time_start: row.start_date, trans_time_end: row.end_date },
    network: { network_ids: row.network_id },
    publisher: { publisher_ids: row.publisher_id },
    publisherCountry: { publisher_location: row.publisher_location },
  }[arrangement]
  // Tests for null and the empty text, not for falsiness: `publisher_location: 0` still narrows,
  // while `publisher_id: ''` leaves `{}`.
  return Object.fromEntries(Object.entries(filter).filter(([, value]) => value != null && value !== ''))
}
