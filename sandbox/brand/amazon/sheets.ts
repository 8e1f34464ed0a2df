import Papa from 'papaparse'
import { readSheet } from 'read-excel-file/node'

export type Row = Record<string, string>

const text = (cell: unknown) =>
  cell instanceof Date ? cell.toISOString().slice(0, 10) : String(cell ?? '').trim()

/** The rows of a CSV or XLSX file by their heads; nothing if it has none, or lacks one of these heads. */
export async function rowsIn(file: File | undefined, heads: string[]): Promise<Row[] | undefined> {
  if (!file) return
  const [first = [], ...rows]: unknown[][] = /\.xlsx?$/i.test(file.name)
    ? await readSheet(Buffer.from(await file.arrayBuffer())).catch(() => [])
    : Papa.parse<string[]>(await file.text(), { skipEmptyLines: true }).data
  const names = first.map(text)
  if (!rows.length || !heads.every((head) => names.includes(head))) return
  return rows.map((row) => Object.fromEntries(names.map((name, place) => [name, text(row[place])])))
}

const isDay = (day = '') => /^\d{4}-\d\d-\d\d$/.test(day) && new Date(day).toJSON()?.startsWith(day)

/** What is wrong with a row's date or with these figures. */
export function problemIn(row: Row, figures: string[]) {
  if (!isDay(row.Date)) return 'Date must be a day such as 2026-04-01'
  const wrong = figures.find((name) => !/^\d+(\.\d+)?$/.test(row[name] ?? ''))
  return wrong && `${wrong} must be a number, 0 or more`
}
