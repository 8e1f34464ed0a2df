import type { Ref } from 'vue'
import type { Id } from '@/core/session/records'

/** How many a list holds, to stand behind its name; empty until that is known. */
export const countOf = ({
  data,
  failure,
}: {
  data: Ref<{ total_size?: Id } | undefined>
  failure: Ref<unknown>
}) => (data.value && !failure.value ? ` (${Number(data.value.total_size ?? 0)})` : '')
