import { omit } from 'es-toolkit'
import { computed, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import type { BusEvents } from '@/core/bus'
import { usePartnerStore } from '@/core/session/partnerStore'
import { local } from '@/core/storage'
import { type BrandQuery, listBrands } from '../brands.api'
import { useBrandFilters } from '../filters/useBrandFilters'
import { useSelection } from './selection'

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

const typeOf = (special_type: string): BrandType =>
  special_type === 'amazon' ? 'amz' : special_type === 'walmart' ? 'wmt' : 'dtc'

/** One list of brands: what it asks for, its page and its ticks. */
export function useBrandList({ brandType, cacheField, paramsStorageKey, defaultBrandType }: ListSettings) {
  const store = usePartnerStore()
  const route = useRoute()

  // Found only after a reload: leaving the list removes it.
  const before = local.readJson<BrandQuery>(paramsStorageKey)
  const page = reactive({ num: Number(before?.page_num) || 1, size: Number(before?.page_size) || PAGE_SIZE })
  const activeBrandType = ref((before?.brand_type as BrandType) || defaultBrandType || 'amz')
  const selectedCountry = ref(String(before?.amazon_country_code || 'US'))
  const searchWord = ref(String(route.query.val ?? ''))
  const filters = useBrandFilters(activeBrandType, selectedCountry)

  const filter = computed(() => ({
    ...filters.fields.value,
    ...filters.order.value,
    list_type: brandType,
    special_type: '',
    brand_type: activeBrandType.value,
    ...(activeBrandType.value === 'amz' && { amazon_country_code: selectedCountry.value }),
    search_word: searchWord.value,
  }))

  const list = useLoad(listBrands)
  const rows = computed(() => list.data.value?.data ?? [])
  const total = computed(() => list.data.value?.total_size ?? 0)
  const selection = useSelection(
    () => rows.value,
    () => total.value,
  )

  async function getAll(): Promise<void> {
    store.brandsSearchDisabled = true
    const query = { ...omit(filter.value, ['search_word']), page_size: page.size, page_num: page.num }
    local.write(paramsStorageKey, JSON.stringify(query))
    const answer = await list.load({ ...query, search_word: searchWord.value })
    if (!answer) return
    store.brandsSearchDisabled = false
    if (!answer.ok) return
    selection.turnPage()
    store.setIsKeepAliveOfAction({ [cacheField]: false })
    const lastPage = Math.ceil(total.value / page.size)
    // The last brands of the last page may have left it.
    if (!rows.value.length && lastPage && page.num > lastPage) return turnTo(lastPage)
  }

  function turnTo(num: number, size = page.size) {
    Object.assign(page, { num, size })
    return getAll()
  }

  /** A suggested brand is shown where it sells. */
  function getSearchMessage(message: BusEvents['searchMsg']) {
    if (typeof message === 'string') {
      searchWord.value = message
    } else {
      const { searchValue, specialType, amazonCountryCodes } = message
      searchWord.value = searchValue
      activeBrandType.value = typeOf(specialType)
      if (amazonCountryCodes.length && !amazonCountryCodes.includes(selectedCountry.value))
        selectedCountry.value = amazonCountryCodes[0]!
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
    page,
    activeBrandType,
    selectedCountry,
    searchWord,
    filters,
    filter,
    selection,
    getAll,
    turnTo,
    getSearchMessage,
  }
}
