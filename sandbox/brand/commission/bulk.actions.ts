/*
 * Takes commission rules from a filled-in spreadsheet and keeps a record of the upload. The upload
 * action finds the kept file, `read` turns its rows into rules or into errors, and the result is
 * stored together with the file's name and time. The list and the error export read those records
 * back through uploadsOf, which limits them to the calling brand.
 */
import { readSheet } from 'read-excel-file/node'
import type { listUploads } from '@/brand/commission/bulk/bulk.api'
import { actions, brand, keptFile, now, open, page, refuse, xlsxFile, type BrandCall } from '~sandbox/core'
import { DAY_SECONDS, offsetOf } from '~sandbox/core/days'
import { forRules, problemOf } from '~sandbox/world/commission/rules'
import { isPending, uploads, type Rule, type Upload } from '~sandbox/world/commission/rules.records'

const TEMPLATE = 'Bulk_Set_Commission_Template_V1.xlsx'
/**
 * Its keys are also the headings that `read` demands, so a change here makes sheets with the
 * former headings unacceptable.
 */
const example = {
  Name: 'Example',
  SKUs: 'SKU-1,SKU-2',
  'Commission (%)': 12,
  Start: '2030-01-01',
  End: '2030-12-31',
}

function ruleOf(call: BrandCall, [name, skus, rate, start, end]: unknown[]): Rule {
  const text = (cell: unknown) => String(cell ?? '').trim()
  // A text cell such as 2030-01-01 is parsed as midnight UTC, turned into seconds and shifted by
  // the brand's offset. A cell that arrives as a Date skips the parsing. The end date below gets a
  // day less one second on top, so the rule lasts through its final day.
  const firstSecond = (cell: unknown) =>
    (cell instanceof Date ? cell.getTime() : Date.parse(`${text(cell)}T00:00Z`)) / 1000 - offsetOf(call.brand)
  return {
    id: call.world.newId(),
    brand: call.brand.id,
    model: 'cps',
    name: text(name),
    aff_ba: text(rate),
    aff_ba_unit: '%',
    start: firstSecond(start),
    end: firstSecond(end) + DAY_SECONDS - 1,
    updated: now(),
    desc: '',
    conditions: {
      skus: text(skus)
        .split(/\s*,\s*/)
        .filter(Boolean),
    },
  }
}

/** One bad row fails the whole file. */
async function read(call: BrandCall, file: File): Promise<Pick<Upload, 'rules' | 'errors'>> {
  // A file that cannot be parsed becomes an empty sheet, so it ends as a recorded error below
  // instead of a failed call.
  const [heads, ...rows] = await readSheet(Buffer.from(await file.arrayBuffer())).catch(() => [])
  if (heads?.join() !== Object.keys(example).join() || !rows.length)
    return { rules: [], errors: [{ Row: 1, Reason: 'This is not the filled-in template' }] }
  const rules = rows.map((row) => ruleOf(call, row))
  // Sheet rows count from 1 and the headings take the first, so the rule at place 0 is reported as
  // row 2.
  const errors = rules.flatMap((rule, place) => {
    const Reason = problemOf(call, rule)
    return Reason ? [{ Row: place + 2, Reason }] : []
  })
  return { rules: errors.length ? [] : rules, errors }
}

const uploadsOf = ({ world, brand }: BrandCall) => world.get(uploads).filter((one) => one.brand === brand.id)

export default actions({
  [`static/template/${TEMPLATE}`]: open(() => xlsxFile(TEMPLATE, [example])),

  'commissionRule/upload': brand(
    forRules(async (call) => {
      const { world, input } = call
      const file = keptFile(input.text('file')) ?? refuse(1, 'This file was not uploaded')
      world.get(uploads).unshift({
        ...(await read(call, file)),
        id: world.newId(),
        brand: call.brand.id,
        file: input.text('file'),
        file_name: input.text('file_name'),
        upload_time: now(),
      })
    }),
  ),

  'commissionRule/upload_list': brand<typeof listUploads>(
    forRules((call) => {
      const rows = uploadsOf(call).map((upload) => {
        const { id, file, file_name, upload_time, errors } = upload
        // A pending upload shows 1 even when it has errors; after that, 4 means errors and 3 means
        // none.
        return { id, file, file_name, upload_time, status: isPending(upload) ? 1 : errors.length ? 4 : 3 }
      })
      return page(rows, call.input)
    }),
  ),

  'commissionRule/upload_err_export': brand(
    forRules((call) => {
      const upload = uploadsOf(call).find(({ id }) => id === call.input.number('id'))
      return upload?.errors.length
        ? xlsxFile('errors.xlsx', upload.errors)
        : refuse(1, 'This upload has no errors')
    }),
  ),
})
