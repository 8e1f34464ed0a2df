import { useDocumentVisibility } from '@vueuse/core'
import {
  type MaybeRefOrGetter,
  getCurrentInstance,
  onActivated,
  onDeactivated,
  onScopeDispose,
  ref,
  toValue,
  watch,
} from 'vue'

interface PollOptions {
  /** Asks only while this holds. */
  when?: MaybeRefOrGetter<boolean>
  /** The first question waits as long as the others do. */
  waitsFirst?: boolean
}

/**
 * Asks again and again, each time `pauseMs` after the last answer. It rests while the page is hidden or left,
 * and asks at once when somebody is back. Gives back a way to ask right now.
 */
export function usePoll(
  ask: () => Promise<unknown>,
  pauseMs: number,
  { when = true, waitsFirst }: PollOptions = {},
) {
  const visibility = useDocumentVisibility()
  const isOpen = ref(true)
  const isSeen = () => isOpen.value && visibility.value === 'visible'
  const isOn = () => isSeen() && toValue(when)
  let timer: ReturnType<typeof setTimeout> | undefined
  let isAsking = false
  let isAskedAgain = false

  function wait() {
    clearTimeout(timer)
    if (isOn() && !isAsking) timer = setTimeout(askNow, pauseMs)
  }

  async function askNow() {
    clearTimeout(timer)
    // The answer on its way may be older than the reason to ask: another question follows it.
    isAskedAgain = isAsking
    if (isAsking || !isOn()) return
    isAsking = true
    try {
      await ask()
    } finally {
      isAsking = false
      if (isAskedAgain) void askNow()
      else wait()
    }
  }

  watch(
    [isSeen, () => toValue(when)],
    (_, [wasSeen]) => (waitsFirst && wasSeen !== false ? wait() : askNow()),
    { immediate: true },
  )
  function leave() {
    isOpen.value = false
    clearTimeout(timer)
  }
  if (getCurrentInstance()) {
    onActivated(() => (isOpen.value = true))
    onDeactivated(leave)
  }
  onScopeDispose(leave)
  return askNow
}
