/*
 * Checks the two ways of `exportByAddress`: a browser is sent to the address, while the phone app
 * fetches the file and saves it. Toasts are mocked and the running mode is fixed, so the tests can
 * compare messages and the address exactly.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { done, failed } from '@/core/answer'
import { ApiClient } from '@/core/api'
import { native } from '@/core/native'
import { toast } from '@/core/toast'
import { exportByAddress } from './exports'

vi.mock('@/core/toast', () => ({
  toast: { close: vi.fn(), info: vi.fn(), success: vi.fn(), error: vi.fn() },
}))
// Only the mode is replaced; the module's other exports stay real.
vi.mock(import('@/core/runMode'), async (original) => ({
  ...(await original()),
  RUNNING_MODE: 'partner' as const,
}))
afterEach(() => {
  vi.restoreAllMocks()
  // The function is assigned by hand, not spied on, so restoring the mocks would leave it on
  // `native` for later tests.
  delete native.saveFileToDevice
})

const url = '/api_admin.php?a=reports/transaction'

test('a browser follows the address, which names the side and holds the query', async () => {
  const assign = vi.spyOn(location, 'assign').mockImplementation(() => {})
  await exportByAddress(url, { type: ['a', 'b&c'], tag: '', m_id: undefined }, 'transactions')
  const { origin, searchParams } = new URL(assign.mock.lastCall![0])
  expect(origin).toBe(location.origin)
  // An empty value stays in the query and an undefined one is left out; `b&c` has to be encoded to
  // come back as one value.
  expect([...searchParams].map((pair) => pair.join('='))).toEqual([
    'a=reports/transaction',
    'type[]=a',
    'type[]=b&c',
    'tag=',
    'HTTP_RUNNING_MODE=partner',
  ])
})

test('the phone app saves the file, and never a refusal; every end replaces the toast that waits', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Quillanderix/1.0')
  const save = (native.saveFileToDevice = vi.fn().mockResolvedValue({ savedPath: 'Downloads' }))
  const getFile = vi.spyOn(ApiClient, 'getFile').mockResolvedValue(done({ blob: new Blob(['a']), name: '' }))
  // The key of the "Loading" toast, which has a duration of 0 and waits for a toast with the same
  // key.
  const replacing = expect.objectContaining({ key: 'export' })

  await exportByAddress(url, {}, 'payments', 'csv')
  expect(save).toHaveBeenCalledWith(expect.stringMatching(/^payments_\d+\.csv$/), expect.any(Blob))
  expect(toast.success).toHaveBeenLastCalledWith(expect.stringContaining('saved to Downloads'), replacing)

  // `keepFile` catches what saving throws, so the export itself doesn't reject.
  save.mockRejectedValue(new Error('full'))
  await exportByAddress(url, {}, 'payments')
  expect(toast.error).toHaveBeenLastCalledWith('Download failed', replacing)

  getFile.mockResolvedValue(failed('refused', 'No right'))
  await exportByAddress(url, {}, 'payments')
  expect(toast.error).toHaveBeenLastCalledWith('No right', replacing)
  // Two files came, one saved and one failed to; the refusal returned before `keepFile`.
  expect(save).toHaveBeenCalledTimes(2)
})
