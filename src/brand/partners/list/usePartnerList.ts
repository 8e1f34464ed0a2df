import { delay, isEqual } from 'es-toolkit'
import { type ComputedRef, computed, ref, watch } from 'vue'
import { failed } from '@/core/answer'
import type { Answer } from '@/core/api'
import type { Id } from '@/core/session/records'
import { pace } from '@/core/timing'
import { useSelection } from '@/shared/lists/selection'
import { usePages } from '@/shared/lists/usePages'
import type { PartnerQuery } from '../partners.api'

const PACE_MS = 1000

interface Page<Row> {
  data: Row[]
  total_size: Id
}

/**
 * A list of partners: its page, its order and its ticks, which end with the rows that they were made for.
 * `filter` says what is listed besides. With `debounceMs`, changes that follow each other closely become one request.
 */
export function usePartnerList<Row, Data extends Page<Row>>(
  request: (query: PartnerQuery) => Promise<Answer<Data>>,
  idOf: (row: Row) => Id,
  filter: () => PartnerQuery,
  { debounceMs, ...start }: Parameters<typeof usePages>[2] & { debounceMs?: number } = {},
) {
  const order = ref<PartnerQuery>({})

  // Between two changes an answer for the former list may still be on its way.
  let asked: PartnerQuery | undefined
  const pages = usePages(
    async (query: PartnerQuery) => {
      if (!isEqual(query, asked)) selection.clear()
      const isChange = asked !== undefined
      asked = query
      if (debounceMs && isChange) await delay(debounceMs)
      if (query !== asked) return failed('cancelled')
      const answer = await request(query)
      return query === asked ? answer : failed('cancelled')
    },
    () => ({ ...filter(), ...order.value }),
    start,
  )
  const { list, current, pager, load, turnTo } = pages
  const rows: ComputedRef<Row[]> = computed(() => pages.rows.value as Row[])
  const selection = useSelection(
    () => rows.value,
    () => pages.total.value,
    idOf,
  )
  watch(rows, (shown) => (selection.picked.value = shown.filter(selection.isPicked)))

  const loadPaced = pace(load, PACE_MS)
  /** Drops the rows, and whatever is still on its way. */
  function forget() {
    asked = undefined
    current.value = 1
    list.data.value = list.failure.value = undefined
  }
  /** Something else is to be listed, from its first page on. */
  function restart() {
    forget()
    loadPaced()
  }

  function sortBy(sorting: PartnerQuery) {
    order.value = sorting
    return turnTo(1)
  }

  /** Lays a change that the server already knows over a row. */
  function patch(update: (row: Row) => Row) {
    const page = list.data.value
    if (page) list.data.value = { ...page, data: page.data.map(update) }
  }

  return {
    list,
    rows,
    pager,
    order,
    load,
    turnTo,
    forget,
    restart,
    sortBy,
    patch,
    selection,
  }
}
