import { Capacitor } from '@capacitor/core'
import { type PushNotificationSchema, PushNotifications } from '@capacitor/push-notifications'
import { nextTick, watch } from 'vue'
import { ApiClient } from '@/core/api'
import { $i18n } from '@/core/i18n/texts'
import { refreshCounts, setBadgeCount, setUnread, unread } from './badge'
import { isAndroid, quietly, sessionToken } from './platform'
import { resolveAndNavigate } from './pushRoute'
import type { PushPayload } from './pushTarget'
import { loadAppVersion } from './shell'

/** The server counts a notice a moment after it has sent word of it. */
const COUNTED_BY_MS = 1000
const unnoticed = { skipAuthErrorToast: true, skipPending: true }

let deviceToken = ''
/** The registration for notifications of whoever is signed in; frame and sign-in share it. */
let starting: Promise<unknown> | undefined

const device = () => ({ device_token: deviceToken, platform: Capacitor.getPlatform() })

async function registerDevice() {
  const app_version = await loadAppVersion()
  if (!deviceToken || !sessionToken()) return
  await ApiClient.post(
    '/a/user/device_register',
    { ...device(), app_version, language: $i18n.locale },
    unnoticed,
  )
}

export async function unregisterPushDevice() {
  if (!deviceToken) return
  const withdrawn = device()
  deviceToken = ''
  await ApiClient.post('/a/user/device_unregister', withdrawn, unnoticed)
}

async function receive({ title, body, badge, data }: PushNotificationSchema) {
  const payload: PushPayload = data ?? {}
  const isSilent = payload.push_type === 'BADGE_SYNC' || payload.action?.type === 'refresh'
  if (sessionToken()) {
    if (!isSilent) setUnread({ ...unread(), notices: unread().notices + 1 })
    // The notification's own figure comes after ours.
    await nextTick()
    if (Number.isFinite(badge) && badge! >= 0) void setBadgeCount(badge)
    setTimeout(refreshCounts, isSilent ? 0 : COUNTED_BY_MS)
  }
  if (isSilent) return
  const popup = await quietly(import('./popup'))
  popup?.showPopup(title, body, () => resolveAndNavigate(payload))
}

/** Once for each launch. Android gets no notifications. */
export function listenToPush() {
  if (isAndroid()) return
  void Promise.allSettled([
    PushNotifications.addListener('registration', ({ value }) => {
      deviceToken = value
      void registerDevice()
    }),
    PushNotifications.addListener('pushNotificationReceived', receive),
    PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) =>
      resolveAndNavigate(notification.data ?? {}),
    ),
  ])
  watch(() => $i18n.locale, registerDevice)
  // However a session ends, the next one registers the device for itself.
  watch(sessionToken, () => (starting = undefined), { flush: 'sync' })
}

async function register() {
  let permission = await PushNotifications.checkPermissions()
  if (permission.receive === 'prompt') permission = await PushNotifications.requestPermissions()
  if (permission.receive !== 'granted') throw new Error('Notifications are not allowed')
  await PushNotifications.register()
}

/** After a refusal or a failure, the next start tries again. */
export function initPushNotifications() {
  if (!isAndroid() && sessionToken()) starting ??= register().catch(() => (starting = undefined))
}
