import { type Answer, ApiClient } from '@/core/api'
import { RUNNING_MODE } from '@/core/runMode'
import type { DownloadJob, Id } from '@/core/session/records'
import { t } from './texts'

export interface DownloadPage {
  messages?: DownloadJob[]
  has_next: boolean
  has_not_read: boolean
}

type Asked = { page_size: number; page_num: number } | { ids: string }

/** Never shares the answer of an earlier question: a job accepted since then would be missing in it. */
export const listDownloads = (asked: Asked) =>
  RUNNING_MODE === 'brand'
    ? ApiClient.post<DownloadPage>('/api_admin.php?a=user/down_list', asked, { skipPending: true })
    : ApiClient.get<DownloadPage>('/index.php?mod=index&op=get_messages', {
        params: asked,
        skipPending: true,
      })

/** A refusal without a reason gets one. */
async function change(forBrand: string, forPartner: string, body?: { id: Id }): Promise<Answer<unknown>> {
  const address = RUNNING_MODE === 'brand' ? `/a/user/${forBrand}` : `/index.php?mod=index&op=${forPartner}`
  const answer = await ApiClient.post(address, body)
  return answer.ok || answer.message ? answer : { ...answer, message: t('DOWNLOAD_BUSY') }
}

export const readDownload = (id: Id) => change('down_read', 'read_message', { id })
export const clearDownload = (id: Id) => change('down_clear', 'clear_message', { id })
export const clearAllDownloads = () => change('down_clear_all', 'clear_all_message')
