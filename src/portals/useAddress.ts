import { type LocationQueryRaw, useRoute, useRouter } from 'vue-router'

/** Changes the query of the address that the publisher came by, whichever of the route's paths that is. */
export function useAddress() {
  const route = useRoute()
  const router = useRouter()
  const withQuery = (more: LocationQueryRaw) => ({ path: route.path, query: { ...route.query, ...more } })
  return {
    push: (more: LocationQueryRaw) => void router.push(withQuery(more)),
    replace: (more: LocationQueryRaw) => void router.replace(withQuery(more)),
  }
}
