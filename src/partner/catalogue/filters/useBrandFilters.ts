/*
 * Holds the ticked filters and the order of a brand list, and derives from them the request's
 * fields and the chips. The trees and menus come from the store's configuration; ticks are kept
 * apart from them and matched by id. Callers write to the refs or use `toggle`, `turnOrder` and
 * `clear`, and the derived values follow. A change of kind or marketplace drops the choices bound
 * to it.
 */
import { mapValues, pickBy } from 'es-toolkit'
import { type Ref, computed, reactive, ref, watch } from 'vue'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { Category, Country, Id } from '@/core/session/records'
import { categoryTree as allCategories } from '@/shared/global/commonLists'
import type { Chip } from '@/shared/reports/chips'
import type { BrandType } from '../list/useBrandList'
import { type FilterMenu, menusFor } from './menus'
import { type BrandOrder, orderAfter } from './order'
import { t } from './texts'
import { type FilterNode, type Ticks, tickedIn, tickedKeys } from '@/shared/selectors/tree'

/** Stands for no choice among Amazon's categories. */
export const ALL_CATEGORIES = '0'

const nodeOf = ({ id, name_en }: Country): FilterNode => ({ id, name: name_en, children: [] })
/**
 * Categories nest to any depth, each becoming a node; a missing title becomes an empty name.
 */
const groupOf = ({ id, en_title = '', children = [] }: Category): FilterNode => ({
  id,
  name: en_title,
  children: children.map(groupOf),
})

/** Everything that narrows and orders a list of brands, beside the kind of brand. */
export function useBrandFilters(type: Ref<BrandType>, country: Ref<string>) {
  const store = usePartnerStore()

  // Top categories without children make no group.
  const categoryTree = computed(() =>
    allCategories(store.commonConfig)
      .filter(({ children }) => children?.length)
      .map(groupOf),
  )
  // Countries join an area by code: a country with continent 'EU' goes under the area with code
  // 'EU'. An area without countries stays, with no children.
  const areaTree = computed(() =>
    (store.commonConfig.countries_area ?? []).map(({ id, code, name_en }): FilterNode => ({
      id,
      name: name_en,
      children: store.countries.filter(({ continent }) => continent === code).map(nodeOf),
    })),
  )
  const menus = computed(() => menusFor(type.value, country.value, store.currencies))

  const categories = ref<Ticks>(new Set())
  const areas = ref<Ticks>(new Set())
  // The value '0' turns into an empty text in `fields` and so drops out of the request; an id such
  // as 10 isn't touched.
  const amazonCategory = ref<Id>(ALL_CATEGORIES)
  // A missing list and an empty one mean the same, as `String([])` is empty and is left out of
  // `fields`.
  const lists = ref<Partial<Record<FilterMenu['field'], Id[]>>>({})
  const order = ref<BrandOrder>()
  const searches = reactive({ categories: '', amazonCategories: '', areas: '' })

  function forgetCategories() {
    categories.value = new Set()
    amazonCategory.value = ALL_CATEGORIES
    searches.amazonCategories = ''
  }
  // Other brands have other categories and ways to pay. At once: the list mustn't ask with the old ones.
  watch(
    [type, country],
    () => {
      forgetCategories()
      // Ticks in the other menus, such as an approval type, stay.
      lists.value = { ...lists.value, affiliate_type: [] }
    },
    { flush: 'sync' },
  )

  function toggle(field: FilterMenu['field'], value: Id) {
    const chosen = lists.value[field] ?? []
    // A shorter list means the value was ticked, so it is dropped; otherwise it is added at the
    // end. With 'manual' ticked, 'auto' gives 'manual,auto', and 'auto' again gives 'manual'.
    const others = chosen.filter((one) => one !== value)
    lists.value = {
      ...lists.value,
      [field]: others.length < chosen.length ? others : [...chosen, value],
    }
  }

  function clear() {
    forgetCategories()
    areas.value = new Set()
    lists.value = {}
    order.value = undefined
    // `forgetCategories` has already cleared the third search.
    Object.assign(searches, { categories: '', areas: '' })
  }

  /** As the list's request names them; what isn't set is left out. */
  const fields = computed(() =>
    pickBy(
      {
        category:
          type.value !== 'amz'
            ? tickedKeys(categoryTree.value, categories.value)
            : String(amazonCategory.value).replace(/^0$/, ''),
        service_areas: tickedKeys(areaTree.value, areas.value),
        ...mapValues(lists.value, (values) => String(values)),
      },
      Boolean,
    ),
  )

  /** One a group, with the way to take it back. */
  const groupChips = (title: string, tree: FilterNode[], ticks: Ref<Ticks>) =>
    tree.flatMap((group) => {
      const { leaves, isWhole } = tickedIn(group, ticks.value)
      const names = isWhole ? t('FILTER_ALL') : leaves.map(({ name }) => name).join(', ')
      const remove = () => {
        // Only the leaves ticked in this group go; those of other groups stay.
        ticks.value = new Set([...ticks.value].filter((id) => !leaves.some((leaf) => leaf.id === id)))
      }
      // A group with nothing ticked yields an empty list, which `flatMap` drops.
      return leaves.length ? [{ text: `${title} : ${group.name} > ${names}`, remove }] : []
    })
  // Menu chips follow the menus' order, not the order of ticking, and a value no current menu
  // offers makes none.
  const chips = computed<Chip[]>(() => [
    ...groupChips(t('MIX_LIST_TITLE1'), categoryTree.value, categories),
    ...groupChips(t('MIX_LIST_TITLE3'), areaTree.value, areas),
    ...menus.value.flatMap(({ field, title, options }) =>
      options
        .filter(({ value }) => lists.value[field]?.includes(value))
        .map(({ label }) => ({ text: `${title}: ${label}` })),
    ),
  ])

  return {
    categoryTree,
    areaTree,
    menus,
    categories,
    areas,
    amazonCategory,
    lists,
    order,
    searches,
    fields,
    chips,
    toggle,
    clear,
    turnOrder: (sort: string) => void (order.value = orderAfter(order.value, sort)),
  }
}

export type BrandFilters = ReturnType<typeof useBrandFilters>
