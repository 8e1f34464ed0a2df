import { WEB_ANALYTICS } from '../settings'

declare global {
  interface Window {
    dataLayer?: unknown[]
    gtag?: (...event: unknown[]) => void
  }
}

/** Addresses of mails hold tokens: of the query only what names a campaign is told. */
export function addressToTell({ origin, pathname, searchParams }: URL) {
  const marks = [...searchParams].filter(([name]) => /^utm_|clid$/.test(name))
  return `${origin}${pathname}?${new URLSearchParams(marks)}`
}

/** Tells the deployment's web analytics of a visit. */
export function countVisit() {
  const events = (window.dataLayer ??= [])
  window.gtag = function () {
    // The analytics script reads `arguments` and passes over an array.
    // eslint-disable-next-line prefer-rest-params
    events.push(arguments)
  }
  window.gtag('js', new Date())
  window.gtag('config', WEB_ANALYTICS.id, { page_location: addressToTell(new URL(location.href)) })
  const src = `${WEB_ANALYTICS.script}?id=${encodeURIComponent(WEB_ANALYTICS.id)}`
  document.head.append(Object.assign(document.createElement('script'), { async: true, src }))
}
