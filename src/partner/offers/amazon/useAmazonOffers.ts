/*
 * Holds the state of the Amazon offers page and keeps its list in step with it. Address, choices,
 * order and category flow into `query`, and a real change there scrolls up and starts the list
 * again. The category tree is loaded separately for each country and tab. Changing the tab resets
 * the choices synchronously, before the watcher on `query` runs.
 */
import { isEqual } from 'es-toolkit'
import { computed, ref, shallowRef, watch } from 'vue'
import { type LocationQueryRaw, useRoute, useRouter } from 'vue-router'
import { useLoad } from '@/core/api'
import { onBus } from '@/core/bus'
import { scrollAllToTop } from '@/core/scrollToTop'
import { type Id, isSet } from '@/core/session/records'
import { listAmazonCategories } from '@/partner/catalogue'
import { useHearts } from '../favorites'
import { type Chosen, requestFields } from '../filters/filters'
import { useBrandChoice, useCarriedBrand } from '../list/brandChoice'
import { useEndlessList } from '../list/useEndlessList'
import type { ProductSearch } from '../list/useProductList'
import { listTypeOf } from '../products.api'
import { listAmazonProducts } from './amazon.api'
import { ALL_CATEGORIES } from './records'
import { useAmazonFilters } from './useAmazonFilters'

/** Tab, search and first country stand in the address; filters, order and category last as long as the page. */
export function useAmazonOffers() {
  const route = useRoute()
  const router = useRouter()
  // An empty parameter counts as a missing one, so '?tab=' opens 'all'.
  const asked = (key: string) => String(route.query[key] ?? '') || undefined
  // Replacing the route adds no step to the browser's history; the other parameters are kept.
  const change = (more: LocationQueryRaw) => void router.replace({ query: { ...route.query, ...more } })

  const tab = computed(() => asked('tab') ?? 'all')
  const search = computed({
    get: (): ProductSearch => ({ sku: asked('sku'), keywords: asked('keywords') }),
    set: ({ sku, keywords }) => change({ sku, keywords }),
  })

  const filters = useAmazonFilters(() => listTypeOf(tab.value))
  const picked = shallowRef<Chosen>({})
  // The picked country goes first, then `code` from the address, then 'US'.
  const country = computed(() => String(picked.value.country_code?.[0]?.value ?? asked('code') ?? 'US'))
  const chosen = computed({
    get: (): Chosen => {
      // Place 0 is the country filter. Until its options are loaded, a choice with the bare code
      // and no label stands in, so the country is never empty.
      const options = filters.value[0]?.options
      const option = options?.find(({ value }) => value === country.value)
      return { ...picked.value, country_code: [option ?? { value: country.value, label: '' }] }
    },
    set: (now) => (picked.value = now),
  })
  const { brand, takeOff } = useCarriedBrand()
  useBrandChoice(picked, () => brand.value, takeOff)
  const sort = ref<string>()
  const category = ref<Id>(ALL_CATEGORIES)

  // The search stays, as it is in the address. A picked country goes with the other choices, so
  // the country falls back to `code` or 'US'.
  function reset() {
    picked.value = {}
    sort.value = undefined
    category.value = ALL_CATEGORIES
  }
  // At once, so that no request mixes the new tab or country with the old choices.
  watch(tab, reset, { flush: 'sync' })
  // A category comes from the tree of one country and can't be carried over to another.
  watch(country, () => (category.value = ALL_CATEGORIES), { flush: 'sync' })

  const categories = useLoad(listAmazonCategories)
  watch(
    [country, tab],
    () => {
      // Cleared before loading, so the old country's tree isn't offered while the new one is on
      // its way.
      categories.data.value = undefined
      void categories.load(country.value, listTypeOf(tab.value))
    },
    { immediate: true },
  )

  // The country is left out because it is always set and would make `isNarrowed` true on every
  // page. The category '0' becomes undefined for the same reason: as a string it would count as
  // true.
  const narrowing = computed(() => ({
    ...requestFields(filters.value.slice(1), picked.value),
    ...search.value,
    product_category_id: category.value === ALL_CATEGORIES ? undefined : category.value,
  }))
  const query = computed(() => ({
    ...narrowing.value,
    country_code: [country.value],
    product_list_type: listTypeOf(tab.value),
    sort: sort.value,
  }))
  // The query is read at each request, so every further page is asked for with the choices of that
  // moment.
  const list = useEndlessList((page) => listAmazonProducts({ ...query.value, ...page }))
  function restart() {
    scrollAllToTop()
    list.restart()
  }
  // The first load calls the list directly, as there is no need to scroll yet.
  list.restart()
  // The computed query is a new object each time it is worked out, so the contents are compared;
  // otherwise an unchanged query could restart the list.
  watch(query, (now, before) => isEqual(now, before) || restart())
  onBus('product-refresh', restart)
  onBus('native-pull-refresh', restart)

  const loaded = computed(() => list.data.value?.data ?? [])
  const isFavorites = computed(() => tab.value === 'favorite')
  useHearts(() => loaded.value)
  // A product that loses its heart drops out of `products` on the favourites tab, and the list has
  // to be told that it shows one row less.
  onBus('product-favorite', ({ is_favorite }) => isFavorites.value && !is_favorite && list.rowLeft())

  return {
    tab,
    // Choosing the open tab again changes nothing in the address, so the watcher on `tab` wouldn't
    // run and the reset is called here.
    chooseTab: (name: string) => (name === tab.value ? reset() : change({ tab: name })),
    search,
    filters,
    chosen,
    sort,
    category,
    categories,
    list,
    products: computed(() =>
      isFavorites.value ? loaded.value.filter(({ is_favorite }) => isSet(is_favorite)) : loaded.value,
    ),
    isNarrowed: computed(() => Object.values(narrowing.value).some(Boolean)),
  }
}
