import type { Ref } from 'vue'
import type { Id } from '@/core/session/records'

/** Stands behind a list's name, once it is known. */
export const countOf = ({
  data,
  failure,
}: {
  data: Ref<{ total_size?: Id } | undefined>
  failure: Ref<unknown>
}) => (data.value && !failure.value ? ` (${Number(data.value.total_size ?? 0)})` : '')
