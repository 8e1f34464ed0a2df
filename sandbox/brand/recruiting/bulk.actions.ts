/*
 * Sends invitations in bulk, from an uploaded CSV file or a list typed by hand, and shows what
 * became of them. The upload action is a preview that records nothing; the send action takes the
 * good rows from 'invites' and reads the file again for the bad ones. Each send leaves a batch
 * with its failures, and the history actions read those batches.
 */
import Papa from 'papaparse'
import type {
  Recipient,
  listBatches,
  listFailures,
  listInvites,
  readRecipients,
} from '@/brand/partners/bulk/bulk.api'
import {
  actions,
  brand,
  checkScope,
  csvFile,
  keptFile,
  now,
  open,
  page,
  refuse,
  uploaders,
  type BrandCall,
} from '~sandbox/core'
import { batches, bulkInvites } from '~sandbox/world/recruiting/bulk.records'

const TEMPLATE = 'Bulk_invite_template.csv'

/**
 * Checks the scope as well, so callers needn't. The array is a new one but the rows are the stored
 * ones: changing a row reaches the world, while adding to this array would not.
 */
function own<Row extends { brand: number }>(call: BrandCall, rows: Row[]) {
  checkScope(call, 'view_bulk_invites')
  return rows.filter((row) => row.brand === call.brand.id)
}
const invitesOf = (call: BrandCall) => own(call, call.world.get(bulkInvites))
const batchesOf = (call: BrandCall) => own(call, call.world.get(batches))

function problemOf({ name, email }: Recipient) {
  if (!name) return 'The name is missing'
  if (!/^[^@\s]+@[^@\s]+\.[a-z]{2,}$/i.test(email)) return 'This is not an e-mail address'
}

async function rowsOf(call: BrandCall, path: string): Promise<Recipient[]> {
  checkScope(call, 'view_bulk_invites')
  const file = keptFile(path)
  // An unknown path and a file uploaded by another brand get the same refusal.
  if (!file || call.world.get(uploaders).get(file) !== call.brand.id) refuse(1, 'This file was not uploaded')
  const { data, meta } = Papa.parse<Partial<Recipient>>(await file.text(), {
    header: true,
    skipEmptyLines: true,
    // " Email " becomes "email", the spelling that the column check and the destructuring below
    // depend on.
    transformHeader: (head) => head.trim().toLowerCase(),
  })
  if (!meta.fields?.includes('name') || !meta.fields.includes('email'))
    refuse(1, 'The file needs the columns "name" and "email"')
  // A short row lacks its last cells; the defaults turn them into empty text, which trim can
  // handle and problemOf then reports.
  return data.map(({ name = '', email = '' }) => ({ name: name.trim(), email: email.trim() }))
}

export default actions({
  [`static/template/${TEMPLATE}`]: open(() =>
    csvFile(TEMPLATE, [{ name: 'Ada Marsh', email: 'ada@writers.example' }]),
  ),

  'medium/bulk_invite_list': brand<typeof listInvites>((call) => {
    const { input } = call
    const rows = invitesOf(call).filter(
      ({ status, uname, email }) =>
        input.allows('status', status) && input.finds('search_word', uname, email),
    )
    // A batch with a falsy status counts as still uploading. Those recorded by the send action
    // start with status 1.
    return { ...page(rows, input), is_uploading: batchesOf(call).some(({ status }) => !status) ? 1 : 0 }
  }),

  'medium/bulk_invite_upload': brand<typeof readRecipients>(async (call) => {
    const rows = await rowsOf(call, call.input.text('path'))
    const list = rows.filter((row) => !problemOf(row))
    return { list, success_num: list.length, count: rows.length }
  }),

  'medium/bulk_invite_send': brand(async (call) => {
    const { world, brand, input } = call
    // When the id matches an invitation, this is a repeat: the stored row gets the new mail and
    // time, and no row is added.
    const again = invitesOf(call).find(({ id }) => id === input.number('id'))
    // filter keeps the rows that have a problem, so that they show up among the failures of the
    // batch.
    const unread = input.has('file_path')
      ? (await rowsOf(call, input.text('file_path'))).filter(problemOf)
      : []
    const mail = { subject: input.text('subject'), content: input.text('content'), invited_time: now() }
    const link = `/partner/affiliate/${brand.id}?group_id=${input.text('mpg_id')}`
    const sent = new Set<string>()
    const failures = []
    for (const { name, email } of [...unread, ...(input.raw<Recipient[]>('invites') ?? [])]) {
      const fail_msg =
        problemOf({ name, email }) ?? (sent.has(email.toLowerCase()) && 'This address is named twice')
      if (fail_msg) {
        failures.push({ name, email, fail_msg })
        continue
      }
      sent.add(email.toLowerCase())
      world.mail(email, { subject: mail.subject, body: mail.content, link })
      if (again) Object.assign(again, mail)
      else
        world.get(bulkInvites).unshift({
          id: world.newId(),
          brand: brand.id,
          uname: name,
          email,
          status: 'send_success',
          ...mail,
        })
    }
    const file_name = input.text('file_name')
    // The batch is recorded even when every row failed. The size of the set equals the number of
    // mails, since a repeated address never gets as far as sending.
    world.get(batches).unshift({
      id: world.newId(),
      brand: brand.id,
      file_name,
      upload_method: file_name ? 'csv' : 'manual',
      success_invited: sent.size,
      failures,
      create_time: now(),
      status: 1,
    })
  }),

  'medium/bulk_invite_history': brand<typeof listBatches>((call) =>
    page(
      batchesOf(call).map(({ failures, ...batch }) => ({ ...batch, fail_invited: failures.length })),
      call.input,
    ),
  ),

  'medium/bulk_invite_history_detail': brand<typeof listFailures>((call) => {
    const { failures } =
      batchesOf(call).find(({ id }) => id === call.input.number('history_id')) ??
      refuse(1, 'This upload does not exist')
    // Failures carry no id, so their position serves as one. It is given before paging, which
    // keeps it unique across pages.
    return page(
      failures.map((failure, id) => ({ id, ...failure })),
      call.input,
    )
  }),
})
