/*
 * Takes in filled-in transaction sheets of three kinds, books their sound lines as orders and
 * keeps a history of the uploads. A handler checks the caller's right, reads the sheet into rows
 * and hands them to take() with a function that finds a row's campaign. take() sorts good lines
 * from bad, adds the orders and puts the upload record in the history. The lists, the error files
 * and the combined match detail are later read from that same record.
 */
import { groupBy } from 'es-toolkit'
import type * as api from '@/brand/amazon/acc/uploads/uploads.api'
import {
  type BrandCall,
  actions,
  addOrder,
  brand,
  checkScope,
  csvFile,
  day,
  feeOn,
  keptFile,
  now,
  open,
  page,
  productsOf,
  records,
  refuse,
  relations,
} from '~sandbox/core'
import { offsetOf } from '~sandbox/core/days'
import { type Campaign, accCampaignsOf, creatorName, uploadedRows } from '~sandbox/world/amazon/acc/lines'
import { sourcesIn } from '~sandbox/world/reports/facts'
import { type Row, problemIn, rowsIn } from '../sheets'
import { campaignAsked } from './centre.actions'

const TEMPLATE = 'Amazon_Creator_Connections_Upload_Transactions_V1.0.0.csv'
/**
 * take() unpacks these by position as clicks, quantity, amount and commission, so a new order here
 * would book wrong figures.
 */
const figures = ['Clicks', 'Orders', 'Sales', 'Spend']
const heads = ['Date', 'ASIN', 'Creator', ...figures]
const UNREADABLE = 'This is not the filled-in template'

interface Upload extends api.AccUpload {
  id: number
  brand: number
  kind: api.UploadKind
  /** The bad lines, each with its reason. */
  errors: Row[]
  /**
   * Both lists are set for combined uploads alone, after take() has stored the record.
   */
  matched?: api.MatchRow[]
  unmatched?: api.MatchRow[]
}
const uploads = records('acc-uploads', (): Upload[] => [])

/**
 * One campaign's report hangs on the campaigns menu, the other two kinds on the reports menu.
 */
const mayUpload = (call: BrandCall, kind: api.UploadKind) =>
  checkScope(call, kind === 'orders' ? 'view_campaigns_menu' : 'view_reports_menu')

/**
 * Filtering by brand and kind here means that uploadAsked() refuses an id of another brand, and
 * also one of another kind.
 */
function uploadsOf(call: BrandCall, kind: api.UploadKind) {
  mayUpload(call, kind)
  return call.world.get(uploads).filter((one) => one.brand === call.brand.id && one.kind === kind)
}
const uploadAsked = (call: BrandCall, kind: api.UploadKind) =>
  uploadsOf(call, kind).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This upload does not belong to your brand')

