/*
 * Builds the column definitions of a report table whose rows each sum up one period, brand,
 * channel or country. `figure` takes a way of writing a value and returns a maker of numeric
 * columns, so counts, money and percentages differ just in their formatting. The grouping decides
 * the title of the first column and whether it can be sorted. The currency sign is fixed into the
 * money columns, so another sign or grouping needs a new call.
 */
import { formatMoney, toThousandsAndFixed2 } from '@/core/format'
import type { Column } from '@/shared/reports/table'
import { t as shared } from '../texts'
import type { PerformanceReportRow as Row } from './performance.api'
import { isByTime } from './query'
import { t } from './texts'

type Figure = Exclude<keyof Row, 'date' | 'group_info' | 'url_param'>

const groupTitles = {
  mid: 'PERFORMANCE_CARD1_COPYWRITING2_FAKE',
  mediumid: 'PERFORMANCE_CARD1_COPYWRITING_FAKE',
  addr: 'COUNTRY',
} as const

export function performanceColumns(groupby: string | undefined, sign: string): Column<Row>[] {
  const figure = (write: (value: Row[Figure]) => string) => (key: Figure, label: string, help?: string) => ({
    key,
    label,
    help,
    kind: 'number' as const,
    text: (row: Row) => write(row[key]),
  })
  const count = figure((value) => toThousandsAndFixed2(value, true))
  const money = figure((value) => formatMoney(value, sign))
  const percent = figure((value) => `${toThousandsAndFixed2(value)}%`)
  // The columns spread with this have an entry in `orderFields` of query.ts. A sortable column
  // without one would send the default order field instead of its own.
  const main = { sortable: true, fixed: true }
  // A grouping outside the map, such as 'weekly' or undefined, gets the general title.
  const title = groupTitles[groupby as keyof typeof groupTitles] ?? 'PERFORMANCE_CARD2_TABLE_TH0'
  return [
    { key: 'date', label: t(title), sortable: isByTime(groupby), fixed: true },
    { ...count('total_click', t('PERFORMANCE_CARD2_TABLE_TH2')), ...main },
    { ...count('cps_total_order', t('PERFORMANCE_CARD2_TABLE_TH3')), ...main },
    percent('conversion_rate', t('PERFORMANCE_CARD2_TABLE_TH4')),
    { ...money('sale_amount', t('PERFORMANCE_CARD2_TABLE_TH5')), ...main },
    { ...money('est_commission', t('PERFORMANCE_CARD2_TABLE_TH6')), ...main },
    percent('average_payout', t('PERFORMANCE_CARD2_TABLE_TH7'), t('SORTTABLE_TOOL_CONTENT1')),
    money('epc', t('PERFORMANCE_CARD2_TABLE_TH8'), t('SORTTABLE_TOOL_CONTENT2')),
    money('approved_commission', t('PERFORMANCE_CARD2_TABLE_TH9'), t('SORTTABLE_TOOL_CONTENT3')),
    percent('approved_rate', t('PERFORMANCE_CARD2_TABLE_TH10'), shared('SORTTABLE_TOOL_CONTENT5')),
  ]
}
