import { DEFAULT_LANG } from '@/core/i18n/languages'

/**
 * Where a link inside a notice leads: to http and https only, with the language in the application's own paths;
 * the performance report is told where its reader came from.
 */
export function noticeAddress(link: string, lang: string) {
  let address: URL
  try {
    address = new URL(link, location.origin)
  } catch {
    return
  }
  if (!/^https?:$/.test(address.protocol)) return
  if (link.includes('performance')) address.searchParams.append('source', 'notice')
  const isPath = link.startsWith('/') && !link.startsWith('//')
  if (!isPath) return address.href
  const path = address.pathname + address.search + address.hash
  return lang === DEFAULT_LANG || path.startsWith(`/${lang}/`) ? path : `/${lang}${path}`
}
