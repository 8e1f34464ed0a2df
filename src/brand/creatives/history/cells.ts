/*
 * Turns the server's upload history into what is shown of it: runCells makes the cells of one run,
 * detailRows the rows for the products of a run. Error codes are split and looked up in fields and
 * problems, and a code that isn't covered there stays as it is.
 */
import type { Id } from '@/core/session/records'
import type { FeedHistory, FeedRun, RunMode, RunProduct } from './history.api'
import { t } from './texts'

const fields = {
  AVAILABILITY: 'FEED_AVAILABILITY',
  BRAND: 'FEED_BRAND',
  CATEGORY: 'FEED_CATEGORY',
  CURRENCY: 'FEED_CURRENCY',
  DESCRIPTION: 'FEED_DESCRIPTION',
  IMAGE: 'FEED_IMAGE',
  NAME: 'FEED_NAME',
  OLD_PRICE: 'FEED_OLD_PRICE',
  PRICE: 'FEED_PRICE',
  SKU: 'FEED_SKU',
  URL: 'FEED_URL',
} as const
const problems = { DUPLICATE: 'FEED_DUPLICATE', INVALID: 'FEED_INVALID', MISS: 'FEED_MISSING' } as const

export const fieldText = (name: string) =>
  name.toUpperCase() in fields ? t(fields[name.toUpperCase() as keyof typeof fields]) : name

/** A code such as "OLD_PRICE_MISS" names the field and its problem. One that we don't know shows as it came. */
function faultOf(code: string) {
  // The greedy first group takes all up to the last underscore: OLD_PRICE_MISS gives OLD_PRICE and
  // MISS. Without a match both are undefined, which is a key of neither table.
  const [, field, problem] = /^(.+)_([A-Z]+)$/.exec(code) ?? []
  return field! in fields && problem! in problems
    ? { field: t(fields[field as keyof typeof fields]), error: t(problems[problem as keyof typeof problems]) }
    : { field: '', error: code }
}

/**
 * A first value of 0, '0' or none gives way to the second, but stays if there is no second: (0, 3)
 * gives 3, (0, undefined) gives 0.
 */
const either = (first?: Id, second?: Id) => (Number(first) ? first : (second ?? first))

function stateOf(status: string) {
  // Failure is looked for first, so a status such as "finished with errors" counts as failed.
  if (/fail|error/i.test(status)) return 'failed'
  return /success|finish|complete|done/i.test(status) ? 'success' : 'pending'
}

/** Runs of associate-extra accounts have other field names; here both kinds read alike. */
export function runCells(run: FeedRun, files?: FeedHistory['file_infos']) {
  // With a map of files the run's own file_name is not read; a file missing from the map has an
  // empty name.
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

/** One row for each change or error. */
export const detailRows = (products: RunProduct[], mode: RunMode): DetailRow[] =>
  products.flatMap(({ id, sku, detail }) => {
    const rows =
      mode === 'UPDATED'
        ? Object.entries(detail.changes ?? {}).map(([field, [before, after]]) => ({ field, before, after }))
        : (detail.errors ?? []).map(faultOf)
    // The place in the list tells the rows of one product apart, as in 4-0 and 4-1.
    return rows.map((row, nth) => ({ ...row, id: `${id}-${nth}`, sku, isFirst: !nth }))
  })
