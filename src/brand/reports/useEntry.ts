import { isEqual } from 'es-toolkit'
import { onActivated, onDeactivated, onScopeDispose, watch } from 'vue'
import {
  type LocationQuery,
  NavigationFailureType,
  isNavigationFailure,
  useRoute,
  useRouter,
} from 'vue-router'

/**
 * Calls `enter` with the address's query whenever the page is entered: at first, on the way back to a kept page
 * (`isBack`), and by a link to the open page, such as its entry in the menu.
 * Gives back a way to change the query that is no entry.
 */
export function useEntry(enter: (query: LocationQuery, isBack: boolean) => void) {
  const route = useRoute()
  const router = useRouter()
  const page = route.name
  let known = route.query
  let isAway = false

  function arrive(isBack = false) {
    isAway = false
    known = route.query
    enter(known, isBack)
  }
  onDeactivated(() => (isAway = true))
  onActivated(() => isAway && arrive(true))
  watch(
    () => route.query,
    // A kept page sees the next page's address before it hears that it was left.
    (query) => route.name === page && !isAway && !isEqual(query, known) && arrive(),
  )

  // A link to the very address changes nothing in it.
  onScopeDispose(
    router.afterEach((to, _, failure) => {
      const isSame = isNavigationFailure(failure, NavigationFailureType.duplicated)
      if (isSame && to.name === page && !isAway) arrive()
    }),
  )

  return {
    arrive: () => arrive(),
    rewrite(change: (query: LocationQuery) => LocationQuery) {
      const query = change(known)
      // In the background, the address is another page's.
      if (isAway || isEqual(query, known)) return
      known = query
      void router.replace({ query })
    },
  }
}
