import { isEqual } from 'es-toolkit'
import { onActivated, onDeactivated, watch } from 'vue'
import { type LocationQuery, useRoute, useRouter } from 'vue-router'

/** A list in an address is joined by "," or repeats its key. */
export const listIn = (value: LocationQuery[string] | undefined) =>
  String(value ?? '')
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

/** The lists of these keys, but the empty ones. */
export const listsIn = (query: LocationQuery, keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, listIn(query[key])] as const).filter(([, list]) => list.length))

/**
 * Calls `enter` with the address's query whenever the page is entered: at first, on the way back to a kept page,
 * and by a link to the open page. Gives back a way to change the query that is no entry.
 */
export function useEntry(enter: (query: LocationQuery) => void) {
  const route = useRoute()
  const router = useRouter()
  const page = route.name
  let known = route.query
  let isAway = false

  function arrive() {
    isAway = false
    known = route.query
    enter(known)
  }
  onDeactivated(() => (isAway = true))
  onActivated(() => isAway && arrive())
  watch(
    () => route.query,
    // A kept page sees the next page's address before it hears that it was left.
    (query) => route.name === page && !isAway && !isEqual(query, known) && arrive(),
  )

  return {
    arrive,
    rewrite(change: (query: LocationQuery) => LocationQuery) {
      const query = change(known)
      // In the background, the address is another page's.
      if (isAway || isEqual(query, known)) return
      known = query
      void router.replace({ query })
    },
  }
}
