import { ApiClient } from '../api/client'
import { removePartnerAuthCookie } from '../hosts'
import { usePartnerStore } from '../session/partnerStore'
import { session } from '../storage'

/**
 * The public site sends partners here with a token in the address. It is checked before it takes the place
 * of a session that is already open, and never stays in the history.
 */
export async function followEntryLink() {
  const query = new URLSearchParams(location.search)
  const token = query.get('token')
  // On a network's portal a token is the network's own.
  if (!token || /^(\/[a-z]{2})?(\/partner)?\/offers(\/|$)/.test(location.pathname)) return false
  const store = usePartnerStore()
  const isKnown =
    !store.token ||
    store.token === token ||
    (
      await ApiClient.get('/api_admin.php?a=user/userInfo', {
        skipStoreAuthorization: true,
        headers: { Authorization: token },
      })
    ).ok
  if (isKnown) {
    // Of two cookies with one name the browser tells the older first.
    removePartnerAuthCookie()
    store.setToken(token)
  }

  const brand = query.get('id')
  const page = brand
    ? `brands/detail?id=${encodeURIComponent(brand)}`
    : (session.read('refer-name') ?? 'dashboard')
  location.replace(`/partner/${page}`)
  return true
}
