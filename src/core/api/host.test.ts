import { beforeEach, expect, it, vi } from 'vitest'

const primary = 'https://app.example.com'
const standIn = 'https://fallback.example.com'

vi.mock('../settings', () => ({
  API_FALLBACK_HOST: 'app.example.com',
  API_HOST_FALLBACK: 'https://fallback.example.com',
  APP_CONFIG: { API_HOST: 'https://app.example.com' },
}))

let isReachable = true
const probes: string[] = []

beforeEach(() => {
  vi.resetModules()
  vi.useFakeTimers()
  localStorage.clear()
  location.href = `${primary}/brand/dashboard`
  isReachable = true
  probes.length = 0
  vi.stubGlobal('fetch', async (origin: string, { signal }: RequestInit) => {
    probes.push(origin)
    if (!isReachable) await new Promise((_, reject) => signal!.addEventListener('abort', reject))
    return new Response()
  })
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => {
    const controller = new AbortController()
    setTimeout(() => controller.abort(), ms)
    return controller.signal
  })
})

it('goes to the stand-in after 2.5 s without an answer, at once on the next page, and back when it can', async () => {
  isReachable = false
  const page = await import('./host')
  const base = Promise.all([page.resolveApiBase(), page.resolveApiBase()])
  await vi.advanceTimersByTimeAsync(2500)
  expect(await base).toEqual([standIn, standIn])
  expect(probes).toHaveLength(1)

  vi.resetModules()
  isReachable = true
  const nextPage = await import('./host')
  expect(await nextPage.resolveApiBase()).toBe(standIn)
  await vi.runAllTimersAsync()
  expect(await nextPage.resolveApiBase()).toBe(primary)
  expect(localStorage.getItem('qx_api_host')).toBeNull()
})

it('probes nothing on any other page host', async () => {
  location.href = 'https://app.example.org/brand/dashboard'
  const { resolveApiBase } = await import('./host')
  expect(await resolveApiBase()).toBe(primary)
  expect(probes).toEqual([])
})

it.each([
  [`${primary}/api_admin.php?a=x/y`, `${standIn}/api_admin.php?a=x/y`],
  [`${primary}/a/x/y`, `${primary}/a/x/y`],
  ['https://other.example.com/api.php', 'https://other.example.com/api.php'],
  ['/a/x/y', '/a/x/y'],
])('%s is asked for at %s', async (given, expected) => {
  const { rewriteForBase } = await import('./host')
  expect(rewriteForBase(given, standIn)).toBe(expected)
})
