import { omit } from 'es-toolkit'
import { isNativeApp } from '../native'
import { isAppPageAllowed } from '../pages/appPages'
import { currentRouter, isPage } from '../pages/current'
import type { NamedPage, PageName } from '../pages/pageNames'
import { RUNNING_MODE } from '../runMode'
import { isOwnHost, normalizeExternalUrl } from './address'

/** Pages about one record: without its id there is nothing to show. */
const detailPages: PageName[] = [
  'newsDetail',
  'createTemp',
  'publisher_detail',
  'influencer_detail',
  'detail',
  'ticketsDetail',
]

const isShown = (name: PageName) => isPage(name) && (!isNativeApp() || isAppPageAllowed(name))

function record(json: unknown): Record<string, string> {
  try {
    return { ...JSON.parse(String(json)) }
  } catch {
    return {}
  }
}

/** The page that a link names, with its parameters as JSON, instead of its address. */
export function linkedPage(query: Record<string, unknown>): NamedPage | undefined {
  const { name } = query
  if (name === 'link_transfer' || !isPage(name)) return
  const page = { name, params: record(query.params), query: record(query.query) }
  try {
    currentRouter()!.resolve(page)
    return page
  } catch {
    // Without what its address needs, there is no such page.
  }
}

/** The page that an address of the platform opens on this side of it, unless the phone app lacks it. */
export function resolveAppRoute(address: string): NamedPage | undefined {
  const whole = normalizeExternalUrl(address)
  const url = whole ? new URL(whole) : undefined
  if (!url || !isOwnHost(url.hostname)) return
  const isNamed = /\/link_transfer\/*$/.test(url.pathname)
  const linked = isNamed ? linkedPage(Object.fromEntries(url.searchParams)) : undefined
  if (linked && isShown(linked.name)) return linked

  const route = currentRouter()?.resolve(url.pathname + url.search + url.hash)
  if (!route || !isShown(route.name)) return
  const { name } = route
  const id = route.params.id || (RUNNING_MODE === 'partner' && route.query.id)
  if (detailPages.includes(name) && !id) return
  return { name, params: omit(route.params, ['lang']), query: route.query, hash: route.hash }
}
