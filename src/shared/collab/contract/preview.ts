import { serverFileUrl } from '@/core/links'
import { APP_CONFIG, CONTRACT_FILE_DOMAIN, OFFICE_VIEWER_EMBED_URL } from '@/core/settings'

export interface Preview {
  /** Drawn by us; in a frame; in a frame that runs nothing; or only to be downloaded. */
  kind: 'word' | 'frame' | 'sandbox' | 'none'
  address: string
}

/** Where the platform's standard contracts lie, and what was uploaded to the application itself. */
const ownHosts = [APP_CONFIG.OSS_HOST, APP_CONFIG.API_HOST, location.origin].map(
  (address) => new URL(address, location.origin).hostname,
)

/** How a contract's file is shown. The other party may have chosen its address. */
export function previewOf(
  fileUrl?: string,
  domain = CONTRACT_FILE_DOMAIN,
  viewer = OFFICE_VIEWER_EMBED_URL,
  showsPdf = navigator.pdfViewerEnabled !== false,
): Preview {
  const address = serverFileUrl(fileUrl)
  if (!address) return { kind: 'none', address }
  const { hostname, pathname } = new URL(address)
  const isOurs = `.${hostname}`.endsWith(`.${domain.toLowerCase()}`)
  if (/\.pdf$/i.test(pathname)) {
    // Browsers draw no PDF in a frame with restrictions, and without them another's page could replace this one.
    // Many phones draw none at all, and would ask for a signature beside a blank sheet.
    const isFramed = showsPdf && (isOurs || ownHosts.includes(hostname))
    return { kind: isFramed ? 'frame' : 'none', address }
  }
  if (/\.docx?$/i.test(pathname) && isOurs) return { kind: 'word', address }
  if (!/\.(doc|xls|ppt)x?$/i.test(pathname)) return { kind: 'sandbox', address }
  if (!viewer) return { kind: 'none', address }
  return {
    kind: 'frame',
    address: `${viewer}${viewer.includes('?') ? '&' : '?'}src=${encodeURIComponent(address)}`,
  }
}
