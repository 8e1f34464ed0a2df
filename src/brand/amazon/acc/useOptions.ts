import { computed } from 'vue'
import { useLoad } from '@/core/api'
import { listOptions } from './acc.api'
import type { Subject } from './records'

/** A filter's options, asked for once; without them the filter stays empty. */
export function useOptions(subject: Subject, query?: object) {
  const { data, load } = useLoad(listOptions)
  void load(subject, query)
  return computed(() => data.value ?? [])
}
