/*
 * Keeps the list beside a letter, the shown letter and the id in the address in step. A letter
 * left by the page before is shown at once if its id is the one asked for; the list's first page
 * then replaces it with its own row or lets it stay. A new tab or filter empties the list and
 * loads it again.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { $bus } from '@/core/bus'
import { sameId } from '@/core/session/records'
import { openedLetter } from '../handOver'
import { type SentNewsletter, searchNewsletters } from '../newsletters.api'
import { useGrowingList } from '../useGrowingList'
import { useLetterQuery } from './useLetterQuery'

const PAGE_SIZE = 20
const TYPING_PAUSE = 500

/** The list beside a letter, and the letter that is shown. */
export function useShownLetter() {
  const route = useRoute()
  const router = useRouter()
  const { tab, filter, query } = useLetterQuery()
  const list = useGrowingList(
    (page_num) => searchNewsletters({ ...query.value, page_num, page_size: PAGE_SIZE }),
    ({ id }) => id,
    ({ data }) => data.length < PAGE_SIZE,
  )

  const isAsked = (letter?: SentNewsletter) => sameId(letter?.id, String(route.params.id))
  const record = shallowRef([openedLetter.read()].find(isAsked))
  const shownFrom = ref(tab.value)
  /** The letter that was opened may stand on a later page. */
  let isOpened = Boolean(record.value)

  function show(letter?: SentNewsletter) {
    record.value = letter
    // `tab` can change before the new list arrives, so the tab that this letter came from is kept
    // apart.
    shownFrom.value = tab.value
    if (letter) openedLetter.keep(letter)
    else openedLetter.forget()
    $bus.emit('set-app-page-title', letter?.subject ?? '')
    // Skipped when the address already names this letter, so showing the asked one doesn't
    // navigate.
    if (!isAsked(letter)) void router.replace({ params: { id: letter?.id ?? 'null' }, query: route.query })
  }
  function showAsked() {
    const asked = list.rows.value.find(isAsked)
    // Once the query has changed, `isOpened` is false and a letter missing from the list gives way
    // to the first row, or to none.
    if (asked || !isOpened || !isAsked(record.value)) show(asked ?? list.rows.value[0])
  }

  watch(list.first, showAsked)
  watch(
    () => route.params.id,
    () => route.name === 'newsDetail' && record.value && !isAsked(record.value) && showAsked(),
  )
  watch(query, (now, before) => {
    isOpened = false
    list.settle([])
    // A changed search word waits 500 ms, and further typing cancels the waiting request; a new
    // tab or other filter loads at once.
    void list.restart(now.search_word === before.search_word ? 0 : TYPING_PAUSE)
  })
  void list.restart()

  const isScheduled = computed(
    () => shownFrom.value === 'schedule' && Number(record.value?.send_time) * 1000 > Date.now(),
  )
  return { tab, filter, list, record, isScheduled, show }
}
