import { computed, ref, shallowRef, watch } from 'vue'
import { type Answer, useLoad } from '@/core/api'
import { failed } from '@/core/api/answer'
import type { Id } from '@/core/session/records'
import { pace } from '@/core/timing'
import type { PartnerQuery } from '../partners.api'

const PACE_MS = 1000

interface Page<Row> {
  data: Row[]
  total_size: Id
}

/**
 * A list of partners: its page, its order and its ticks, which end with the rows that they were made for.
 * `filter` says what is listed besides.
 */
export function usePartnerList<Row, Data extends Page<Row>>(
  request: (query: PartnerQuery) => Promise<Answer<Data>>,
  idOf: (row: Row) => Id,
  filter: () => PartnerQuery,
) {
  const current = ref(1)
  const pageSize = ref(20)
  const order = ref<PartnerQuery>({})
  const picked = shallowRef<Row[]>([])

  // Between two changes an answer for the former list may still be on its way.
  let change = 0
  const list = useLoad(async (query: PartnerQuery) => {
    const asked = change
    const answer = await request(query)
    return asked === change ? answer : failed('cancelled')
  })
  const rows = computed(() => list.data.value?.data ?? [])

  /** Stays while a list is on its way, and is nothing when it didn't come. */
  const total = ref(0)
  watch(
    [list.data, list.failure],
    ([page, failure]) => {
      if (failure) total.value = 0
      else if (page) total.value = Number(page.total_size)
    },
    { flush: 'sync' },
  )

  async function load(): Promise<void> {
    const query = { ...filter(), ...order.value, page_num: current.value, page_size: pageSize.value }
    if (!(await list.load(query))?.ok) return
    const lastPage = Math.max(1, Math.ceil(total.value / pageSize.value))
    // The last rows of the last page may have left it.
    if (current.value > lastPage) return turnTo(lastPage)
    const ids = rows.value.map(idOf)
    picked.value = picked.value.filter((row) => ids.includes(idOf(row)))
  }

  function turnTo(page: number, size = pageSize.value) {
    current.value = page
    pageSize.value = size
    picked.value = []
    return load()
  }

  const loadPaced = pace(load, PACE_MS)
  /** Something else is to be listed, from its first page on. */
  function restart() {
    change++
    current.value = 1
    picked.value = []
    list.data.value = list.failure.value = undefined
    loadPaced()
  }

  const isPicked = (row: Row) => picked.value.some((one) => idOf(one) === idOf(row))
  function toggle(row: Row) {
    picked.value = isPicked(row)
      ? picked.value.filter((one) => idOf(one) !== idOf(row))
      : [...picked.value, row]
  }
  const isWhole = computed(() => picked.value.length > 0 && picked.value.length === rows.value.length)
  function toggleAll() {
    picked.value = isWhole.value ? [] : rows.value
  }
  const clear = () => void (picked.value = [])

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
    total,
    current,
    pageSize,
    order,
    load,
    turnTo,
    restart,
    sortBy,
    patch,
    selection: { picked, isPicked, toggle, isWhole, toggleAll, clear },
  }
}

export type Selection<Row> = ReturnType<typeof usePartnerList<Row, Page<Row>>>['selection']
