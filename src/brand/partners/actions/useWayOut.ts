import { omit } from 'es-toolkit'
import { useRoute, useRouter } from 'vue-router'
import { isPage } from '@/core/pages/current'
import type { PageName } from '@/core/pages/pageNames'
import { hasPageBefore } from '@/core/pages/wayBack'

/** Where a partner's own page leads back to when nobody knows where the brand came from. */
export const partnerHomes: Partial<Record<PageName, PageName>> = {
  publisher_detail: 'publisher_discovery',
  influencer_detail: 'influencer_discovery',
}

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
    const home = partnerHomes[route.name]
    if (!home) return
    if (hasPageBefore(router)) router.back()
    else await router.replace({ name: isPage(from) ? from : home })
  }
}
