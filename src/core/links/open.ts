import { $bus } from '../bus'
import { isMobileLayout } from '../layout'
import { isNativeApp, native } from '../native'
import { currentRoute, currentRouter, goTo } from '../pages/current'
import { type PageLocation, type PageName, isAmong } from '../pages/pageNames'
import { RUNNING_MODE } from '../runMode'
import { t as core } from '../texts'
import { toast } from '../toast'
import { isDownloadFileUrl, isFileLikeUrl, isOwnHost, normalizeExternalUrl } from './address'
import { resolveAppRoute } from './appRoute'
import { t } from './texts'

/** The browser's own, kept before the phone app's shell takes over `window.open` and calls this module. */
export const openWindow = window.open.bind(window)

/** Pages opened elsewhere can't reach back into this one. */
const openTab = (url: string) => void openWindow(url, '_blank', 'noopener')

/** True if the phone app did it; without such a service, or when it fails, the caller finds another way. */
async function succeeds(attempt: Promise<unknown> | undefined) {
  return (
    Boolean(attempt) &&
    attempt!.then(
      () => true,
      () => false,
    )
  )
}

export async function openInSystemBrowser(address: string) {
  const url = normalizeExternalUrl(address)
  if (url && !(await succeeds(native.openSystemBrowser?.(url)))) openTab(url)
}

/** Shows a page over this one, where the phone's frame or the app can. */
export async function openInAppWebView(address: string, title = '') {
  const url = normalizeExternalUrl(address)
  if (!url) return false
  if (isNativeApp()) {
    const isShown = await succeeds(native.openInAppBrowser?.(url, title || new URL(url).hostname))
    if (!isShown) await openInSystemBrowser(url)
  } else if ($bus.all.get('open-inapp-link')?.length) {
    $bus.emit('open-inapp-link', { url, title })
  } else {
    openTab(url)
  }
  return true
}

export function openInAppWebViewIfNative(address: string, event?: Event) {
  if (!isNativeApp()) return false
  event?.preventDefault()
  void openInAppWebView(address)
  return true
}

const hasOwnAddress = (event?: Event) =>
  event?.currentTarget instanceof HTMLAnchorElement && /^https?:$/.test(event.currentTarget.protocol)

/** Opens another site's page. False, and the click goes on as it was, if the address can't be opened. */
export function openExternalLink(
  address: string | null | undefined,
  event?: Event,
  { forceBrowser = false, title = '' } = {},
) {
  const url = normalizeExternalUrl(address)
  if (!url) return false
  event?.stopPropagation()
  const isSmall = isMobileLayout.value
  // A real link on the desktop does it best by itself: middle click, "copy address" and all.
  if (!forceBrowser && !isSmall && hasOwnAddress(event)) return true
  event?.preventDefault()
  if (forceBrowser) void openInSystemBrowser(url)
  else if (isSmall) void openInAppWebView(url, title)
  else openTab(url)
  return true
}

/** Sends this tab to the page that the server named. False, and the page stays, unless that is a whole web address. */
export function leaveFor(address: string | null | undefined) {
  const url = /^https?:\/\//i.test(address ?? '') && normalizeExternalUrl(address)
  if (url) location.assign(url)
  return Boolean(url)
}

export async function downloadFile(address: string) {
  const url = normalizeExternalUrl(address)
  if (!url) return
  if (!native.downloadUrlToDevice) return openTab(url)
  toast.info(t('FILE_DOWNLOADING'), { key: 'dl', duration: 0 })
  try {
    const { savedPath } = await native.downloadUrlToDevice(url)
    toast.success(t('FILE_DOWNLOADED', { path: savedPath }), { key: 'dl', duration: 3000 })
  } catch {
    toast.error(t('FILE_DOWNLOAD_FAILED'), { key: 'dl' })
  }
}

/** Follows a link found in a message or notice: a page of ours here, a file to the device, anything else outside. */
export function openAppLink(address: string) {
  const page = resolveAppRoute(address)
  const url = normalizeExternalUrl(address)
  if (!url) return false
  const { hostname, pathname } = new URL(url)
  const isForPartners = /^\/([a-z]{2}\/)?partner\//.test(pathname)
  if (page) void goTo(page)
  else if (!isOwnHost(hostname)) return openExternalLink(url)
  else if (isDownloadFileUrl(url)) void downloadFile(url)
  else if (isFileLikeUrl(url)) void openInAppWebView(url)
  else if (!isNativeApp() || (isForPartners && RUNNING_MODE === 'brand')) return openExternalLink(url)
  else toast.info(core('APP_PAGE_NOT_SUPPORTED'), { key: 'page' })
  return true
}

/** A brand finds its way back from these by the page it came from. */
const pagesWithOrigin: PageName[] = ['publisher_detail', 'influencer_detail']

/** Opens a page of ours beside this one; the phone app has no tabs and goes there. */
export function openRouteInNewTab(to: PageLocation) {
  if (isNativeApp()) {
    void goTo(to)
    return true
  }
  const from = currentRoute()?.name
  const isWithOrigin = typeof to === 'object' && 'name' in to && isAmong(to.name, pagesWithOrigin)
  const page = isWithOrigin && from ? { ...to, query: { ...to.query, from: String(from) } } : to
  try {
    // Opened with an opener, the tab takes over this one's brand; it is let go right after.
    const tab = openWindow(currentRouter()!.resolve(page).href, '_blank')
    if (tab) tab.opener = null
    return Boolean(tab)
  } catch {
    return false
  }
}
