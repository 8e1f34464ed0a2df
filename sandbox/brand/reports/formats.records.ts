import type { PerformanceReportFormat } from '@/brand/reports/grouped/formats.api'
import { type BrandCall, popular, records } from '~sandbox/core'

/** The saved views of both grouped reports. The first has a grouping that the menu doesn't offer. */
export const formats = records(
  'report-formats',
  (): (PerformanceReportFormat & { brand: number; from_type: string })[] => [
    {
      format_id: 1,
      brand: popular,
      from_type: '',
      title: 'Orders by device',
      arranged_by: 'device',
      columns: 'clicks,orders,conversion,gross_sales',
    },
  ],
)

export const formatAsked = ({ world, brand, input }: BrandCall) =>
  world.get(formats).find((one) => one.brand === brand.id && one.format_id === input.number('format_id'))

/** An export has the columns of the format that it names, or all. */
export function columnsAsked<Row extends object>(call: BrandCall, row: Row) {
  const named = formatAsked(call)?.columns.split(',')
  return Object.keys(row).filter((key) => named?.includes(key) ?? true) as (keyof Row)[]
}
