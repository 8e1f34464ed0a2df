import { omit } from 'es-toolkit'
import { useRoute, useRouter } from 'vue-router'
import { hasRoute, isPage } from '@/core/router/current'
import type { PageName } from '@/core/router/pageNames'
import { hasPageBefore } from '@/core/router/wayBack'

const ownPages: PageName[] = ['publisher_detail']

/** The page that partners are found on when nobody knows where the brand came from. */
const partnerHome = () => (hasRoute('publisher_discovery') ? 'publisher_discovery' : 'my_partners')

/** Once a partner was dealt with: the address forgets it, and its own page leads back to where the brand was. */
export function useWayOut() {
  const route = useRoute()
  const router = useRouter()

  return async function leavePartner() {
    const { cid, uid, tabkey, from } = route.query
    if (cid || uid || tabkey)
      await router.replace({
        name: route.name,
        params: route.params,
        query: omit(route.query, ['cid', 'uid', 'tabkey']),
      })
    if (!ownPages.includes(route.name)) return
    if (hasPageBefore(router)) router.back()
    else await router.replace({ name: isPage(from) ? from : partnerHome() })
  }
}
