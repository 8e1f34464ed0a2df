import { APP_CONFIG } from '@/core/settings'

const isWhole = (address: string) => /^https?:\/\//i.test(address)

/** Where a document of the document host lies; a whole address stays as it is. */
export const docAddress = (path: string) =>
  isWhole(path) ? path : APP_CONFIG.DOC_HOST + path.replace(/^\//, '')

/** Moves an address that the server handed out onto the API host. */
export function normalizeDocUrl(address: string, host = APP_CONFIG.API_HOST) {
  const base = host.replace(/\/$/, '')
  if (!address || !base) return address
  if (!isWhole(address)) return `${base}/${address.replace(/^\//, '')}`
  if (!URL.canParse(address)) return address
  const { pathname, search, hash } = new URL(address)
  return base + pathname + search + hash
}
