/*
 * Joins the filter and order of a campaign's tab to a paged list. `usePages` gets a function that
 * builds the query from the current state, and two watchers decide when to ask again.
 */
import { computed, reactive, shallowRef, watch } from 'vue'
import type { Answer } from '@/core/api'
import { usePages } from '@/shared/lists/usePages'
import type { Sort } from '@/shared/reports/table'
import { useCampaignId } from './campaign'
import type { Page, TabQuery } from './campaigns.api'

export const sortSteps = ['asc', 'desc', 'none'] as const

/** The partners of a campaign's tab. A filter begins at page 1; a new order keeps the page. */
export function useTabList<Row, Key extends string, More = unknown>(
  request: (query: TabQuery) => Promise<Answer<Page<Row> & More>>,
  usualSort: `${Key | 'status'}_${'asc' | 'desc'}`,
  firstSort?: Sort<Key>,
) {
  const id = useCampaignId()
  const filter = reactive({ keywords: '', status: '' })
  // Only a new object counts as a new order; a change within the old one wakes no watcher.
  const sort = shallowRef(firstSort)
  const pages = usePages(
    request,
    () => ({
      id,
      keywords: filter.keywords,
      status: filter.status ? [filter.status] : [],
      sort: sort.value ? `${sort.value.key}_${sort.value.order}` : usualSort,
    }),
    { page_size: 10 },
  )
  watch(filter, () => pages.turnTo(1))
  // `immediate` makes the first load; the watcher of the filter stays quiet until something
  // changes.
  watch(sort, () => pages.load(), { immediate: true })
  const isNarrowed = computed(() => Boolean(filter.keywords || filter.status))
  // Changes the object in place, so watchers and inputs bound to it stay bound.
  const clear = () => Object.assign(filter, { keywords: '', status: '' })
  return { ...pages, id, filter, isNarrowed, clear, sort }
}
