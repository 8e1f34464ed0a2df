/*
 * Clicks the confirm button of a real message box to see how often a question runs its `work`.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { ask } from './ask'

it('works again after a failure, but no more once it has worked, while the question fades', async () => {
  const work = vi.fn<() => Promise<boolean>>().mockResolvedValueOnce(false).mockResolvedValue(true)
  const answer = ask({ title: 'Add the task?', button: 'Add', work })
  await flushPromises()
  const button = document.querySelector<HTMLElement>('.el-message-box .el-button--primary')!
  // The first press fails, the second works, and the third meets a busy button, so the count stays
  // at 2.
  for (const times of [1, 2, 2]) {
    button.click()
    await flushPromises()
    expect(work).toHaveBeenCalledTimes(times)
  }
  expect(await answer).toBe(true)
})
