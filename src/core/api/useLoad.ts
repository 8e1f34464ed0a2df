import { type ShallowRef, onScopeDispose, ref, shallowRef } from 'vue'
import { type Answer, type Failed, isSilent } from '../answer'

/**
 * What a panel or list shows: its data, whether it is on its way, and why it didn't come.
 * Only the latest call counts; whatever an earlier one brings is dropped.
 */
export function useLoad<T, Args extends unknown[]>(request: (...args: Args) => Promise<Answer<T>>) {
  const data: ShallowRef<T | undefined> = shallowRef()
  const busy = ref(false)
  const failure = shallowRef<Failed>()
  let latest = 0
  let asked: Args | undefined

  async function load(...args: Args) {
    const call = ++latest
    asked = args
    busy.value = true
    const answer = await request(...args)
    if (call !== latest) return
    busy.value = false
    if (answer.ok) {
      data.value = answer.data
      failure.value = undefined
    } else if (!isSilent(answer)) {
      failure.value = answer
    }
    return answer
  }

  /** Asks for the same again. */
  const reload = async () => (asked ? load(...asked) : undefined)

  onScopeDispose(() => void latest++, true)
  return { data, busy, failure, load, reload }
}
