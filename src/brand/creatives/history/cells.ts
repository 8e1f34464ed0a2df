import type { Id } from '@/core/session/records'
import type { FeedHistory, FeedRun, RunMode, RunProduct } from './history.api'

const failMap: Record<string, [field: string, error: string]> = {
  NAME_MISS: ['Product Name', 'Missing'],
  URL_MISS: ['URL', 'Missing'],
  IMAGE_MISS: ['Image', 'Missing'],
  PRICE_MISS: ['Price', 'Missing'],
  CURRENCY_MISS: ['Currency', 'Missing'],
  AVAILABILITY_MISS: ['Availability', 'Missing'],
  CATEGORY_MISS: ['Category', 'Missing'],
  BRAND_MISS: ['Brand', 'Missing'],
  DESCRIPTION_MISS: ['Description', 'Missing'],
  OLD_PRICE_MISS: ['Old Price', 'Missing'],
  AVAILABILITY_INVALID: ['Availability', 'Invalid'],
  PRICE_INVALID: ['Price', 'Invalid'],
  CURRENCY_INVALID: ['Currency', 'Invalid'],
  SKU_DUPLICATE: ['SKU', 'Duplicate'],
}

const either = (first?: Id, second?: Id) => (Number(first) ? first : (second ?? first))

function stateOf(status: string) {
  if (/fail|error/i.test(status)) return 'failed'
  return /success|finish|complete|done/i.test(status) ? 'success' : 'pending'
}

/** The two kinds of rows, read alike. */
export function runCells(run: FeedRun, files?: FeedHistory['file_infos']) {
  const name = (files ? files[String(run.file_id)]?.file_name : run.file_name) ?? ''
  const stateText = run.status || run.status_desc || ''
  return {
    name,
    type: String(run.file_id) === '0' ? 'xml' : /\.([^.]*)$/.exec(name)?.[1],
    added: either(run.num_insert, run.add_count),
    failed: either(run.num_fail, run.fail_count),
    time: either(run.last_update_time, run.upload_time),
    state: stateOf(stateText),
    stateText,
  } as const
}

export interface DetailRow {
  id: string
  sku: string
  /** A product's first row names it. */
  isFirst: boolean
  field: string
  before?: Id | null
  after?: Id | null
  error?: string
}

/** One row for each change or error. A code that we don't know shows as it came. */
export const detailRows = (products: RunProduct[], mode: RunMode): DetailRow[] =>
  products.flatMap(({ id, sku, detail }) => {
    const rows =
      mode === 'UPDATED'
        ? Object.entries(detail.changes ?? {}).map(([field, [before, after]]) => ({ field, before, after }))
        : (detail.errors ?? []).map((code) => ({
            field: failMap[code]?.[0] ?? '',
            error: failMap[code]?.[1] ?? code,
          }))
    return rows.map((row, nth) => ({ ...row, id: `${id}-${nth}`, sku, isFirst: !nth }))
  })
