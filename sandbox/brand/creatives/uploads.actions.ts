/*
 * Reads product entries from an uploaded file or from the bundled sample feed, hands them to
 * `takeIn` and records the outcome as a run. The runs are the shared state: the monthly limit, the
 * badge, the history and the error export are all worked out from them. New runs are put in front
 * and start unread; opening either history marks the brand's runs as read. An entry source that is
 * refused leaves no run behind.
 */
import Papa from 'papaparse'
import { readSheet } from 'read-excel-file/node'
import type { getFeedInfo } from '@/brand/creatives/feed/feed.api'
import type { getFeedHistory, listRunProducts } from '@/brand/creatives/history/history.api'
import {
  actions,
  daysAgo,
  keptFile,
  now,
  open,
  page,
  popular,
  records,
  refuse,
  xlsxFile,
  type BrandCall,
} from '~sandbox/core'
import { feed } from '~sandbox/world/creatives/allowed'
import sampleFeed from '../../files/feed.xml?raw'
import { takeIn, type Entry } from './intake'

/**
 * The outcome of `takeIn` is part of the run: `added` is a count, while `UPDATED` and `FAIL` are
 * lists of products.
 */
interface Run extends ReturnType<typeof takeIn> {
  id: number
  brand: number
  /** Empty for a fetch of the feed link. */
  file: string
  /**
   * Unix seconds, so that it can be compared with the start of the month.
   */
  time: number
  /**
   * Missing counts as read, as in the seeded run.
   */
  isUnread?: boolean
}

/**
 * The seeded run is 45 days old, so it can't use up any of the current month's uploads. Every
 * third of its 24 failures, from HOL-2001 on, has two errors and the others have one.
 */
const runs = records('feed-runs', (): Run[] => [
  {
    id: 1,
    brand: popular,
    file: 'autumn.csv',
    time: daysAgo(45).unix(),
    added: 50,
    UPDATED: [{ id: 1, sku: 'HOL-1001', detail: { changes: { price: [104, 78], old_price: [0, 104] } } }],
    FAIL: Array.from({ length: 24 }, (_, id) => ({
      id,
      sku: `HOL-${2001 + id}`,
      detail: { errors: id % 3 ? ['IMAGE_MISS'] : ['PRICE_INVALID', 'CATEGORY_MISS'] },
    })),
  },
])

/**
 * The thirtieth upload of a month still goes through and the next is refused. Fetches of the feed
 * link don't count.
 */
const UPLOADS_A_MONTH = 30
/**
 * Newest first, because `note` puts new runs in front; `datafeed/basic` relies on this to tell the
 * last update's mode.
 */
const own = ({ world, brand }: BrandCall) => world.get(runs).filter((run) => run.brand === brand.id)
const asked = (call: BrandCall) =>
  own(call).find(({ id }) => id === call.input.number('id')) ?? refuse(1, 'This upload does not exist')
const uploadsThisMonth = (call: BrandCall) =>
  own(call).filter(({ file, time }) => file && time >= daysAgo(0).startOf('month').unix()).length
/**
 * A run fails only if it has failures and nothing got in. The seeded one, with 50 added and 24
 * failed, is a success, and so is a run with no entries.
 */
const statusOf = (run: Run) => (run.FAIL.length && !run.added && !run.UPDATED.length ? 'Failed' : 'Success')

function note({ world, brand }: BrandCall, file: string, outcome: ReturnType<typeof takeIn>) {
  world
    .get(runs)
    .unshift({ id: world.newId(), brand: brand.id, file, time: now(), isUnread: true, ...outcome })
}

/** The rows below the head, by the head's names; the file must have the column `key`. */
async function entriesOf(
  call: BrandCall,
  key: string,
  read: (file: File) => Promise<unknown[][]>,
): Promise<Entry[]> {
  // The limit comes before the file is looked up or parsed, so a brand with no uploads left gets
  // that answer whatever it sends.
  if (uploadsThisMonth(call) >= UPLOADS_A_MONTH) refuse(1, 'No uploads are left this month')
  const file = keptFile(call.input.text('file_url')) ?? refuse(1, 'This file was not uploaded')
  // An empty file gives an empty head, which then ends in the refusal for the missing column.
  const [head = [], ...rows] = await read(file).catch(() => refuse(1, 'This file cannot be read'))
  // "Product Name" becomes `product_name`, so capitals, outer spaces and inner spaces in a head
  // don't matter.
  const names = head.map((name) => String(name).trim().toLowerCase().replaceAll(' ', '_'))
  if (!names.includes(key)) refuse(1, `The file has no column "${key}"`)
  // Cells are matched to names by position. A short row gets empty strings for the rest, and cells
  // beyond the head are dropped.
  return rows.map((row) =>
    Object.fromEntries(names.map((name, nth) => [name, String(row[nth] ?? '').trim()])),
  )
}

/**
 * Handles just the flat shape of the sample: `product` tags without attributes, holding simple
 * fields. The back reference makes a field end at its own closing tag, and `&amp;` is the one
 * entity that is decoded.
 */
