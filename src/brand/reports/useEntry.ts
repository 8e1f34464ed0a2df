import { isEqual, omit } from 'es-toolkit'
import { onActivated, onDeactivated, onScopeDispose, watch } from 'vue'
import {
  type LocationQuery,
  NavigationFailureType,
  isNavigationFailure,
  useRoute,
  useRouter,
} from 'vue-router'
import { inboxQuery } from '@/shared/frame/phone/shell'

/** Messages open over any page and write into its address: that is no link to the page. */
const withoutMessages = (query: LocationQuery) => inboxQuery(query) as LocationQuery

/**
 * Calls `enter` with the address's query whenever the page is entered: at first, on the way back to a kept page
 * (`isBack`), and by a link to the open page, such as its entry in the menu.
 * Gives back a way to change the query that is no entry.
 */
export function useEntry(enter: (query: LocationQuery, isBack: boolean) => void) {
  const route = useRoute()
  const router = useRouter()
  const page = route.name
  let known = withoutMessages(route.query)
  let isAway = false

  function arrive(isBack = false) {
    isAway = false
    known = withoutMessages(route.query)
    enter(known, isBack)
  }
  onDeactivated(() => (isAway = true))
  onActivated(() => isAway && arrive(true))
  watch(
    () => route.query,
    // A kept page sees the next page's address before it hears that it was left.
    (query) => route.name === page && !isAway && !isEqual(withoutMessages(query), known) && arrive(),
  )

  // A link to the very address doesn't change it, so the watch misses it. Messages opened again are no link.
  onScopeDispose(
    router.afterEach((to, _, failure) => {
      const isSame = isNavigationFailure(failure, NavigationFailureType.duplicated)
      if (isSame && to.name === page && !isAway && isEqual(withoutMessages(to.query), to.query)) arrive()
    }),
  )

  return {
    arrive: () => arrive(),
    rewrite(change: (query: LocationQuery) => LocationQuery) {
      const query = change(known)
      // In the background, the address is another page's.
      if (isAway || isEqual(query, known)) return
      const messages = omit(route.query, Object.keys(withoutMessages(route.query)))
      known = query
      void router.replace({ query: { ...query, ...messages } })
    },
  }
}