/** Makes the sound lines into orders and enters the file in the history. One campaign's report is taken whole or not at all. */
function take(
  call: BrandCall,
  kind: api.UploadKind,
  stored: { file: string; filename: string },
  rows: Row[],
  campaignOf: (row: Row) => Campaign | undefined,
) {
  const { world, brand } = call
  const products = productsOf(world, { brand: brand.id })
  const productOf = (row: Row) => products.find(({ sku }) => sku === row.ASIN)
  // The first failing check gives the reason, so a row with an unknown ASIN and no creator reports
  // just the ASIN. A sound row gives a falsy value, and the loop below relies on that when it
  // asserts that product, campaign and creator exist.
  const reasonOf = (row: Row) =>
    (!campaignOf(row) && 'This is none of your campaigns') ||
    (!productOf(row) && 'This ASIN is not in your feed') ||
    (!row.Creator && 'The creator is missing') ||
    problemIn(row, figures)
  // Row numbers are those seen in a spreadsheet: the header is row 1, so the first data row, nth
  // 0, is row 2.
  const errors = rows.flatMap((row, nth) =>
    reasonOf(row) ? [{ Row: String(nth + 2), ...row, Reason: reasonOf(row)! }] : [],
  )
  // For one campaign's report a single bad line empties this list, so no order is made. The other
  // kinds keep their good lines.
  const sound = kind === 'orders' && errors.length ? [] : rows.filter((row) => !reasonOf(row))

  // Drawn before the loop because the orders carry it as their upload, and the record made
  // afterwards must have the same id.
  const id = world.newId()
  const sourceOf = sourcesIn(world, brand)
  const members = world
    .get(relations)
    .filter((one) => one.brand === brand.id && one.status === 'adopt')
    .map(({ channel }) => sourceOf(channel))
  for (const row of sound) {
    const { id: product, sku, name, image, category_name, brand_name, marketplace } = productOf(row)!
    // The sales of creators who haven't joined are booked on the brand's first channel.
    const { channel } = members.find((one) => creatorName(one) === row.Creator) ?? members[0]!
    // The template's sample row gives 40 clicks, quantity 2, amount 180 and commission 10.8.
    const [clicks = 0, quantity = 0, amount = 0, commission = 0] = figures.map((head) => Number(row[head]))
    const line = {
      id: world.newId(),
      product,
      sku,
      name,
      image,
      category_name,
      brand_name,
      quantity,
      amount,
      commission,
      fee: feeOn(commission),
      status: 'new' as const,
      void_reason: '',
    }
    // Date.parse reads a bare date as midnight UTC. Taking off the brand's offset gives its own
    // midnight, and 43,200 seconds more give noon, well away from either edge of the day. With an
    // offset of -25,200 the order falls at 19:00 UTC.
    const time = Date.parse(row.Date!) / 1000 - offsetOf(brand) + 43_200
    addOrder(world, brand, {
      channel: channel.id,
      uid: channel.uid,
      type: 'amz_affiliate_vantor',
      device: 'pc',
      time,
      marketplace,
      lines: [line],
      upload: id,
    })
    // An order line has no place for campaign, creator or clicks, so they are kept beside it under
    // the line's id.
    world.get(uploadedRows).set(line.id, { campaign: campaignOf(row)!.id, creator: row.Creator!, clicks })
  }

  // The first row with a known campaign names the upload. A combined sheet may span several
  // campaigns, so it gets none, and the empty object keeps the destructuring from failing.
  const { campaign_id, campaign_name } = (kind !== 'combined' && rows.map(campaignOf).find(Boolean)) || {}
  // Status 2 means that every line was taken, 4 that some were and 3 that none were, which
  // includes a sheet without rows. With 2 bad lines out of 5, a combined sheet ends at 4 but an
  // orders sheet at 3.
  const upload: Upload = {
    id,
    brand: brand.id,
    kind,
    filename: stored.filename,
    import_file: stored.file,
    upload_time: now(),
    campaign_id,
    campaign_name,
    status: sound.length ? (errors.length ? 4 : 2) : 3,
    status_desc: sound.length ? 'Finished' : 'Stopped',
    method: 'CSV file',
    errors,
  }
  // Newest first. A stopped upload is entered too, since its error file is found through this
  // record.
  world.get(uploads).unshift(upload)
  return { upload, sound }
}

/**
 * An unreadable file is refused before take() runs, so it leaves no trace in the history.
 */
async function reportAsked(call: BrandCall, kind: api.UploadKind, more: string[] = []) {
  mayUpload(call, kind)
  const stored = { file: call.input.text('report_file'), filename: call.input.text('report_filename') }
  return { stored, rows: (await rowsIn(keptFile(stored.file), [...heads, ...more])) ?? refuse(1, UNREADABLE) }
}

const history = (kind: api.UploadKind) =>
  brand<ReturnType<typeof api.listUploads>>((call) =>
    page(
      uploadsOf(call, kind).filter((one) =>
        call.input.finds('keywords', one.filename, one.campaign_id, one.campaign_name),
      ),
      call.input,
    ),
  )

const errorFile = (kind: api.UploadKind) =>
  brand((call) => {
    const { errors } = uploadAsked(call, kind)
    return errors.length ? csvFile('errors.csv', errors) : refuse(1, 'This upload has no error file')
  })

