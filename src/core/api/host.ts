import { API_FALLBACK_HOST, API_HOST_FALLBACK, APP_CONFIG } from '../settings'
import { local } from '../storage'

const PROBE_MS = 2500

let resolving: Promise<void> | undefined
let useFallback = false

/** Any answer at all means that the host can be reached. */
async function probeApiHost(origin: string) {
  try {
    await fetch(origin, {
      mode: 'no-cors',
      cache: 'no-store',
      credentials: 'omit',
      signal: AbortSignal.timeout(PROBE_MS),
    })
    return true
  } catch {
    return false
  }
}

async function choose() {
  if (local.read('qx_api_host') === 'fallback') {
    useFallback = true
    void probeApiHost(APP_CONFIG.API_HOST).then(backToPrimary)
  } else if (!(await probeApiHost(APP_CONFIG.API_HOST))) {
    useFallback = true
    local.write('qx_api_host', 'fallback')
  }
}

function backToPrimary(isReachable: boolean) {
  if (!isReachable) return
  useFallback = false
  local.remove('qx_api_host')
}

const reachable = () => (useFallback ? API_HOST_FALLBACK : APP_CONFIG.API_HOST)

/**
 * The host to call: the primary one, or its stand-in where a page of the primary host can't reach it.
 * Without a stand-in it is known at once, so that a page's requests leave before the page is drawn.
 */
export function resolveApiBase(): string | Promise<string> {
  const hasFallback = location.hostname === API_FALLBACK_HOST && APP_CONFIG.API_HOST !== API_HOST_FALLBACK
  return hasFallback ? (resolving ??= choose()).then(reachable) : APP_CONFIG.API_HOST
}

/** Absolute addresses follow to the stand-in only where it answers them. */
export function rewriteForBase(url: string, base: string) {
  if (base === APP_CONFIG.API_HOST || !/^https?:/i.test(url)) return url
  const address = new URL(url)
  const isServedThere = /api(_admin)?\.php/i.test(address.pathname + address.search)
  return address.hostname === API_FALLBACK_HOST && isServedThere
    ? API_HOST_FALLBACK + address.pathname + address.search
    : url
}
