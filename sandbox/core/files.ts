import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import writeExcelFile from 'write-excel-file/node'
import { records } from './world'

const kept = globalThis as { sandboxFiles?: Map<string, File> }
const files = (kept.sandboxFiles ??= new Map())

export const newKey = (name: string) => `${randomUUID().slice(0, 8)}/${name}`

/** Keeps a file until the server stops; gives back its address. */
export function keepFile(file: File, key = newKey(file.name)) {
  files.set(key, file)
  return `/uploads/${encodeURI(key)}`
}

/** The brand that uploaded a file. */
export const uploaders = records('uploaders', () => new Map<File, number | undefined>())

/** The file behind an address that `keepFile` gave, with or without its host. */
export const keptFile = (address: string): File | undefined =>
  files.get(decodeURI(address.replace(/^.*?\/uploads\//, '')))

/** Pictures are answered with whole addresses, as people take them elsewhere. */
export const wholeAddress = ({ request }: { request: Request }, path = '') =>
  path.startsWith('/') ? new URL(path, request.url).href : path

const cell = (value: unknown) => {
  const text = String(value ?? '')
  return /[",\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text
}

/** The rows' keys become the heads. An action may answer the result, or `startExport` takes it. */
export function csvFile(name: string, rows: Record<string, unknown>[]) {
  const heads = Object.keys(rows[0] ?? {})
  const lines = [heads, ...rows.map((row) => heads.map((head) => row[head]))]
  return new File([lines.map((line) => line.map(cell).join(',')).join('\r\n')], name, { type: 'text/csv' })
}

export async function xlsxFile(name: string, rows: Record<string, string | number>[]) {
  const heads = Object.keys(rows[0] ?? {})
  const cells = [heads, ...rows.map((row) => heads.map((head) => row[head]))]
  const content = await writeExcelFile(cells).toBuffer()
  const type = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'
  return new File([new Uint8Array(content)], name, { type })
}

export function fileResponse(file: File, disposition = 'attachment') {
  return new Response(file, {
    headers: {
      'content-type': file.type || 'application/octet-stream',
      'content-disposition': `${disposition}; filename*=UTF-8''${encodeURIComponent(file.name)}`,
    },
  })
}

/** The store for uploads and exports, which takes direct uploads too. */
export const uploads = new Hono()
  .use(cors())
  .post('/', async (c) => {
    const form = await c.req.formData()
    const file = form.get('file')
    const key = form.get('key')
    if (!(file instanceof File) || typeof key !== 'string') return c.text('A key and a file are needed', 400)
    keepFile(file, key)
    return c.body(null, 200)
  })
  .get('/*', (c) => {
    const file = files.get(decodeURI(c.req.path.slice('/uploads/'.length)))
    // With the application's own host, whatever a browser may run would act for whoever opens it: also "image/svg+xml".
    const isShown = /^(application\/pdf|(image|video|audio)\/[\w.-]+)$/.test(file?.type ?? '')
    return file ? fileResponse(file, isShown ? 'inline' : 'attachment') : c.notFound()
  })
