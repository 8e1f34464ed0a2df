import { isEqual } from 'es-toolkit'
import { computed, ref, shallowRef, watch } from 'vue'
import { onBus } from '@/core/bus'
import { scrollAllToTop } from '@/core/scrollToTop'
import { useSelection } from '@/shared/lists/selection'
import { usePages } from '@/shared/lists/usePages'
import { useHearts } from '../favorites'
import { type Chosen, requestFields } from '../filters/filters'
import type { ProductQuery } from '../products.api'
import { useBrandChoice } from './brandChoice'
import type { Feed } from './feeds'

/** What is searched for, under the name of its request field. */
export type ProductSearch = { sku?: string; keywords?: string }

/** `brand` is the merchant that the page was opened for; `onBrandOff` tells when it is no longer chosen. */
export function useProductList(feed: Feed, brand: () => string, onBrandOff: () => void) {
  const tabName = ref(feed.firstTab)
  const tab = computed(() => feed.tabs.find(({ name }) => name === tabName.value)!)
  const described = feed.filters.map((make) => make(feed.kind, feed.firstTab))
  const filters = computed(() => described.map((describe) => describe()))
  const chosen = shallowRef<Chosen>({})
  const search = shallowRef<ProductSearch>({})
  const sort = ref<string>()

  useBrandChoice(chosen, brand, onBrandOff)

  const narrowing = computed(() => ({ ...requestFields(filters.value, chosen.value), ...search.value }))
  const query = computed(() => ({ ...narrowing.value, sort: sort.value }))
  const pages = usePages(
    (asked: ProductQuery) => tab.value.list!(asked),
    () => query.value,
    { page_size: 10 },
  )
  useHearts(() => pages.rows.value)

  const linkable = computed(() => pages.rows.value.filter(({ applyStatus }) => applyStatus === 'link'))
  const selection = useSelection(
    () => linkable.value,
    () => linkable.value.length,
    ({ id }) => id,
  )
  watch([pages.list.busy, tab], selection.clear)
  watch([pages.current, pages.pageSize], scrollAllToTop)

  const load = (page: number) => void (tab.value.list && pages.turnTo(page))
  load(1)
  watch([tab, query], (now, before) => isEqual(now, before) || load(1))
  onBus('product-refresh', () => load(feed.keepsPage ? pages.current.value : 1))
  onBus('native-pull-refresh', () => load(pages.current.value))
  // One that is no favorite any more leaves the list, and only the server knows which product moves up.
  onBus('product-favorite', () => tab.value.isFavorites && load(pages.current.value))

  const isNarrowed = computed(() => Object.keys(narrowing.value).length > 0)
  return { tabName, tab, filters, chosen, search, sort, pages, linkable, selection, isNarrowed }
}
