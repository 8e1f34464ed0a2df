import { type Answer, ApiClient, useAction } from '@/core/api'
import { type Params, toAddress } from '@/core/api/address'
import { isNativeApp, native } from '@/core/native'
import { RUNNING_MODE } from '@/core/runMode'
import { downFile } from '@/core/saveFile'
import { toast } from '@/core/toast'
import { getGlobalDownloadList } from '@/shared/downloads/downloads'
import { t } from './texts'

/** The file that a person chooses. */
export type ExportType = 'excel' | 'csv'

/** An export that the server prepares as a job: once it is accepted, the download centre follows it. */
export function useExportJob<Args extends unknown[]>(
  request: (...args: Args) => Promise<Answer<unknown>>,
  started: () => string = () => t('SUCCESS'),
) {
  const { busy, run } = useAction(request)

  /** Tells whether it was accepted. */
  async function start(...args: Args) {
    if (!(await run(...args))?.ok) return false
    toast.success(started())
    void getGlobalDownloadList()
    return true
  }

  return { busy, start }
}

const key = 'export'

/** Keeps a file on the phone, or downloads it, and says how that went. */
export async function keepFile(name: string, make: () => Blob | Promise<Blob>) {
  try {
    const file = await make()
    const saved = await native.saveFileToDevice?.(name, file)
    if (!saved) await downFile(name, file, file.type || undefined)
    const text = saved ? t('FILE_SAVED_TO', { path: saved.savedPath }) : t('ALL_DOWNLOAD_SUCCESS')
    toast.success(text, { key, duration: 3000 })
  } catch {
    toast.error(t('FILE_DOWNLOAD_FAILED'), { key })
  }
}

/**
 * An export that the server answers with the file. A browser follows the address, with the session in its cookie;
 * the phone app has no cookie, so it asks like any request and saves the file as `<name>_<time>.<extension>`.
 */
export async function exportByAddress(url: string, query: Params, name: string, extension = 'xlsx') {
  // An address carries no headers.
  const params = { ...query, HTTP_RUNNING_MODE: RUNNING_MODE }
  if (!isNativeApp()) return location.assign(toAddress(location.origin, url, params))

  toast.info(t('LOADING'), { key, duration: 0 })
  const answer = await ApiClient.getFile(url, { params, skipPending: true })
  if (answer.ok) return keepFile(`${name}_${Date.now()}.${extension}`, () => answer.data.blob)
  // One message is enough: this one takes the place of "Loading", the client's goes.
  toast.close('request')
  toast.error((answer.outcome === 'refused' && answer.message) || t('FILE_DOWNLOAD_FAILED'), { key })
}
