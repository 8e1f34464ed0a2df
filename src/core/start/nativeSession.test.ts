import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { native, type NativeSession } from '../native'
import { useBrandStore } from '../session/brandStore'
import { openNativeSession } from './nativeSession'

beforeEach(() => {
  localStorage.setItem('auth_token', 'copy')
  setActivePinia(createPinia())
})

const account = {
  user: { uid: 1, is_main: 0 },
  merchant: { id: 7, currency: { sign: '€' }, timezone: '' },
  permissions: 'view_reports_menu',
}

it.each<[string, Partial<NativeSession>, string, boolean]>([
  ['a restored session', { token: 'kept', userInfo: account }, 'kept', false],
  ['a refused fingerprint', {}, '', false],
  ['an ended session', { cleared: true }, '', true],
])('%s', (_, session, token, isForgottenOnDevice) => {
  const forget = vi.spyOn(native, 'clearPersistedAuthToken')
  openNativeSession({ path: '/brand/login', role: 'brand', ...session })
  expect(useBrandStore().token).toBe(token)
  expect(localStorage.getItem('auth_token')).toBe(token || null)
  expect(forget).toHaveBeenCalledTimes(isForgottenOnDevice ? 1 : 0)
})
