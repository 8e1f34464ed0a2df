import { computed, reactive, ref, watch } from 'vue'
import { type Answer, useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'

interface PageQuery {
  page_num: number
  page_size: number
}

/** What lists answer: the rows of a page, and how many there are in all. */
interface Page {
  data?: unknown[]
  total_size?: Id
}

/**
 * A list that comes page by page; `filter` says what is listed, and `turnTo(1)` begins anew with what it says by then.
 * `<PanelState :of="partners.list">` draws the rows, `<Pagination v-bind="partners.pager">` turns the pages.
 */
export function usePages<Data extends Page, Query extends object>(
  request: (query: Query) => Promise<Answer<Data>>,
  filter: () => Omit<NoInfer<Query>, keyof PageQuery>,
  { page_num = 1, page_size = 20 }: Partial<PageQuery> = {},
) {
  const current = ref(page_num)
  const pageSize = ref(page_size)
  const list = useLoad(request)
  const rows = computed(() => (list.data.value?.data ?? []) as NonNullable<Data['data']>)

  /** Stays while a list is on its way, and is nothing when it didn't come. */
  const total = ref(0)
  watch(
    [list.data, list.failure],
    ([page, failure]) => {
      if (failure) total.value = 0
      else if (page) total.value = Number(page.total_size ?? 0)
    },
    { flush: 'sync' },
  )

  async function load(): Promise<Answer<Data> | undefined> {
    const query = { ...filter(), page_num: current.value, page_size: pageSize.value }
    const answer = await list.load(query as Query)
    const lastPage = Math.max(1, Math.ceil(total.value / pageSize.value))
    // The last rows of the last page may have left it.
    return answer?.ok && current.value > lastPage ? turnTo(lastPage) : answer
  }

  function turnTo(page: number, size = pageSize.value) {
    current.value = page
    pageSize.value = size
    return load()
  }

  const pager = reactive({ current, pageSize, total, onPageNumChange: turnTo, onShowSizeChange: turnTo })

  return { list, rows, total, current, pageSize, pager, load, turnTo }
}
