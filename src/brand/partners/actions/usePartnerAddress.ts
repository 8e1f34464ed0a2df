import { omit } from 'es-toolkit'
import { watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { carriedOn } from '@/core/pages/carried'

/** A channel's id in the address as `cid`, or a user's as `uid`, leads on to that partner's page. */
export function usePartnerAddress() {
  const route = useRoute()
  const router = useRouter()
  const host = route.name

  watch(
    () => route.query,
    async (query) => {
      const key = query.cid ? 'cid' : 'uid'
      const id = [query[key]].flat()[0]
      if (!id || router.currentRoute.value.name !== host) return
      // Without the id in its address, the way back stays here and doesn't lead on again.
      await router.replace({ query: omit(query, ['cid', 'uid']), state: carriedOn() })
      await router.push({
        name: key === 'cid' ? 'publisher_detail' : 'influencer_detail',
        params: { id },
        query: { from: host },
      })
    },
    { immediate: true },
  )
}
