/*
 * Holds the state of the product feed: pages of products, their filter and sort, the selection,
 * the manual-update switches, and the feed's info and names. A change of sort, or of the filter
 * after a typing pause, runs restart, which clears the selection and turns to page 1. A page that
 * was read carries the filter it was asked with, and the selection builds on that one. The first
 * loads start as soon as useFeed is called. Call it inside an effect scope, whose end cancels a
 * filter that is still waiting.
 */
import { computed, onScopeDispose, ref, watch } from 'vue'
import { type Answer, reading, sayFailure, useLoad } from '@/core/api'
import { debounce } from '@/core/timing'
import { updateAmazonOnboard } from '@/shared/global/useBrandGlobal'
import { usePages } from '@/shared/lists/usePages'
import type { Sort } from '@/shared/reports/table'
import { useProductChoice } from './choice'
import {
  type ProductFeedItem,
  type ProductFilter,
  getFeedInfo,
  listProductBrands,
  listProductCategories,
  listProducts,
  setManualUpdate,
} from './feed.api'

export type ProductSort = Sort<'sku' | 'parent_asin' | 'brand' | 'price' | 'availability'>

const TYPING_PAUSE = 500

/** The product list with its filter, order and selection, and what the feed says of itself. */
export function useFeed() {
  let filter: ProductFilter = {}
  const sort = ref<ProductSort>()

  async function read(query: Parameters<typeof listProducts>[0]) {
    // Taken before the wait: filter or sort may change while the server answers, and the page must
    // keep the query that produced it.
    const asked = asking()
    return reading(await listProducts(query), (page) => ({ ...page, filter: asked }))
  }
  const asking = (): ProductFilter => ({
    ...filter,
    sort: sort.value && `${sort.value.key}_${sort.value.order}`,
  })
  const pages = usePages(read, asking)
  const { list, rows, total } = pages

  const { selection, choiceOf } = useProductChoice(() => ({
    data: rows.value,
    total: total.value,
    filter: list.data.value?.filter ?? {},
  }))
  watch(list.data, selection.turnPage)

  function restart() {
    selection.clear()
    void updateAmazonOnboard()
    void pages.turnTo(1)
  }
  watch(sort, restart)
  const filterSoon = debounce((next: ProductFilter) => {
    filter = next
    restart()
  }, TYPING_PAUSE)
  onScopeDispose(filterSoon.cancel)

  /** The switch moves at once, and back if the server says no. */
  const manual = ref<Record<string, boolean>>({})
  // A new list brings its own statuses, so the moves made on the old one are dropped.
  watch(list.data, () => (manual.value = {}))
  // An entry in manual wins even when it is false; without one the row's own status counts, where
  // '1' and 1 are both on.
  const isManual = (row: ProductFeedItem) => manual.value[row.id] ?? Number(row.manual_update_status) === 1
  async function switchManual({ id }: ProductFeedItem, isOn: boolean) {
    manual.value[id] = isOn
    const answer = await setManualUpdate(id, isOn ? 1 : 0)
    if (answer.ok) return
    manual.value[id] = !isOn
    sayFailure(answer)
  }

  const info = useLoad(getFeedInfo)
  const categories = useLoad(listProductCategories)
  const makes = useLoad(listProductBrands)
  const said = (answer?: Answer<unknown>) => answer && !answer.ok && sayFailure(answer)
  function loadNames() {
    void categories.load().then(said)
    void makes.load().then(said)
  }

  loadNames()
  void pages.load()
  void info.load()

  return {
    ...pages,
    sort,
    selection,
    choiceOf,
    filterSoon,
    restart,
    isManual,
    switchManual,
    info: computed(() => info.data.value ?? {}),
    categories: computed(() =>
      (categories.data.value ?? []).map((one) => ({ label: one.category_name, value: one.category_id })),
    ),
    brandList: computed(() =>
      (makes.data.value ?? []).map((one) => ({ label: one.brand_name, value: one.brand_id })),
    ),
    /** Products have come, changed or gone. */
    refresh() {
      restart()
      loadNames()
      void info.load()
    },
  }
}

export type Feed = ReturnType<typeof useFeed>
