/*
 * Tracks which rows of a list are open and gives each its own inner pages. Toggling changes only
 * the set of open keys; the watcher notices keys that are new in it, creates their pages if needed
 * and loads them.
 */
import { reactive, shallowReactive, watch } from 'vue'
import { usePages } from '@/shared/lists/usePages'
import type { listAsins } from '../acc.api'

export const INNER_SIZE = 10

/** The open rows of a list, each with its own pages; they outlast the list's reloads. */
export function useUnfolding(request: typeof listAsins, filter: (key: string) => object) {
  const begin = (key: string) => usePages(request, () => filter(key), { page_size: INNER_SIZE })
  const opened = reactive(new Set<string>())
  const inner = shallowReactive(new Map<string, ReturnType<typeof begin>>())

  // The set is spread into a new array each time, so that `now` and `before` can be compared; the
  // set itself would be the same object in both.
  watch(
    () => [...opened],
    (now, before) => {
      for (const key of now.filter((one) => !before.includes(one))) {
        // A row opened again keeps its pages object and only loads afresh.
        if (!inner.has(key)) inner.set(key, begin(key))
        void inner.get(key)!.load()
      }
    },
  )

  function forget() {
    opened.clear()
    inner.clear()
  }

  // `delete` returns true only when the key was there, so `add` runs just for a closed row.
  return { opened, inner, forget, toggle: (key: string) => opened.delete(key) || opened.add(key) }
}
