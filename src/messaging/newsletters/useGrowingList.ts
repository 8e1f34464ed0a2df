import { delay, uniqBy } from 'es-toolkit'
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { type Answer, type Failed, isSilent } from '@/core/api'
import type { Id } from '@/core/session/records'

/** A list that grows as it is scrolled; `<GrowingList>` draws it. Only the latest request counts. */
export function useGrowingList<Page extends { data: unknown[] }>(
  request: (page_num: number, former?: Page) => Promise<Answer<Page>>,
  idOf: (row: Page['data'][number]) => Id,
  isLast: (page: Page, page_num: number) => boolean,
) {
  const rows = shallowRef<Page['data'][number][]>([])
  const first = shallowRef<Page>()
  const busy = ref(false)
  const failure = shallowRef<Failed>()
  const isWhole = ref(false)
  let loaded = 0
  let latest = 0

  /** The next page, or once more the one that failed. */
  async function more(wait = 0) {
    const call = ++latest
    busy.value = true
    failure.value = undefined
    if (wait) await delay(wait)
    const answer = call === latest && (await request(loaded + 1, loaded ? first.value : undefined))
    if (!answer || call !== latest) return
    busy.value = false
    if (!answer.ok) {
      if (!isSilent(answer)) failure.value = answer
      if (!loaded) rows.value = []
      return
    }
    rows.value = uniqBy([...(loaded ? rows.value : []), ...answer.data.data], (row) => String(idOf(row)))
    isWhole.value = isLast(answer.data, ++loaded)
    if (loaded === 1) first.value = answer.data
  }

  /** Begins anew, once `wait` has passed without another beginning. */
  function restart(wait = 0) {
    loaded = 0
    isWhole.value = false
    return more(wait)
  }

  /** Holds these rows, and no more will come. */
  function settle(all: Page['data']) {
    latest++
    rows.value = all
    busy.value = false
    failure.value = undefined
    isWhole.value = true
  }

  onScopeDispose(() => void latest++)
  const canGrow = computed(() => rows.value.length > 0 && !busy.value && !failure.value && !isWhole.value)
  return { rows, first, busy, failure, isWhole, canGrow, more, restart, settle }
}

export const isLastPage = ({ total_page }: { total_page: Id }, page_num: number) =>
  page_num >= Number(total_page)
