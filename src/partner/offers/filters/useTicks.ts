import { computed, watch } from 'vue'
import { type Answer, useLoad } from '@/core/api'
import type { FilterOption } from './filters'

/** Ticks of what the server lists; it is asked again when what `request` reads has changed. */
export function useTicks<Row>(
  request: () => Promise<Answer<Row[]>>,
  toOption: (row: Row) => FilterOption,
  reads: () => unknown = () => {},
) {
  const { data, busy, failure, load } = useLoad(request)
  watch(reads, () => load(), { immediate: true })
  const options = computed(() => (Array.isArray(data.value) ? data.value.map(toOption) : []))
  return () => ({
    options: options.value,
    multiple: true,
    searchable: true,
    loading: busy.value,
    failure: failure.value && { message: failure.value.message, retry: load },
  })
}
