/*
 * Keeps a paged and filterable list of creatives of one kind, with its ticks and the categories
 * that go with it. A search stores its filter and turns to page 1. `read` then reloads the
 * categories, drops the ticks and asks for the rows, so ticks do not outlive the rows they were
 * set on.
 */
import { computed, shallowRef, watch } from 'vue'
import { useLoad } from '@/core/api'
import { toast } from '@/core/toast'
import { useSelection } from '@/shared/lists/selection'
import { usePages } from '@/shared/lists/usePages'
import type { Ticks } from '@/shared/reports/table'
import {
  type BrandType,
  type Creative,
  type CreativeQuery,
  listCreativeCategories,
  listCreatives,
} from './creatives.api'
import { type Kind, kinds } from './kinds'
import { getCreativeStatus } from './status'
import { t } from './texts'

export type CreativeFilter = Omit<CreativeQuery, 'type' | 'brand_type' | 'page_num' | 'page_size'>

/** The list of one kind, and what is ticked in it. */
export function useCreatives(type: Kind, brandType: () => BrandType | undefined) {
  const filter = shallowRef<CreativeFilter>({})
  // Arrays count by their entries: a filter holding only `[]` and `''` is no filter, while `[3]`
  // flattens to 3 and is one.
  const isFiltered = computed(() => Object.values(filter.value).flat().some(Boolean))
  const categories = useLoad(listCreativeCategories)

  function read(query: CreativeQuery) {
    void categories.load({ type, brand_type: query.brand_type })
    // `selection` is declared further down, so `read` must not run before that line; the immediate
    // watch that starts the first search therefore stands after it.
    selection.clear()
    return listCreatives(query)
  }
  const pages = usePages(read, () => ({ ...filter.value, type, brand_type: brandType() }), {
    page_size: kinds[type].pageSize,
  })
  const selection = useSelection<Creative>(
    () => pages.rows.value,
    () => pages.total.value,
    ({ id }) => id,
  )
  const { picked, isPicked } = selection

  function search(next: CreativeFilter = {}) {
    filter.value = next
    void pages.turnTo(1)
  }
  // A new brand type also empties the filter, because `search()` falls back to `{}`.
  watch(brandType, () => search(), { immediate: true })

  /** Only creatives of one status are ticked together. */
  const fits = (row: Creative, first = picked.value[0] ?? row) =>
    getCreativeStatus(row) === getCreativeStatus(first)
  const ticks: Ticks<Creative> = {
    isPicked,
    toggle(row) {
      if (isPicked(row) || fits(row)) selection.toggle(row)
      else toast.error(t('CREATIVE_ALL_KEY14'), { key: 'creative-status' })
    },
    togglePage() {
      const rows = pages.rows.value
      // With nothing ticked, the first row sets the status: of Active, other, Active, rows 1 and 3
      // are ticked, and a second call clears them.
      const alike = rows.filter((row) => fits(row, picked.value[0] ?? rows[0]))
      picked.value = alike.every(isPicked) ? [] : alike
    },
  }

  return { ...pages, categories: categories.data, isFiltered, picked, ticks, search }
}
