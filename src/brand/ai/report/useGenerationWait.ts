import { onScopeDispose, ref } from 'vue'
import { usePoll } from '@/core/api'

const STEP_MS = 4000

interface WaitOptions {
  /** Asks the server once, and calls `stop` when the wait is over. */
  ask: () => Promise<unknown>
  /** The questions have run out. */
  gaveUp: () => void
  everyMs?: number
  questions?: number
  /** How many steps are shown meanwhile. */
  steps?: number
}

/** Waits for a report that the server is writing. */
export function useGenerationWait({ ask, gaveUp, everyMs = 3000, questions = 200, steps = 5 }: WaitOptions) {
  const step = ref(0)
  const isWaiting = ref(false)
  let stepTimer: ReturnType<typeof setInterval> | undefined
  let asked = 0
  let isLeft = false

  function stop() {
    isWaiting.value = false
    clearInterval(stepTimer)
  }

  async function askOrGiveUp() {
    if (asked++ < questions) return ask()
    stop()
    gaveUp()
  }
  usePoll(askOrGiveUp, everyMs, { when: isWaiting, waitsFirst: true })

  /** Shows the steps from the first, without asking. */
  function startSteps() {
    stop()
    step.value = 0
    if (!isLeft) stepTimer = setInterval(() => (step.value = Math.min(steps - 1, step.value + 1)), STEP_MS)
  }

  /** Counts the questions anew from now; the steps go on. */
  function prolong() {
    asked = 0
    isWaiting.value = true
  }

  function start() {
    startSteps()
    prolong()
  }

  onScopeDispose(() => {
    isLeft = true
    stop()
  })
  return { step, start, startSteps, prolong, stop }
}
