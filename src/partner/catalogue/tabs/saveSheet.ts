import { native } from '@/core/native'
import { downFile } from '@/core/saveFile'
import { toast } from '@/core/toast'
import type { ConditionFile } from './conditions'
import { t } from './texts'

/** Writes a spreadsheet and hands it to the person; what writes it is loaded with the first. */
export async function saveSheet({ name, rows }: ConditionFile) {
  try {
    const { default: writeXlsxFile } = await import('write-excel-file/browser')
    const sheet = await writeXlsxFile(rows, { sheet: 'Sheet1' }).toBlob()
    const saved = await native.saveFileToDevice?.(name, sheet)
    if (!saved) await downFile(name, sheet)
    const place = saved && t('FILE_SAVED_TO', { path: saved.savedPath })
    toast.success(place ?? t('ALL_DOWNLOAD_SUCCESS'), { duration: 3000 })
  } catch {
    toast.error(t('FILE_DOWNLOAD_FAILED'))
  }
}
