import type { LocationQueryRaw, RouteParamsRawGeneric } from 'vue-router'
import type { NamedPage, PageName } from './pageNames'

type Carried = Record<string, string | number | boolean | null>

interface Page {
  name: PageName
  query?: LocationQueryRaw
  params?: RouteParamsRawGeneric
  replace?: boolean
}

/** A page together with what it needs to know but the address shouldn't show; it survives a reload. */
export const carrying = (page: Page, carried: Carried): NamedPage => ({
  ...page,
  state: { carried },
})

const entry = () => (history.state ?? {}) as { carried?: Carried }

/** Leaves in the open page's entry what the way back to it shall find. */
export const keepCarried = (more: Carried) =>
  history.replaceState({ ...entry(), carried: { ...entry().carried, ...more } }, '')

export const readCarried = <T>(key: string) => entry().carried?.[key] as T | undefined

/** Reads a mark meant for once: a reload or the way back doesn't find it again. */
export function takeCarried<T>(key: string) {
  const { [key]: value, ...rest } = entry().carried ?? {}
  if (value !== undefined) history.replaceState({ ...entry(), carried: rest }, '')
  return value as T | undefined
}

/** The `state` for a further entry of the open page, such as one that opens a drawer. */
export const carriedOn = () => ({ carried: entry().carried })
