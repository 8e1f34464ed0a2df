import { omit } from 'es-toolkit'
import { useRoute, useRouter } from 'vue-router'
import { hasRoute, isPage } from '@/core/router/current'
import type { PageName } from '@/core/router/pageNames'
import { hasPageBefore } from '@/core/router/wayBack'

/** A partner's own pages, each with where such partners are found, and where the brand's are listed. */
const homes: Partial<Record<PageName, [discovery: PageName, list: PageName]>> = {
  publisher_detail: ['publisher_discovery', 'my_partners'],
  influencer_detail: ['influencer_discovery', 'my_partners_influencer'],
}

/** The page that partners are found on when nobody knows where the brand came from. */
export const partnerHome = (page: PageName) => homes[page]?.find(hasRoute)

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
    const home = partnerHome(route.name)
    if (!home) return
    if (hasPageBefore(router)) router.back()
    else await router.replace({ name: isPage(from) ? from : home })
  }
}
