import { normalizeExternalUrl } from '@/core/links'
import type { Id } from '@/core/session/records'

type Params = Record<string, Id>

/** What a notification carries. Without `v` it has the older form: `route_name` and `entity_id`, or `route`. */
export interface PushPayload {
  v?: number
  action?: { type?: string; route_name?: string; params?: Params; url?: string }
  route_name?: string
  entity_id?: Id
  route?: string | object
  /** The brand that it is about. */
  bid?: Id | null
  push_type?: string
}

const NEWEST_FORM = 1

const named = (name: string, params?: Params) => ({
  page: params ? { name, params: { ...params }, query: { ...params } } : { name },
})

/** Where a notification leads: to a page as it names it, to a web address, or nowhere. */
export function targetOf(payload: PushPayload): { page: string | object } | { url: string } | undefined {
  const { v = 0, action, route_name, entity_id, route } = payload
  if (v > NEWEST_FORM) return
  if (v >= 1 && action) {
    if (action.type === 'route' && action.route_name) return named(action.route_name, action.params)
    const url = action.type === 'url' && normalizeExternalUrl(String(action.url ?? ''))
    return url ? { url } : undefined
  }
  if (route_name) return named(route_name, entity_id == null ? undefined : { id: entity_id })
  return route ? { page: route } : undefined
}
