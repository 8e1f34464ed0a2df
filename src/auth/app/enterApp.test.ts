/*
 * Checks the order in which `enterApp` does its work after signing in. `enter` puts recording
 * functions on the shared `native` object, runs `enterApp` with an in-memory router and returns
 * the log of steps. The tests compare that log, or count how often the biometric question is
 * asked.
 */
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { type NativeServices, native } from '@/core/native'
import { setRunMode } from '@/core/runMode'
import { enterApp } from './enterApp'

const promptBiometricSetup = vi.hoisted(() => vi.fn())
vi.mock('./promptBiometricSetup', () => ({ promptBiometricSetup }))

/** Signs in on a phone; gives back, in order, what the phone was asked to do. */
async function enter(phone: Partial<NativeServices>) {
  const steps: string[] = []
  // Logs the name with its argument as JSON, so `setNativeRole('brand')` becomes `role"brand"`.
  const step = (name: string) => async (what?: unknown) => void steps.push(name + JSON.stringify(what ?? ''))
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:page?', component: { template: '<i/>' } }],
  })
  router.afterEach(({ path }) => void steps.push(path))
  // These functions stay on `native` after a test; a later call of `enter` replaces just those
  // that it names.
  Object.assign(native, {
    setNativeRole: step('role'),
    markNativePostLoginRoot: () => void steps.push('root'),
    // Logs one microtask late, so "open" can follow "services" only if `enterApp` waits for the
    // services.
    initNativeApp: () => Promise.resolve().then(() => void steps.push('services')),
    clearPendingPushRoute: () => void steps.push('taken'),
    resolveAndNavigate: step('open'),
    ...phone,
  } satisfies Partial<NativeServices>)
  // Must come before `enterApp`, which reads the running mode for the role that it stores.
  setRunMode('brand')
  await enterApp(router, '/dashboard')
  return steps
}

it('opens the notification that somebody came for once the app is ready', async () => {
  // The notification is taken out of storage before the first page opens, but opened last, when
  // the services are ready.
  expect(await enter({ getPendingPushRoute: () => '{"version":1}' })).toEqual([
    'role"brand"',
    'taken',
    '/dashboard',
    'root',
    'services',
    'open{"version":1}',
  ])
})

it('drops a notification that nobody can read', async () => {
  // The cut-off JSON makes the parser throw. It must still be cleared, and nothing may be opened
  // after "services".
  const steps = await enter({ getPendingPushRoute: () => '{version' })
  expect(steps).toContain('taken')
  expect(steps.at(-1)).toBe('services')
})

it.each([
  [true, false, 1],
  [true, true, 0],
  [false, false, 0],
])('offers biometric login where the phone has it (%s) and it is off (on: %s)', async (has, isOn, times) => {
  promptBiometricSetup.mockClear()
  await enter({ checkBiometricAvailability: async () => has, isBiometricEnabled: async () => isOn })
  // `enterApp` doesn't wait for the biometric offer, which loads its question by a dynamic import;
  // without this wait the count could be taken too early.
  await vi.dynamicImportSettled()
  expect(promptBiometricSetup).toHaveBeenCalledTimes(times)
})
