import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import type { LetterFilter, ListType } from '../newsletters.api'

/** Which letters are listed. The tab stands in the address, so that the way back finds it. */
export function useLetterQuery() {
  const route = useRoute()
  const router = useRouter()
  const tab = ref<ListType>(route.query.tab === 'schedule' ? 'schedule' : 'send')
  const filter = shallowRef<LetterFilter>({})
  watch(tab, () => router.replace({ query: { ...route.query, tab: tab.value } }))
  return { tab, filter, query: computed(() => ({ ...filter.value, list_type: tab.value })) }
}
