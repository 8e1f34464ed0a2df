import { mapValues } from 'es-toolkit'
import { computed, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import { forgetEntries } from './entries'
import { type Receipt, fetchResult } from './public.api'

/** How a payment ended. The address only says what to ask: a receipt comes from the back end alone. */
export function useResult(isReturn: (status: string) => boolean) {
  const route = useRoute()
  const query = computed(() => mapValues(route.query, (value) => [value].flat().at(-1)))
  const status = computed(() => query.value.status ?? '')
  const { busy, failure, load } = useLoad(fetchResult)
  const receipt = shallowRef<Receipt>()

  async function ask() {
    receipt.value = undefined
    if (!isReturn(status.value)) return
    const answer = await load(query.value)
    if (!answer?.ok || status.value === 'cancel') return
    receipt.value = answer.data
    forgetEntries()
  }
  watch(status, ask, { immediate: true })

  return { status, busy, failure, receipt, ask }
}
