import { expect, it, vi } from 'vitest'
import { type RunMode, setRunMode } from '@/core/runMode'
import { type Start, buildAuthUrl } from './thirdPartySignIn'

vi.mock('@/core/toast', () => ({ toast: {} }))

it.each<[RunMode, Start, string]>([
  ['brand', {}, ''],
  ['brand', { stepKey: 'Overseas', pid: '7' }, '&step=Overseas'],
  ['partner', { stepKey: '2' }, '&HTTP_RUNNING_MODE=partner'],
  ['partner', { pid: '7' }, '&HTTP_RUNNING_MODE=partner&pid=7'],
])('%s with %o begins at …%s', (mode, start, expected) => {
  setRunMode(mode)
  const address = new URL(buildAuthUrl('google', start), location.href)
  expect(address.pathname + address.search).toBe(`/api_admin.php?a=user/google_login_auth${expected}`)
})
