/*
 * Shares what the promotion and promo code handlers need from the seller's side: the asked store,
 * its products, partner rows and the import of sheets. `importSheet` reads a file, lets the
 * caller's `take` judge each row and records the upload with its errors. It doesn't store the
 * records made; the caller decides on that. `errorFile` later turns the kept errors into a sheet.
 */
import { readSheet } from 'read-excel-file/node'
import type { PromotionV2Partner } from '@/brand/amazon/promotions/current/records'
import {
  Input,
  keptFile,
  now,
  productsOf,
  records,
  refuse,
  wholeAddress,
  xlsxFile,
  type BrandCall,
} from '~sandbox/core'
import { promotionMethods } from '~sandbox/core/lists'
import type { Entry } from '~sandbox/world/partners/partners'
import { storesOf } from '../../creatives/stores.actions'

/**
 * Looks among the brand's own stores only, so callers also use it as a permission check.
 */
export const storeAsked = (call: BrandCall) =>
  storesOf(call).find(({ amazon_shop_id }) => amazon_shop_id === call.input.number('amazon_shop_id')) ??
  refuse(1, 'This storefront does not belong to your brand')

export const productsInStore = (call: BrandCall) => {
  const { amazon_shop_id } = storeAsked(call)
  return productsOf(call.world, { brand: call.brand.id }).filter(
    (one) => one.amazon_shop_id === amazon_shop_id,
  )
}

/**
 * The platform is filled for influencers only, and the method stays undefined if the channel's
 * category has no match.
 */
export const partnerRow = (call: BrandCall, { channel, partner }: Entry): PromotionV2Partner => ({
  channel_id: channel.id,
  channel_name: channel.title,
  avatar: wholeAddress(call, channel.pic),
  platform: partner.kind === 'influencer' ? channel.c_name : '',
  promotion_method: promotionMethods.find(({ id }) => id === channel.main_c_id)?.en_title,
})

interface Upload {
  id: number
  brand: number
  /**
   * Keeps the two histories apart, so an upload of one kind can't be fetched as the other.
   */
  kind: 'promotions' | 'codes'
  file: string
  file_name: string
  upload_time: number
  added: number
  /** The bad rows, each with its reason. */
  errors: Record<string, string | number>[]
}

const uploads = records('amazon-promotion-uploads', (): Upload[] => [])

export const uploadsOf = ({ world, brand }: BrandCall, kind: Upload['kind']) =>
  world.get(uploads).filter((one) => one.brand === brand.id && one.kind === kind)

export function errorFile(call: BrandCall, kind: Upload['kind']) {
  const upload = uploadsOf(call, kind).find(({ id }) => id === call.input.number('id'))
  return upload?.errors.length
    ? xlsxFile('errors.xlsx', upload.errors)
    : refuse(1, 'This upload has no error file')
}

/**
 * A date cell becomes text such as '2040-03-01 08:00', taken from its UTC form, and an empty cell
 * becomes ''.
 */
const cellText = (cell: unknown) =>
  cell instanceof Date ? cell.toISOString().slice(0, 16).replace('T', ' ') : String(cell ?? '').trim()

/** Reads the stored sheet and enters it in the history. `take` makes a row into a record, or says why it can't. */
export async function importSheet<Made extends object>(
  call: BrandCall,
  kind: Upload['kind'],
  take: (row: Input, nth: number) => Made | string,
) {
  const { world, brand, input } = call
  const file = keptFile(input.text('asin_file')) ?? refuse(1, 'This file was not uploaded')
  // The first row is the head. An empty sheet leaves no lines and is refused below.
  const [head = [], ...lines] = await readSheet(Buffer.from(await file.arrayBuffer())).catch(() =>
    refuse(1, 'This file cannot be read'),
  )
  if (!lines.length) refuse(1, 'This file has no rows')
  const upload: Upload = {
    id: world.newId(),
    brand: brand.id,
    kind,
    file: input.text('asin_file'),
    file_name: input.text('asin_file_name'),
    upload_time: now(),
    added: 0,
    errors: [],
  }
  const made: Made[] = []
  lines.forEach((line, nth) => {
    // Cells are found by their column's head, so the order of columns doesn't matter. A line
    // shorter than the head gets '' for the rest.
    const row = Object.fromEntries(head.map((name, place) => [cellText(name), cellText(line[place])]))
    const taken = take(new Input(row), nth)
    // The head is row 1 and `nth` starts at 0, so the first line is reported as row 2, as the user
    // sees it in the sheet.
    if (typeof taken === 'string') upload.errors.push({ Row: nth + 2, ...row, Reason: taken })
    else made.push(taken)
  })
  // Comes after the loop, so a refusal thrown inside `take` leaves no trace in the history. Rows
  // that merely fail don't prevent the entry.
  world.get(uploads).unshift(upload)
  return { upload, made }
}