export default actions({
  [`static/template/${TEMPLATE}`]: open(() =>
    csvFile(TEMPLATE, [
      {
        'Campaign ID': 'acc-7001',
        'Campaign Name': 'Headphones, wave 1',
        Date: day(2),
        ASIN: 'B0FENUS001',
        Creator: 'Lena Unboxes',
        Clicks: 40,
        Orders: 2,
        Sales: '180.00',
        Spend: '10.80',
      },
    ]),
  ),

  'amazon_acc_v2/upload_report': brand(async (call) => {
    const { stored, rows } = await reportAsked(call, 'orders')
    // The campaign comes from the request, not from the sheet, so it holds for every row.
    const campaign = campaignAsked(call)
    take(call, 'orders', stored, rows, () => campaign)
  }),

  'amazon_acc_transaction/upload': brand<typeof api.registerCampaignFiles>(async (call) => {
    // Needed here because this handler reads its files itself instead of going through
    // reportAsked().
    mayUpload(call, 'campaign')
    const files = call.input.raw<{ file: string; filename: string }[]>('report_files') ?? []
    if (!files.length || files.length > 10) refuse(1, 'Send 1 to 10 files')
    const campaigns = accCampaignsOf(call.brand)
    const fail_list = []
    for (const stored of files) {
      const rows = await rowsIn(keptFile(stored.file), [...heads, 'Campaign ID'])
      // The first row decides which campaign a file belongs to. Rows with another campaign id
      // become error lines, and if the first id is unknown, all rows do.
      const campaign = campaigns.find(({ campaign_id }) => campaign_id === rows?.[0]?.['Campaign ID'])
      const taken =
        rows &&
        take(call, 'campaign', stored, rows, (row) =>
          row['Campaign ID'] === campaign?.campaign_id ? campaign : undefined,
        )
      // A file fails only if none of its lines was taken. Of three files, one unreadable, one with
      // a single sound line and one fully sound, two count as successes.
      if (!taken?.sound.length)
        fail_list.push({ filename: stored.filename, reason: taken?.upload.errors[0]?.Reason ?? UNREADABLE })
    }
    return { success_count: files.length - fail_list.length, fail_count: fail_list.length, fail_list }
  }),

  'amazon_acc_transaction/upload_combined_report': brand(async (call) => {
    const { stored, rows } = await reportAsked(call, 'combined', ['Campaign Name'])
    const campaigns = accCampaignsOf(call.brand)
    const campaignOf = (row: Row) =>
      campaigns.find(({ campaign_name }) => campaign_name === row['Campaign Name'])
    const { upload, sound } = take(call, 'combined', stored, rows, campaignOf)
    // Bad rows are grouped too, so a campaign name the brand doesn't have still shows up, among
    // the unmatched.
    const named = Object.entries(groupBy(rows, (row) => row['Campaign Name']!)).map(
      ([campaign_name, own]) => {
        const days = own.map((row) => row.Date!).sort()
        // Compares row objects, not their contents, which works because take() returns the same
        // objects it was given. Two identical lines therefore count as two.
        const transaction_count = own.filter((row) => sound.includes(row)).length
        return {
          campaign_id: campaignOf(own[0]!)?.campaign_id,
          campaign_name,
          start_date: days[0]!,
          end_date: days.at(-1)!,
          transaction_count,
        }
      },
    )
    // The record is already in the history, so these assignments change the stored upload that
    // combined_campaign_detail reads.
    upload.matched = named.filter(({ campaign_id }) => campaign_id)
    upload.unmatched = named.filter(({ campaign_id }) => !campaign_id)
  }),

  'amazon_acc_transaction/combined_campaign_detail': brand<typeof api.fetchMatch>((call) => {
    const { matched, unmatched } = uploadAsked(call, 'combined')
    return { matched, unmatched }
  }),

  'amazon_acc_v2/upload_history': history('orders'),
  'amazon_acc_transaction/upload_list': history('campaign'),
  'amazon_acc_transaction/upload_combined_history': history('combined'),
  'amazon_acc_v2/report_err_export': errorFile('orders'),
  'amazon_acc_transaction/report_err_export': errorFile('campaign'),
  'amazon_acc_transaction/combined_err_export': errorFile('combined'),
})
