import { ref } from 'vue'
import { type Answer, isSilent } from '@/core/api'
import type { ServerFile } from '@/core/api/read'
import { downFile } from '@/core/saveFile'
import { toast } from '@/core/toast'
import { t } from './texts'

export const errorSheetName = (uploaded = '') => `${uploaded.replace(/\.(csv|xlsx)/i, '_error')}.xlsx`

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
      toast.error([t('FILE_DOWNLOAD_FAILED'), advice || answer.message].filter(Boolean).join(': '))
  }

  return { busy, download }
}
