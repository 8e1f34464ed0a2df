import { usePartnerStore } from '@/core/session/partnerStore'

/** A list that was left for a brand's page loads again when it is shown the next time. */
export function markListsChanged() {
  const store = usePartnerStore()
  store.setIsKeepAliveOfAction(
    Object.fromEntries(Object.keys(store.isKeepAliveOfAction).map((list) => [list, true])),
  )
}