const xmlEntries = (xml: string): Entry[] =>
  [...xml.matchAll(/<product>(.*?)<\/product>/gs)].map(([, fields]) =>
    Object.fromEntries(
      [...fields!.matchAll(/<(\w+)>(.*?)<\/\1>/gs)].map(([, name, text]) => [
        name!,
        text!.replaceAll('&amp;', '&'),
      ]),
    ),
  )

/** The history has been looked at. */
function seen(call: BrandCall) {
  // Once the marks are cleared, `datafeed/basic` reports an empty badge and no files being parsed.
  for (const run of own(call)) run.isUnread = false
  return own(call)
}

/**
 * A brand without runs reports the mode "file", since only a run with an empty file name yields
 * "url".
 */
export default actions({
  'datafeed/basic': feed<typeof getFeedInfo>((call) => ({
    upload_history_badge: own(call).filter(({ isUnread }) => isUnread).length,
    last_update_mode: own(call)[0]?.file === '' ? 'url' : 'file',
    // A fetch of the feed link counts as running until the history is looked at.
    parsing_files_num: own(call).filter(({ file, isUnread }) => !file && isUnread).length,
    max_upload_num_per_month: UPLOADS_A_MONTH,
    uploaded_this_month: uploadsThisMonth(call),
    special_type: call.brand.special_type,
  })),

  'datafeed/upload': feed(async (call) => {
    // Without a header option the parser returns plain arrays, which `entriesOf` needs in order to
    // name the columns itself.
    const read = async (file: File) => Papa.parse<string[]>(await file.text(), { skipEmptyLines: true }).data
    note(call, call.input.text('file_name'), takeIn(call, await entriesOf(call, 'sku', read)))
  }),

  'datafeed/upload_amazon_associate_extra': feed(async (call) => {
    const rows = await entriesOf(call, 'asin', async (file) =>
      readSheet(Buffer.from(await file.arrayBuffer())),
    )
    // The sheet supplies only the ASIN, name and price; the other fields are filled in so that
    // `takeIn` gets the same kind of entry as from a feed. The ASIN doubles as the sku.
    const entries = rows.map(({ asin, product_name, price }) => ({
      sku: asin,
      name: product_name,
      price,
      old_price: '0',
      currency: 'USD',
      availability: 'IN_STOCK',
      category: 'Amazon',
      brand: call.brand.sitename,
      description: product_name,
      url: `https://www.amazon.example/dp/${asin}`,
      image: '/sandbox/files/product-notebook.svg',
    }))
    note(call, call.input.text('file_name'), takeIn(call, entries))
  }),

  'static/template/Associates_ASIN_Upload_Template.xlsx': open(() =>
    xlsxFile('Associates_ASIN_Upload_Template.xlsx', [
      { ASIN: 'B0EXAMPLE1', 'Product Name': 'Pocket notebook', Price: 12.5 },
    ]),
  ),

  'datafeed/update_fetch': feed((call) => {
    // Turning the fetch off ends here, before the link is checked, and leaves no run.
    if (call.input.text('fetch_period') === 'NEVER') return
    if (!call.input.text('fetch_url').endsWith('/sandbox/files/feed.xml'))
      refuse(
        1,
        `Only the sample feed can be fetched here: ${new URL('/sandbox/files/feed.xml', call.request.url)}`,
      )
    // The bundled text is read, not the link. The empty file name is what marks the run as a
    // fetch.
    note(call, '', takeIn(call, xmlEntries(sampleFeed)))
  }),

  'datafeed/parse_history': feed<typeof getFeedHistory>((call) => ({
    data: seen(call).map((run) => ({
      id: run.id,
      file_id: run.file ? run.id : '0',
      num_insert: run.added,
      num_update: run.UPDATED.length,
      num_fail: run.FAIL.length,
      last_update_time: run.time,
      status: statusOf(run),
    })),
    file_infos: Object.fromEntries(own(call).map(({ id, file }) => [id, { file_name: file }])),
  })),

  'datafeed/parse_history_detail': feed<typeof listRunProducts>((call) =>
    page(asked(call)[call.input.text('mode') === 'FAIL' ? 'FAIL' : 'UPDATED'], call.input),
  ),

  'datafeed/upload_history_amazon_associate_extra': feed<typeof getFeedHistory>((call) => ({
    data: seen(call).map((run) => ({
      id: run.id,
      file_name: run.file,
      add_count: run.added,
      fail_count: run.FAIL.length,
      upload_time: run.time,
      status_desc: statusOf(run),
    })),
  })),

  'datafeed/amazon_associate_extra_err_export': feed((call) => {
    const rows = asked(call).FAIL.map(({ sku, detail }) => ({ ASIN: sku, Error: detail.errors!.join(', ') }))
    // The run must belong to the brand, which `asked` sees to, and must have failures, so an empty
    // sheet is never handed out.
    return rows.length ? xlsxFile('errors.xlsx', rows) : refuse(1, 'This upload had no errors')
  }),
})
