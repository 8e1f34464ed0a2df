/*
 * Keeps the state of a drawer in the query of the current route, with functions to read, open and
 * close it.
 */
import { omit } from 'es-toolkit'
import { type LocationQueryRaw, useRoute, useRouter } from 'vue-router'

export type Panel = 'detail' | 'coupon' | 'fulfillments'

// prettier-ignore
const own = [
  'open', 'proposal_type', 'task_id', 'display_id', 'source', 'task_proposal_id',
  'fulfillment_id', 'coupon_id', 'add_coupon', 'campaign_id',
]

/** The address alone says what the drawer shows, so a reload shows the same. */
export function useDrawerAddress() {
  const route = useRoute()
  const router = useRouter()
  // The drawer's own keys are dropped first, so nothing lingers from the panel shown before, while
  // the page's other query keys stay. `replace` adds no step to the browser's history.
  const show = (query: LocationQueryRaw) => router.replace({ query: { ...omit(route.query, own), ...query } })
  return {
    read: (key: string) => String(route.query[key] ?? ''),
    // A key passed in `what` has to be listed in `own`, or `close` leaves it in the address.
    open: (proposal_type: Panel, what: LocationQueryRaw) => show({ open: 1, proposal_type, ...what }),
    close: () => show({}),
  }
}
