import { debounce, uniqBy } from 'es-toolkit'
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { type Answer, type Failed, isSilent } from '@/core/api'
import { type Flag, type Id, isSet } from '@/core/session/records'

const PAGE_SIZE = 50
const MOST = 3000
/** Of several new beginnings within this time, the first and the last are asked for. */
const BURST = 500

/** A list that grows page by page; `data` is the last answer with the rows of all. */
export function useEndlessList<Page extends { data: { id: Id }[]; noMore?: Flag }>(
  request: (page: { page_num: number; page_size: number }) => Promise<Answer<Page>>,
) {
  const data = shallowRef<Page>()
  const busy = ref(false)
  const failure = shallowRef<Failed>()
  /** The last page that came; 0 while the list begins anew. */
  const page = ref(0)
  /** Rows that have left the server's list since, so that those behind them moved up. */
  let left = 0
  let latest = 0

  async function load() {
    const call = ++latest
    const known = left
    const page_num = Math.max(1, page.value + 1 - Math.ceil(known / PAGE_SIZE))
    busy.value = true
    const answer = await request({ page_num, page_size: PAGE_SIZE })
    if (call !== latest) return
    busy.value = false
    if (!answer.ok) {
      if (!isSilent(answer)) failure.value = answer
      return
    }
    const before = (page.value && data.value?.data) || []
    data.value = { ...answer.data, data: uniqBy([...before, ...answer.data.data], ({ id }) => String(id)) }
    failure.value = undefined
    page.value = page_num
    left -= known
  }

  const loadFirst = debounce(load, BURST, { edges: ['leading', 'trailing'] })
  function restart() {
    latest++
    page.value = left = 0
    busy.value = true
    failure.value = undefined
    loadFirst()
  }
  onScopeDispose(() => {
    latest++
    loadFirst.cancel()
  })

  const isBegun = computed(() => page.value > 0)
  const isWhole = computed(() => isBegun.value && isSet(data.value?.noMore))
  const canGrow = computed(() => {
    const count = data.value?.data.length ?? 0
    return isBegun.value && !isWhole.value && !busy.value && !failure.value && count > 0 && count < MOST
  })

  return {
    data,
    busy,
    failure,
    isBegun,
    isWhole,
    canGrow,
    restart,
    /** The next page, or once more the one that failed. */
    load,
    rowLeft: () => void left++,
  }
}

export type EndlessList = ReturnType<typeof useEndlessList<{ data: { id: Id }[] }>>
