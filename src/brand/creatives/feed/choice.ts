import { watch } from 'vue'
import { useSelection } from '@/shared/lists/selection'
import type { ProductChoice, ProductFeedItem, ProductFilter } from './feed.api'

/** A page of products with the filter that it answers. */
export interface ShownPage {
  data: ProductFeedItem[]
  total: number
  filter: ProductFilter
}

const idsOf = (products: ProductFeedItem[]) => products.map(({ id }) => id).join(',')

/** What is ticked in table and grid, and how requests name it. */
export function useProductChoice(shown: () => ShownPage) {
  const selection = useSelection(
    () => shown().data,
    () => shown().total,
    ({ id }) => id,
  )
  const { allPages, picked, excepted, count } = selection
  watch(count, (left) => left <= 0 && selection.clear())

  /** One product, or else the selection; always under the filter of the list on screen. */
  function choiceOf(product?: ProductFeedItem): ProductChoice {
    const { filter } = shown()
    if (product) return { ...filter, ids: idsOf([product]), all_page: 0 }
    const ids = idsOf(picked.value)
    return allPages.value
      ? { ...filter, ids, all_page: 1, except_ids: idsOf(excepted.value) }
      : { ...filter, ids, all_page: 0 }
  }

  return { selection, choiceOf }
}
