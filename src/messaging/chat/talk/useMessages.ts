import { computed, ref, shallowRef } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import { type Id, sameId } from '@/core/session/records'
import { type ChatMessage, type ChatTarget, listMessages } from '../chat.api'
import { type MessageRow, toRows } from './rows'

/** One conversation, from its newest page backwards. */
export function useMessages(chatuid: string) {
  // Both kinds of page share one loader: a reload drops an older page that is on its way.
  const page = useLoad((cursor?: Id) => listMessages(chatuid, cursor))
  const rows = shallowRef<MessageRow[]>([])
  /** Every row shows it, so an older page leaves it alone: all of them would be drawn again. */
  const target = shallowRef<ChatTarget>()
  const cursor = ref<Id>(0)
  const hasOlder = computed(() => Boolean(cursor.value) && !sameId(cursor.value, 0))
  /** Sent while a page was on its way, which may not have them yet. */
  let sentMeanwhile: ChatMessage[] = []

  function add(message: ChatMessage) {
    if (rows.value.some(({ id }) => sameId(id, message.id))) return
    rows.value = [...rows.value, ...toRows([message], rows.value.at(-1))]
    sentMeanwhile.push(message)
  }

  async function load(first?: Id) {
    sentMeanwhile = []
    const answer = await page.load(first)
    if (!answer) return
    if (!answer.ok) return rows.value.length ? sayFailure(answer) : undefined
    if (!first) target.value = answer.data.target
    cursor.value = answer.data.first_id
    rows.value = [...toRows(answer.data.messages ?? []), ...(first ? rows.value : [])]
    sentMeanwhile.splice(0).forEach(add)
  }

  return {
    rows,
    hasOlder,
    add,
    target,
    busy: page.busy,
    failure: page.failure,
    loadNewest: () => load(),
    loadOlder: () => hasOlder.value && !page.busy.value && load(cursor.value),
  }
}
