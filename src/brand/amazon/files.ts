import dayjs from 'dayjs'
import { ref } from 'vue'
import { type Answer, isSilent } from '@/core/api'
import type { ServerFile } from '@/core/api/read'
import '@/core/dates'
import { downFile } from '@/core/saveFile'
import { useBrandStore } from '@/core/session/brandStore'
import { toast } from '@/core/toast'
import { t } from './texts'

export const errorSheetName = (uploaded = '') => `${uploaded.replace(/\.(csv|xlsx)/i, '_error')}.xlsx`

const offsetsOf = (zone: string) =>
  ['2026-01-01', '2026-07-01'].map((day) => dayjs.tz(day, zone).utcOffset()).join()

/** Heads the times of an upload history: on another clock than the account's, it names that clock's city. */
export const timeHead = (label: string, zone = dayjs.tz.guess()) =>
  offsetsOf(zone) === offsetsOf(useBrandStore().timezone.name)
    ? label
    : `${label} (${zone.split('/').at(-1)!.replaceAll('_', ' ')})`

/**
 * Saves a file of the server, one at a time; a spreadsheet unless `type` says otherwise.
 * A refusal saves nothing, and says `advice` or else the server's reason.
 */
export function useDownload() {
  const busy = ref(false)

  async function download(
    request: () => Promise<Answer<ServerFile>>,
    name: string,
    { type, advice }: { type?: string; advice?: string } = {},
  ) {
    if (busy.value) return
    busy.value = true
    const answer = await request()
    busy.value = false
    if (answer.ok) await downFile(name, answer.data.blob, type)
    else if (!isSilent(answer))
      toast.error([t('FILE_DOWNLOAD_FAILED'), advice || answer.message].filter(Boolean).join(': '), {
        key: 'request',
      })
  }

  return { busy, download }
}
