import { keepFile } from '@/shared/reports/exports'
import type { ConditionFile } from './conditions'

/** Writes a spreadsheet and hands it to the person; what writes it is loaded with the first. */
export const saveSheet = ({ name, rows }: ConditionFile) =>
  keepFile(name, async () => {
    const { default: writeXlsxFile } = await import('write-excel-file/browser')
    return writeXlsxFile(rows, { sheet: 'Sheet1' }).toBlob()
  })
