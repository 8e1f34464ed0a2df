import { afterEach, expect, it, vi } from 'vitest'
import { debounce, pace, throttle } from './timing'

afterEach(() => vi.useRealTimers())

it('gives each function a timer of its own', () => {
  vi.useFakeTimers()
  const calls: string[] = []
  const search = debounce((word: string) => calls.push(`search ${word}`), 300)
  const send = throttle((word: string) => calls.push(`send ${word}`), 300)
  search('a')
  send('a')
  vi.advanceTimersByTime(200)
  search('b')
  send('b')
  vi.advanceTimersByTime(200)
  expect(calls).toEqual(['send a'])
  send('c')
  vi.runAllTimers()
  expect(calls).toEqual(['send a', 'search b', 'send c'])
})

it('runs the first of several calls at once, and the others as one', () => {
  vi.useFakeTimers()
  const load = vi.fn()
  const change = pace(load, 1000)
  change()
  expect(load).toHaveBeenCalledTimes(1)
  change()
  vi.advanceTimersByTime(600)
  change()
  expect(load).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(400)
  expect(load).toHaveBeenCalledTimes(2)
  vi.advanceTimersByTime(1000)
  change()
  expect(load).toHaveBeenCalledTimes(3)
})
