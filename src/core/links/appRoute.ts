import { omit } from 'es-toolkit'
import type { RouteLocationNamedRaw } from 'vue-router'
import { isNativeApp } from '../native'
import { isAppPageAllowed } from '../router/appPages'
import { currentRouter, hasRoute } from '../router/current'
import { RUNNING_MODE } from '../runMode'
import { isOwnHost, normalizeExternalUrl } from './address'

/** Pages about one record: without its id there is nothing to show. */
const detailPages = [
  'newsDetail',
  'createTemp',
  'publisher_detail',
  'influencer_detail',
  'detail',
  'ticketsDetail',
]

const isShown = (name: string) => hasRoute(name) && (!isNativeApp() || isAppPageAllowed(name))

function record(json: string | null): Record<string, string> {
  try {
    return { ...JSON.parse(json ?? '') }
  } catch {
    return {}
  }
}

/** Links that name a page instead of its address. */
function transferTarget({ pathname, searchParams }: URL): RouteLocationNamedRaw | undefined {
  const name = searchParams.get('name')
  if (!/\/link_transfer\/*$/.test(pathname) || !name || name === 'link_transfer' || !isShown(name)) return
  return { name, params: record(searchParams.get('params')), query: record(searchParams.get('query')) }
}

/** The page that an address of the platform opens on this side of it, unless the phone app lacks it. */
export function resolveAppRoute(address: string): RouteLocationNamedRaw | undefined {
  const whole = normalizeExternalUrl(address)
  const url = whole ? new URL(whole) : undefined
  if (!url || !isOwnHost(url.hostname)) return
  const target = transferTarget(url)
  if (target) return target

  const route = currentRouter()?.resolve(url.pathname + url.search + url.hash)
  const name = String(route?.name ?? '')
  if (!route || !name || !isShown(name)) return
  const id = route.params.id || (RUNNING_MODE === 'partner' && route.query.id)
  if (detailPages.includes(name) && !id) return
  return { name, params: omit(route.params, ['lang']), query: route.query, hash: route.hash }
}
