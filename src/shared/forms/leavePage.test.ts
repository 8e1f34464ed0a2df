import { expect, it, vi } from 'vitest'
import { freePage, guards, mayLeavePage } from './leavePage'

it('asks nothing after sending, however often one clicks, until more is typed', async () => {
  const ask = vi.fn(async () => false)
  guards.add({ hasLoss: () => true, ask })
  freePage()
  for (const act of ['pointerdown', 'keydown']) dispatchEvent(new Event(act))
  expect(await mayLeavePage()).toBe(true)
  dispatchEvent(new Event('input'))
  expect(await mayLeavePage()).toBe(false)
  expect(ask).toHaveBeenCalledOnce()
})
