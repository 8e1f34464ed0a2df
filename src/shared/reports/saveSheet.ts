import { keepFile } from './exports'

export interface Sheet {
  name: string
  /** A text stays a text, also one that looks like a formula. */
  rows: (string | number | null)[][]
}

/** Writes a spreadsheet and hands it to the person; what writes it is loaded with the first. */
export const saveSheet = ({ name, rows }: Sheet) =>
  keepFile(name, async () => {
    const { default: writeXlsxFile } = await import('write-excel-file/browser')
    return writeXlsxFile(rows, { sheet: 'Sheet1' }).toBlob()
  })
