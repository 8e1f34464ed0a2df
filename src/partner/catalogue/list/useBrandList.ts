import { omit } from 'es-toolkit'
import { computed, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import type { BusEvents } from '@/core/bus'
import { usePartnerStore } from '@/core/session/partnerStore'
import { local } from '@/core/storage'
import { useSelection } from '@/shared/lists/selection'
import { usePages } from '@/shared/lists/usePages'
import { type BrandQuery, type BrandSuggestion, listBrands } from '../brands.api'
import { useBrandFilters } from '../filters/useBrandFilters'
import { brandOfSearch } from '../shell/chosenBrand'

/** Amazon sellers, by marketplace; shops that sell directly; Walmart sellers. */
export type BrandType = 'amz' | 'dtc' | 'wmt'

export interface ListSettings {
  /** Which brands: "all", "new", "my_brand" and the like. */
  brandType: string
  /** The list's name among those to be loaded again. */
  cacheField: keyof ReturnType<typeof usePartnerStore>['isKeepAliveOfAction']
  paramsStorageKey: `${string}_page_search`
  defaultBrandType?: BrandType
}

const PAGE_SIZE = 10

/** Requests name every filter, also those that aren't set or have no menu here. */
const NO_FILTERS = {
  category: '',
  company_country: '',
  service_areas: '',
  approval_type: '',
  attribution: '',
  asset_types: '',
  currency: '',
  pricing_model: '',
  affiliate_type: '',
  balance_status: '',
}

const typeOf = (special_type = ''): BrandType =>
  special_type === 'amazon' ? 'amz' : special_type === 'walmart' ? 'wmt' : 'dtc'

/** One list of brands: what it asks for, its page and its ticks. */
export function useBrandList({ brandType, cacheField, paramsStorageKey, defaultBrandType }: ListSettings) {
  const store = usePartnerStore()
  const route = useRoute()

  const searchWord = ref(String(route.query.val ?? ''))
  const searched = brandOfSearch(searchWord.value)
  // The last query outlives a reload or a closed tab; leaving the list removes it. It doesn't count for
  // a brand that is searched for, which may sell on another marketplace.
  const before = searched ? undefined : local.readJson<BrandQuery>(paramsStorageKey)
  const activeBrandType = ref((before?.brand_type as BrandType) || defaultBrandType || 'amz')
  const selectedCountry = ref(String(before?.amazon_country_code || 'US'))
  const filters = useBrandFilters(activeBrandType, selectedCountry)

  function showWhereItSells({
    special_type,
    amazon_country_codes: codes,
  }: Pick<BrandSuggestion, 'special_type' | 'amazon_country_codes'>) {
    activeBrandType.value = typeOf(special_type)
    if (codes?.length && !codes.includes(selectedCountry.value)) selectedCountry.value = codes[0]!
  }
  if (searched) showWhereItSells(searched)

  const filter = computed(() => ({
    ...NO_FILTERS,
    ...filters.fields.value,
    ...filters.order.value,
    list_type: brandType,
    special_type: '',
    brand_type: activeBrandType.value,
    ...(activeBrandType.value === 'amz' && { amazon_country_code: selectedCountry.value }),
    search_word: searchWord.value,
  }))

  const { list, rows, total, pager, load, turnTo } = usePages(
    (query: BrandQuery) => {
      local.write(paramsStorageKey, JSON.stringify(omit(query, ['search_word'])))
      return listBrands(query)
    },
    () => filter.value,
    { page_num: Number(before?.page_num) || 1, page_size: Number(before?.page_size) || PAGE_SIZE },
  )
  const selection = useSelection(
    () => rows.value,
    () => total.value,
    ({ id }) => id,
  )

  watch(list.busy, (isBusy) => (store.brandsSearchDisabled = isBusy), { flush: 'sync' })
  watch(list.data, () => {
    selection.turnPage()
    store.setIsKeepAliveOfAction({ [cacheField]: false })
  })

  function getSearchMessage(message: BusEvents['searchMsg']) {
    if (typeof message === 'string') {
      searchWord.value = message
    } else {
      searchWord.value = message.searchValue
      showWhereItSells({
        special_type: message.specialType,
        amazon_country_codes: message.amazonCountryCodes,
      })
    }
  }

  const brandsAsked = computed(() => JSON.stringify(omit(filter.value, ['sort', 'sort_by'])))
  watch([brandsAsked, filters.order], ([asked], [before]) => {
    if (asked === before) return turnTo(1, PAGE_SIZE)
    // With other brands "all pages" would mean others than those ticked.
    selection.clear()
    return turnTo(1)
  })

  return {
    list,
    rows,
    total,
    pager,
    activeBrandType,
    selectedCountry,
    searchWord,
    filters,
    filter,
    selection,
    getAll: load,
    getSearchMessage,
  }
}
