import type { Router } from 'vue-router'
import { native } from '@/core/native'
import type { PageLocation } from '@/core/pages/pageNames'
import { RUNNING_MODE, type RunMode } from '@/core/runMode'

async function offerBiometrics() {
  if (!(await native.checkBiometricAvailability()) || (await native.isBiometricEnabled())) return
  const { promptBiometricSetup } = await import('./promptBiometricSetup')
  await promptBiometricSetup()
}

function takeNotification(): object | undefined {
  const notification = native.getPendingPushRoute()
  if (!notification) return
  native.clearPendingPushRoute()
  try {
    return JSON.parse(notification)
  } catch {
    // Nothing that could be opened.
  }
}

/** From signing in to the first page of the phone app, and to the notification that somebody came for. */
export async function enterApp(router: Router, firstPage: PageLocation) {
  // A phone that keeps nothing still lets one in, for this once.
  await native.setNativeRole(RUNNING_MODE as RunMode).catch(() => undefined)
  offerBiometrics().catch(() => undefined)
  const notification = takeNotification()
  await router.push(firstPage)
  native.markNativePostLoginRoot()
  await native.initNativeApp(router)
  if (notification) native.resolveAndNavigate(notification)
}
