import { Browser } from '@capacitor/browser'
import { DefaultWebViewOptions, InAppBrowser } from '@capacitor/inappbrowser'
import {
  downloadFile,
  isDownloadFileUrl,
  isOwnHost,
  openAppLink,
  openInSystemBrowser,
  openWindow,
  resolveAppRoute,
} from '@/core/links'
import { APP_CONFIG } from '@/core/settings'

const isOurs = (url: string) => isOwnHost(new URL(url).hostname) || url.startsWith(APP_CONFIG.OSS_HOST)

/** A web view can't keep a document, so ours are saved, whichever screen links to them. */
export const openInAppBrowser = (url: string) =>
  isOurs(url) && isDownloadFileUrl(url)
    ? downloadFile(url)
    : InAppBrowser.openInWebView({ url, options: DefaultWebViewOptions })

export const openSystemBrowser = (url: string) => Browser.open({ url, presentationStyle: 'popover' })

/** What the web view opens by itself. Script and data addresses go on to `core/links`, which opens no such thing. */
const isBlank = (address: string) => /^(about:blank$|blob:|$)/i.test(address)

function open(address: string | URL = '', target?: string, features?: string) {
  const text = String(address ?? '')
  if (isBlank(text)) return openWindow(text, target, features)
  const url = URL.canParse(text, location.href) ? new URL(text, location.href).href : ''
  const isForThisWindow = /^_(self|top|parent)$/i.test(target ?? '')
  if (isForThisWindow && !resolveAppRoute(url)) void openInSystemBrowser(url)
  else openAppLink(url)
  return null
}

function follow(link: HTMLAnchorElement, event: MouseEvent) {
  if (event.defaultPrevented) return
  event.preventDefault()
  const isFile = link.hasAttribute('download') || isDownloadFileUrl(link.href)
  if (isFile && !resolveAppRoute(link.href)) void downloadFile(link.href)
  else openAppLink(link.href)
}

/** The page's own handlers come first. One may stop the click on its way up, so it is awaited at every step. */
function watchClick(event: MouseEvent) {
  const link = (event.target as Element).closest?.<HTMLAnchorElement>('a[href]')
  const href = link?.getAttribute('href') ?? ''
  const isPlain = !(event.button || event.metaKey || event.ctrlKey || event.shiftKey || event.altKey)
  if (!link || !isPlain || isBlank(href) || href.startsWith('#')) return

  const over = new AbortController()
  for (const step of event.composedPath()) {
    const atEnd = (passing: Event) =>
      passing === event && (event.cancelBubble || step === window) && follow(link, event)
    step.addEventListener('click', atEnd, { signal: over.signal })
  }
  setTimeout(() => over.abort())
}

/** The web view must never leave the application. */
export function installNativeLinkInterception() {
  window.open = open
  addEventListener('click', watchClick, true)
}
