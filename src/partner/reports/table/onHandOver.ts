import { watch } from 'vue'
import { useRoute } from 'vue-router'

/**
 * Starts the page, and again when a later visit hands it a query: phones keep the page between visits.
 * The way back to the same query finds the page as it was left.
 */
export function onHandOver(read: () => string | undefined, start: () => unknown) {
  const route = useRoute()
  const { name } = route
  let last = read()
  start()
  watch(
    () => route.query,
    () => {
      const handed = route.name === name && read()
      const isWayBack = Boolean((history.state as { forward?: string } | null)?.forward)
      if (!handed || (isWayBack && handed === last)) return
      last = handed
      start()
    },
  )
}
