import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import type { LetterFilter, ListType } from '../newsletters.api'

/** Which letters are listed. The tab stands in the address, so that the way back finds it. */
export function useLetterQuery() {
  const route = useRoute()
  const router = useRouter()
  const page = route.name
  const asked = (): ListType => (route.query.tab === 'schedule' ? 'schedule' : 'send')
  const tab = ref(asked())
  watch(asked, (now) => route.name === page && (tab.value = now))
  const filter = shallowRef<LetterFilter>({})
  watch(tab, () => tab.value === asked() || router.replace({ query: { ...route.query, tab: tab.value } }))
  return { tab, filter, query: computed(() => ({ ...filter.value, list_type: tab.value })) }
}
