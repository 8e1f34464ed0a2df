/*
 * Joins all that decides which offers a portal page shows, and restarts the endless list when it
 * changes. Picked filters, order and category flow through `narrowing` into `fields`, which go
 * with each page's request, while the search words come from the route. The country stands above
 * the rest: it sets the currency sign and resets the category before a request can combine the
 * two.
 */
import { isEqual } from 'es-toolkit'
import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import { scrollAllToTop } from '@/core/scrollToTop'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { ALL_CATEGORIES, type Chosen, type Filter, useEndlessList } from '@/partner/offers'
import { textOf, usePortal } from '../networks/portal'
import { type Country, listCategories, listOffers } from '../portal.api'
import { t } from '../texts'
import { offerFields, usePortalFilters } from './usePortalFilters'

/** The search stands in the address; filters, order and category last as long as the page. */
export function useOffers(countries: Country[]) {
  const route = useRoute()
  const portal = usePortal()
  const hasCountries = Boolean(portal.value.sends.countries)
  const options = countries.map(({ code, name, site }) => ({
    value: code,
    label: name,
    face: [code, site] as [string, string],
  }))
  // If no countries came, `first` stays undefined: nothing is picked and the country filter gets
  // no menu.
  const first = options.find(({ value }) => value === portal.value.country) ?? options[0]

  const picked = shallowRef<Chosen>(first ? { country_code: [first] } : {})
  const chosen = computed({
    get: () => picked.value,
    // Clearing the filters leaves the country.
    set: (now) => (picked.value = { country_code: picked.value.country_code ?? [], ...now }),
  })
  const country = computed(() =>
    hasCountries ? (picked.value.country_code?.[0]?.value as string | undefined) : portal.value.country,
  )
  // The portal's own sign wins, then the chosen country's, then the dollar; `||` also passes over
  // an empty symbol.
  const sign = computed(
    () => portal.value.sign ?? (countries.find(({ code }) => code === country.value)?.symbol || '$'),
  )
  // Picked price options keep their label as text, so a change from "$" to "£" must turn "$25-$50"
  // into "£25-£50" there too.
  watch(sign, (now, before) => {
    const price_range = picked.value.price_range?.map((one) => ({
      ...one,
      label: one.label.split(before).join(now),
    }))
    if (price_range) picked.value = { ...picked.value, price_range }
  })

  const others = usePortalFilters(() => sign.value)
  const filters = computed((): Filter[] => [
    {
      field: 'country_code',
      title: t('COUNTRY'),
      options,
      required: true,
      hasNoMenu: !first || portal.value.isReduced,
    },
    ...others.value,
  ])
  const sort = ref<string>()

  const category = ref<Id>(ALL_CATEGORIES)
  const categories = useLoad(listCategories)
  watch(
    country,
    () => {
      category.value = ALL_CATEGORIES
      // Emptied first, so that the old country's categories can't be picked while the new ones
      // load.
      categories.data.value = undefined
      void categories.load(portal.value, country.value)
    },
    // At once, so that no request mixes the new country with the old category.
    { immediate: true, flush: 'sync' },
  )

  const search = computed(() => ({
    sku: textOf(route.query.sku) || undefined,
    keywords: textOf(route.query.keywords) || undefined,
  }))
  // Kept apart from `fields`, since country and order must not make the list count as narrowed.
  const narrowing = computed(() => ({
    ...offerFields(others.value, picked.value),
    product_category_id: category.value === ALL_CATEGORIES ? undefined : category.value,
  }))
  const fields = computed(() => ({
    ...narrowing.value,
    country_code: country.value ? [country.value] : undefined,
    ...(sort.value && { sort: sort.value }),
  }))
  // `search` is not among the fields: the words reach the request through the portal's
  // `sends.list`.
  const list = useEndlessList((page) => listOffers(portal.value, { ...fields.value, ...page }))
  list.restart()
  // The rest of the query goes along, but begins nothing anew: the drawer changes it too.
  watch([fields, search], (now, before) => {
    // The computed objects are built anew when anything they read changes, even to equal content,
    // so they are compared by value.
    if (isEqual(now, before)) return
    scrollAllToTop()
    list.restart()
  })
  watch(
    list.data,
    (page) => page?.noMore && portal.value.warnsAtEnd && toast.warning(t('COMMON_NO_MORE_DATA')),
  )

  const isNarrowed = computed(() => Object.values({ ...narrowing.value, ...search.value }).some(Boolean))
  return { filters, chosen, sort, category, categories, search, list, isNarrowed }
}
