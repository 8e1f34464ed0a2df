import { reactive, ref } from 'vue'
import { type Answer, reading, useLoad } from '@/core/api'
import type { Sort } from '@/shared/reports/table'
import type { PaymentList, Turn } from './lists.api'

/** One applied query: heads, pager, request and export all read it. */
export function usePaymentList<Filter extends object, Row>(
  request: (query: Filter & Turn) => Promise<Answer<PaymentList<Row>>>,
) {
  const sort = ref<Sort>()
  const size = ref(10)
  let filter: Filter
  let page = 1

  const list = useLoad(async (asked: Filter & Turn, paging: Turn) =>
    reading(await request({ ...asked, ...paging }), (answer) => ({ ...answer, asked })),
  )

  function turnTo(next: number, per_page = size.value) {
    page = next
    size.value = per_page
    void list.load(
      { ...filter, order_field: sort.value?.key, order_seq: sort.value?.order },
      { page, per_page },
    )
  }

  function sortBy(next: Sort | undefined) {
    sort.value = next
    turnTo(next ? page : 1)
  }

  function apply(next: Filter) {
    filter = { ...next }
    sortBy(undefined)
  }

  return { list, apply, table: reactive({ sort, size, onTurn: turnTo, onSort: sortBy }) }
}
