/*
 * Runs `usePoll` on fake timers with a question that takes 500 ms to answer and a pause of 100 ms,
 * so a full round lasts 600 ms and the calls can be counted to the millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { usePoll } from './usePoll'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

/** Pauses 100 ms between answers that take 500. */
function poll(options?: Parameters<typeof usePoll>[2]) {
  const ask = vi.fn(() => new Promise((answer) => setTimeout(answer, 500)))
  const scope = effectScope()
  // The scope stands in for a component: stopping it runs the poll's `onScopeDispose`.
  return { ask, scope, askNow: scope.run(() => usePoll(ask, 100, options))! }
}

function show(state: DocumentVisibilityState) {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
  document.dispatchEvent(new Event('visibilitychange'))
}

test('a question waits for the last answer, and none follows one that comes after leaving', async () => {
  const { ask, scope, askNow } = poll()
  await pass(599)
  expect(ask).toHaveBeenCalledTimes(1)
  await pass(1)
  void askNow()
  expect(ask).toHaveBeenCalledTimes(2)
  // The answer at 1100 ms sets off the question that `askNow` left pending, without the pause.
  await pass(500)
  expect(ask).toHaveBeenCalledTimes(3)
  scope.stop()
  await pass(5000)
  expect(ask).toHaveBeenCalledTimes(3)
})

test('it rests without a reason or a viewer, and catches up when the viewer is back', async () => {
  const when = ref(false)
  const { ask, scope } = poll({ when, waitsFirst: true })
  await pass(5000)
  when.value = true
  await pass(99)
  show('hidden')
  await pass(5000)
  expect(ask).not.toHaveBeenCalled()
  // Being seen again asks at once, even with `waitsFirst`.
  show('visible')
  await pass(0)
  expect(ask).toHaveBeenCalledTimes(1)
  scope.stop()
})
