import { uniqBy } from 'es-toolkit'
import { isSilent, usePoll } from '@/core/api'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { DownloadJob, Id } from '@/core/session/records'
import { t as core } from '@/core/texts'
import { toast } from '@/core/toast'
import { type DownloadPage, listDownloads } from './downloads.api'
import { t } from './texts'

const PAGE_SIZE = 20
const POLL_MS = 10_000

/** The exports of whoever is signed in; the bell, the screens that export and the phone's page share them. */
export const downloadStore = () => (RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore())

const isUnready = ({ object }: DownloadJob) => ['0', '1'].includes(String(object.status))
export const isReady = ({ object }: DownloadJob) => String(object.status) === '2' && Boolean(object.file)
const idOf = ({ id }: DownloadJob) => String(id)

let latest = 0
let lastPage = 1

function startList(page: DownloadPage) {
  downloadStore().setDownloadInfo({ ...page, messages: page.messages ?? [] })
  lastPage = 1
}

/**
 * Asks for a page of exports. Without options it opens the download centre: screens call it right after an
 * export was accepted, and the new one is in the list.
 */
export async function getGlobalDownloadList({ showList = true, page_num = 1 } = {}) {
  const call = ++latest
  const answer = await listDownloads({ page_size: PAGE_SIZE, page_num })
  if (showList && call === latest) {
    if (!answer.ok) {
      if (!isSilent(answer))
        toast.error(answer.message || core('ALL_HTTP_REQUEST_FAILED'), { key: 'request' })
    } else if (!answer.data?.messages?.length) {
      toast.error(t('COMPONENT_HEADER_KEY1'), { key: 'downloads' })
    } else {
      startList(answer.data)
      downloadStore().showDownload = true
    }
  }
  return answer
}

/** The first page, for a list that is in sight already. */
export async function loadDownloads() {
  const call = latest + 1
  const answer = await getGlobalDownloadList({ showList: false })
  if (answer.ok && call === latest) startList(answer.data)
  return answer
}

/** While the list is shown, asks every 10 s about the files that are still being prepared. */
export function useUnreadyDownloads(isShown: () => boolean) {
  const store = downloadStore()
  const unready = () => store.downloadInfo.messages.filter(isUnready).map(idOf)
  usePoll(() => refreshDownloads(unready()), POLL_MS, {
    when: () => isShown() && unready().length > 0,
    waitsFirst: true,
  })
}

/** Asks how these exports are by now, and whether there are files that nobody has opened yet. */
export async function refreshDownloads(ids: Id[]) {
  const answer = await listDownloads({ ids: ids.join(',') })
  if (!answer.ok) return
  const { messages = [], has_not_read } = answer.data
  const fresh = new Map(messages.map((job) => [idOf(job), job]))
  const store = downloadStore()
  store.setDownloadInfo({
    messages: store.downloadInfo.messages.map((job) => fresh.get(idOf(job)) ?? job),
    has_not_read,
  })
}

/** Adds the next page to the list. */
export async function getMoreDownloads() {
  const call = latest + 1
  const answer = await getGlobalDownloadList({ showList: false, page_num: lastPage + 1 })
  if (!answer.ok || call !== latest) return
  lastPage++
  const store = downloadStore()
  const { messages = [], has_next } = answer.data
  store.setDownloadInfo({ messages: uniqBy([...store.downloadInfo.messages, ...messages], idOf), has_next })
}

/** What was deleted has moved the rest up: the page after the last full one is asked for again. */
export function forgetDownload(id: Id) {
  const store = downloadStore()
  const messages = store.downloadInfo.messages.filter((job) => idOf(job) !== String(id))
  store.setDownloadInfo({ messages })
  lastPage = Math.floor(messages.length / PAGE_SIZE)
  if (!messages.length) store.showDownload = false
}

export function forgetAllDownloads() {
  const store = downloadStore()
  store.setDownloadInfo({ messages: [], has_next: false, has_not_read: false })
  store.showDownload = false
}
