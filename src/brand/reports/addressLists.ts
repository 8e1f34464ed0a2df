import type { LocationQuery } from 'vue-router'

/** A list in an address is joined by "," or repeats its key. */
export const listIn = (value: LocationQuery[string] | undefined) =>
  String(value ?? '')
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

/** The lists of these keys, but the empty ones. */
export const listsIn = (query: LocationQuery, keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, listIn(query[key])] as const).filter(([, list]) => list.length))
