/*
 * Turns lookup names or bare values into select options, with an empty list when absent.
 */
import type { Id } from '@/core/session/records'

export const namedOptions = (names?: Record<string, string>) =>
  Object.entries(names ?? {}).map(([value, label]) => ({ value, label }))

export const plainOptions = (values?: Id[]) =>
  (values ?? []).map((value) => ({ value, label: String(value) }))
