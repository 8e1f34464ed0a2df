import { omit, uniqBy } from 'es-toolkit'
import { computed, ref, watch } from 'vue'
import { type Answer, reading, sayFailure, useLoad } from '@/core/api'
import { onPull } from '@/core/bus'
import { useInSight } from '@/core/inSight'
import type { Id } from '@/core/session/records'
import type { CardPage, ListQuery, PageQuery } from '../campaigns.api'

export const firstQuery = (status: string): ListQuery => ({ status, search_word: '', sort: '', sort_by: '' })

export const isNarrowed = (query: ListQuery) =>
  Object.values(omit(query, ['status', 'sort', 'sort_by'])).some((value) => value?.length)

/** Cards that come nine at a time. Whatever changes the list begins it at page 1. */
export function useCards<Row extends { id: Id }>(
  request: (query: PageQuery) => Promise<Answer<CardPage<Row>>>,
  query: () => ListQuery,
) {
  const isInSight = useInSight()
  /** The last page that came; 0 while the list begins anew. */
  const page = ref(0)
  const list = useLoad(async (page_num: number, before: Row[]) =>
    reading(await request({ ...query(), page_num, page_size: 9 }), (found) => ({
      ...found,
      data: uniqBy([...before, ...found.data], ({ id }) => String(id)),
    })),
  )

  /** The next page, or once more the one that failed. */
  async function load() {
    const next = page.value + 1
    const answer = await list.load(next, (page.value && list.data.value?.data) || [])
    if (answer?.ok) page.value = next
    else if (answer && list.data.value && isInSight.value) sayFailure(answer)
  }
  function restart() {
    page.value = 0
    return load()
  }
  watch(query, restart, { immediate: true, deep: true })
  onPull(restart)

  const hasMore = computed(() => page.value > 0 && page.value < Number(list.data.value?.total_page))
  return { ...list, page, hasMore, load, restart }
}

export type Cards<Row extends { id: Id }> = ReturnType<typeof useCards<Row>>
