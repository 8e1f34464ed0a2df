/*
 * Runs useReport on fake timers against a mocked API and checks its state, its polling and its
 * warnings. The open helper answers the initial load at once and sets what later polls get, and
 * each test then moves the clock. The effect scope takes the place of a component.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type EffectScope, effectScope } from 'vue'
import { toast } from '@/core/toast'
import { type AiCenterReportState, fetchReport } from '../ai.api'
import { useReport } from './useReport'

vi.mock('../ai.api')
vi.mock('@/core/toast')

let scope: EffectScope
beforeEach(() => {
  vi.useFakeTimers()
  // Also clears the recorded calls, so that polls() counts from zero in each test.
  vi.resetAllMocks()
  scope = effectScope()
})
afterEach(() => {
  // Stopping the scope runs the composable's disposal hook, which clears its step timer.
  scope.stop()
  vi.useRealTimers()
})

/** The load is answered at once; every poll after its delay. */
async function open(first: AiCenterReportState, later = first, delay = 0) {
  const answer = (data: AiCenterReportState) => ({ ok: true, data }) as never
  vi.mocked(fetchReport)
    .mockImplementation(() => new Promise((done) => setTimeout(() => done(answer(later)), delay)))
    .mockResolvedValueOnce(answer(first))
  const shell = scope.run(() => useReport('order_analysis'))!
  // Advancing by nothing settles the pending promises of the load without reaching the first poll.
  await vi.advanceTimersByTimeAsync(0)
  return shell
}
const polls = () => vi.mocked(fetchReport).mock.calls.length - 1
const generating = { generating: true }
const report = { current_report: { updated_at: 1 } }

// Columns: the first answer, the later one, the state before and after, and the number of
// warnings. In the last row the older report stays in view, so the failure shows only as a toast.
it.each([
  [{}, {}, 'none', 'none', 0],
  [{ generation_failed: true }, {}, 'failed', 'failed', 0],
  [{ ...generating, generation_failed: true }, report, 'generating', 'ready', 0],
  [generating, {}, 'generating', 'none', 0],
  [generating, { generation_failed: true }, 'generating', 'failed', 0],
  [{ ...generating, ...report }, { ...report, generation_failed: true }, 'ready', 'ready', 1],
])('goes from %j by %j', async (first, later, before, after, warnings) => {
  const shell = await open(first, later)
  expect(shell.state.value).toBe(before)
  await vi.advanceTimersByTimeAsync(10_000)
  // No timer may be left once the wait has ended.
  expect([shell.state.value, shell.generating.value, vi.getTimerCount()]).toEqual([after, false, 0])
  expect(toast.warning).toHaveBeenCalledTimes(warnings)
})

it('waits for an answer that is slower than its ticks', async () => {
  const shell = await open(generating, report, 5000)
  // The poll at 3000 is answered at 8000; a count of 1 shows that the tick at 6000 did not ask
  // again.
  await vi.advanceTimersByTimeAsync(8001)
  expect([shell.state.value, polls()]).toEqual(['ready', 1])
})

it('stays on the last step, and gives up after 200 questions', async () => {
  const shell = await open(generating)
  // 200 questions at 3000 ms take 600,000 ms, and only the tick after them gives up.
  await vi.advanceTimersByTimeAsync(602_000)
  expect([shell.state.value, shell.step.value]).toEqual(['generating', 4])
  await vi.advanceTimersByTimeAsync(10_000)
  expect([shell.state.value, polls()]).toEqual(['failed', 200])
  expect(toast.warning).toHaveBeenCalledOnce()
})
