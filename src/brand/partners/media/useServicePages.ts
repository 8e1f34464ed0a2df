/*
 * Opens a page of the media-campaign service in the application's own frame route. A tab is
 * reserved, the address is signed by the server, and the encoded address goes to that tab, or to
 * the router where there is no tab.
 */
import { reactive } from 'vue'
import { useRouter } from 'vue-router'
import { isSilent } from '@/core/api'
import { openWindow } from '@/core/links'
import { isNativeApp } from '@/core/native'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { encodeAddress } from './frame'
import { type ServicePage, servicePages, signPage } from './media.api'
import { t } from './texts'

/** Browsers allow a new tab on a click, not after an answer: it is opened first, and filled or closed later. */
export function reserveTab() {
  const tab = isNativeApp() ? null : openWindow('', '_blank')
  // Cuts the new tab's link back to this window.
  if (tab) tab.opener = null
  return tab
}

export function useServicePages() {
  const router = useRouter()
  const opening = reactive(new Set<string>())
  const isOpening = (page: ServicePage, id: Id) => opening.has(`${page} ${id}`)

  // The default tab is reserved as the call begins, before any await. A caller that awaits
  // something first must reserve the tab within the click and pass it in.
  async function open(page: ServicePage, id: Id, tab = reserveTab()) {
    opening.add(`${page} ${id}`)
    const answer = await signPage(page, id)
    opening.delete(`${page} ${id}`)
    if (answer.ok && answer.data?.url) {
      const frame = { name: 'media_campaign_iframe' as const, query: { url: encodeAddress(answer.data.url) } }
      return tab
        ? tab.location.replace(location.origin + router.resolve(frame).href)
        : void router.push(frame)
    }
    tab?.close()
    // The tab is closed by now, so a silent failure leaves nothing behind. Otherwise the server's
    // own message is shown only for a refusal.
    if (!answer.ok && isSilent(answer)) return
    toast.error((!answer.ok && answer.outcome === 'refused' && answer.message) || t(servicePages[page][2]), {
      key: 'request',
    })
  }
  return { open, isOpening }
}
