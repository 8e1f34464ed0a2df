import { isEqual, omit } from 'es-toolkit'
import { reactive, watch } from 'vue'
import { type Answer, reading } from '@/core/api'
import type { Params } from '@/core/api/address'
import { onPull } from '@/core/bus'
import { toast } from '@/core/toast'
import { usePages } from '@/shared/lists/usePages'
import { t } from '../texts'
import { useWaitingLoad } from '../useWaitingLoad'
import { useOrderSelection } from './orderSelection'
import { type BrandTransaction, type OrderPage, type Verdict, settleAll, settleRows } from './orders.api'
import { partsOf } from './rows'

const PAUSE_MS = 500

interface Options<Page> {
  request: (params: Params) => Promise<Answer<Page>>
  filter: () => Params
  pageSize: number
  /** The list's filter as a lock or void of all pages has to send it, if not the same. */
  wholeFilter?: (filter: Params) => Params
  settled: () => void
}

/** A list of orders with its ticks, and the locks and voids made from it. */
export function useOrderList<Page extends OrderPage>({
  request,
  filter,
  pageSize,
  wholeFilter,
  settled,
}: Options<Page>) {
  // Each page knows what it was asked for: a batch is about the rows in sight, not about a filter on its way.
  const pages = usePages(
    async (asked: Params) => reading(await request(asked), (page) => ({ ...page, asked })),
    filter,
    { page_size: pageSize },
  )
  const shown = pages.list.data
  const filterIn = (asked: Params = {}): Params => omit(asked, ['page_num', 'page_size'])

  const selection = useOrderSelection(
    () => shown.value?.data ?? [],
    () => Number(shown.value?.new_count) || 0,
  )
  watch(shown, (now, before) => {
    if (!isEqual(filterIn(now?.asked), filterIn(before?.asked))) selection.clear()
    else if (!isEqual(now?.asked, before?.asked)) selection.turnPage()
  })

  const load = useWaitingLoad(pages.load)
  function restart() {
    pages.current.value = 1
    load.now()
  }
  onPull(restart)

  function send(verdict: Verdict, row?: BrandTransaction) {
    if (row || !selection.allPages.value) {
      const keys = row ? partsOf(row).map(({ id_alias }) => id_alias) : selection.keys()
      return settleRows({ ...verdict, skuids: keys.join(',') })
    }
    const listed = filterIn(shown.value?.asked)
    return settleAll(wholeFilter?.(listed) ?? listed, verdict, selection.exceptions())
  }

  return {
    pages,
    selection,
    /** The orders whose SKU rows are shown. */
    opened: reactive(new Set<string>()),
    restart,
    /** The filter has changed. */
    narrow() {
      selection.clear()
      pages.current.value = 1
      load.after(PAUSE_MS)
    },
    /** One row, or without one what is ticked. */
    async settle(verdict: Verdict, row?: BrandTransaction) {
      const answer = await send(verdict, row)
      if (answer.ok) {
        toast.success(t('COMMON_MESSAGE_KEY2'))
        selection.clear()
        settled()
        restart()
      }
      return answer
    },
  }
}

type Whole = ReturnType<typeof useOrderList<OrderPage>>
export type OrderList = Pick<Whole, 'selection' | 'opened' | 'settle'> & {
  pages: Pick<Whole['pages'], 'pager'> & {
    list: Pick<Whole['pages']['list'], 'data' | 'busy' | 'failure' | 'reload'>
  }
}
