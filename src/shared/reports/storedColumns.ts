import { ref, watch } from 'vue'
import { type ColumnKeys, local } from '@/core/storage'
import type { ColumnChoice } from './columnChoice'

/** Earlier releases stored whole columns, titles and all; only their keys are taken. */
function keysIn(stored: unknown) {
  const entries = Array.isArray(stored) ? (stored as (string | Record<string, unknown> | null)[]) : []
  return entries
    .map((entry) => (typeof entry === 'string' ? entry : (entry?.dataIndex ?? entry?.key)))
    .filter((key) => typeof key === 'string')
}

/** A `ColumnChooser`'s choice that this browser remembers. */
export function useStoredColumns(keys: ColumnKeys) {
  const choice = ref<ColumnChoice>({
    order: keysIn(local.readJson(keys.order)),
    hidden: keysIn(local.readJson(keys.hidden)),
  })
  watch(
    choice,
    ({ order = [], hidden = [] }) => {
      local.write(keys.order, JSON.stringify(order.map((key) => ({ key }))))
      local.write(keys.hidden, JSON.stringify(hidden))
    },
    { flush: 'sync' },
  )
  return choice
}
