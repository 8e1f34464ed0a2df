import type { Answer } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { ServerFile } from '@/core/api/read'
import type { Id } from '@/core/session/records'
import type { ColumnKeys } from '@/core/storage'
import type { ReportFilterParams } from '@/shared/reports/filters'
import type { Marketplace } from '@/shared/reports/filters.api'
import type { Column, Sort } from '@/shared/reports/table'
import { type ReportText, t } from '../texts'
import type { RewardPoint } from './rewards.api'

export interface RewardMetric<Row> {
  key: keyof Row & string
  label: ReportText
  /** Its name in the chart's tip, if not the label. */
  tip?: ReportText
  isMoney?: boolean
}

export type ExportScope = 'all' | 'filter'

/** All that tells one marketplace's rewards report from the other's. */
export interface Rewards<Row> {
  platform: Marketplace
  /** The first is the chart's at the start. */
  metrics: RewardMetric<Row>[]
  columns: () => Column<Row>[]
  columnKeys: ColumnKeys
  firstSort: Sort
  notes: ReportText[]
  /** The filters and the order, under this marketplace's names. */
  params: (filters: ReportFilterParams, sort?: Sort) => Params
  list: (params: Params) => Promise<Answer<{ data: Row[]; total_size: Id; totals?: Partial<Row> }>>
  chart: (params: Params, metric: string) => Promise<Answer<RewardPoint[]>>
  download: (params: Params, scope: ExportScope) => Promise<Answer<ServerFile>>
  fileName: () => string
}

/** The five columns that say whose row it is, from their keys in this order. */
export function channelColumns<Row>(...keys: (keyof Row & string)[]): Column<Row>[] {
  const titles = [
    'TRANS_TH_PUB_NAME_1',
    'TRANS_TH_PUB_NAME_2',
    'TRANS_TH_PUB_NAME',
    'TRANS_TH_PUBID',
    'GROUP',
  ] as const
  return keys.map((key, place) => ({ key, label: t(titles[place]!), fixed: true }))
}

export const figureColumn = <Row>(
  key: keyof Row & string,
  title: ReportText,
  write?: (value: Id | undefined) => string,
): Column<Row> => ({
  key,
  label: t(title),
  kind: 'number',
  sortable: true,
  text: write && ((row) => write(row[key] as Id | undefined)),
})
