import { onScopeDispose, ref } from 'vue'

const STEP_MS = 4000

interface WaitOptions {
  /** Asks the server once, and calls `stop` when the wait is over. */
  ask: () => Promise<unknown>
  /** The ticks have run out. */
  gaveUp: () => void
  everyMs?: number
  ticks?: number
  /** How many steps are shown meanwhile. */
  steps?: number
}

/**
 * Waits for a report that the server is writing. A tick sends nothing while a question is under way,
 * since the newer would cancel it. Nothing runs once the page is left.
 */
export function useGenerationWait({ ask, gaveUp, everyMs = 3000, ticks = 200, steps = 5 }: WaitOptions) {
  const step = ref(0)
  let pollTimer: ReturnType<typeof setInterval> | undefined
  let stepTimer: typeof pollTimer
  let pollCount = 0
  let isAsking = false
  let isLeft = false

  function stop() {
    clearInterval(pollTimer)
    clearInterval(stepTimer)
  }

  async function tick() {
    if (++pollCount > ticks) {
      stop()
      return gaveUp()
    }
    if (isAsking) return
    isAsking = true
    await ask().finally(() => (isAsking = false))
  }

  /** Shows the steps from the first, without asking. */
  function startSteps() {
    stop()
    step.value = 0
    if (!isLeft) stepTimer = setInterval(() => (step.value = Math.min(steps - 1, step.value + 1)), STEP_MS)
  }

  /** Counts the ticks anew from now; the steps go on. */
  function prolong() {
    clearInterval(pollTimer)
    pollCount = 0
    if (!isLeft) pollTimer = setInterval(tick, everyMs)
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
