/*
 * Gathers what the phone does for the app in one object and lays it over the shared `native`,
 * through which callers reach it. `installNativeServices` has to run before they do, as until then
 * `native` answers with what it held before. `initNativeApp` comes later, since it needs the
 * router, and hooks up links, Back, the badge and push.
 */
import { Clipboard } from '@capacitor/clipboard'
import { Capacitor } from '@capacitor/core'
import { Share } from '@capacitor/share'
import { effectScope } from 'vue'
import type { Router } from 'vue-router'
import { type NativeServices, native } from '@/core/native'
import { initBackButton, installNativeAuthBackGuard, markNativePostLoginRoot } from './backButton'
import { followUnread, setBadgeCount } from './badge'
import { checkBiometricAvailability, isBiometricEnabled, setBiometricEnabled } from './biometrics'
import { pickFromGallery, takePhoto, uploadDataUrl } from './camera'
import { downloadUrlToDevice, saveFileToDevice, shareFile } from './deviceFileSave'
import { createImageLongPressHandlers, saveImageUrlToGallery } from './galleryImageSave'
import { installNativeLinkInterception, openInAppBrowser, openSystemBrowser } from './links'
import { GoogleAuth, providerToken } from './nativeSignInPlugins'
import { initPushNotifications, listenToPush, unregisterPushDevice } from './push'
import { clearPendingPushRoute, getPendingPushRoute, resolveAndNavigate } from './pushRoute'
import {
  AUTH_TOKEN_KEY,
  NATIVE_ROLE_KEY,
  PARTNER_AUTH_TOKEN_KEY,
  persistToken,
  secureRemove,
  secureSet,
} from './secureStorage'
import { restoreNativeSession } from './session'
import {
  checkWebViewVersion,
  hapticTap,
  hideSplashWhenReady,
  initNativeShell,
  setStatusBarTheme,
} from './shell'
import { t } from './texts'

/**
 * When this runs out the work isn't cancelled, only no longer waited for.
 */
const SIGN_OUT_MS = 3000

/**
 * Kept for the life of the module, because `initNativeApp` may be called again: a second set of
 * listeners would answer one press of Back twice.
 */
let isListening = false

/** Doesn't wait for the answer to the phone's question about notifications. */
async function initNativeApp(router: Router) {
  void checkWebViewVersion()
  if (!isListening) {
    isListening = true
    installNativeLinkInterception()
    installNativeAuthBackGuard(router)
    initBackButton(router)
    // They outlive the frame that calls this.
    effectScope(true).run(() => {
      followUnread()
      listenToPush()
    })
  }
  // Stands outside the condition, so it runs at each call and not just at the first.
  initPushNotifications()
}

/** Nobody stays signed in because the connection is bad: signing out waits only so long. */
const leaveDevice = () =>
  Promise.race([
    Promise.allSettled([unregisterPushDevice(), setBadgeCount(0), GoogleAuth.signOut()]),
    new Promise((resolve) => setTimeout(resolve, SIGN_OUT_MS)),
  ])

/**
 * `Required` lets the type check report a service that has no entry here. `isNetworkOnline` is
 * left out, so `native` keeps its own.
 */
const services: Required<Omit<NativeServices, 'isNetworkOnline'>> = {
  // Each role's token has its own key, so clearing one leaves the other.
  persistAuthToken: (token) => persistToken(AUTH_TOKEN_KEY, token),
  clearPersistedAuthToken: () => secureRemove(AUTH_TOKEN_KEY),
  persistPartnerAuthToken: (token) => persistToken(PARTNER_AUTH_TOKEN_KEY, token),
  clearPersistedPartnerAuthToken: () => secureRemove(PARTNER_AUTH_TOKEN_KEY),
  setNativeRole: (role) => secureSet(NATIVE_ROLE_KEY, role),
  restoreNativeSession,
  checkBiometricAvailability,
  isBiometricEnabled,
  setBiometricEnabled,
  providerToken,
  leaveDevice,

  initNativeApp,
  setStatusBarTheme,
  hideSplashWhenReady,
  checkWebViewVersion,
  markNativePostLoginRoot,
  hapticTap,

  getPendingPushRoute,
  clearPendingPushRoute,
  resolveAndNavigate,

  openInAppBrowser,
  openSystemBrowser,
  nativeCopy: (string) => Clipboard.write({ string }),
  // With `||` an empty title gets the general one too, which `??` would let through.
  nativeShare: (shared) => Share.share({ ...shared, dialogTitle: shared.title || t('APP_SHARE_TITLE') }),
  downloadUrlToDevice,
  saveFileToDevice,
  shareFile,
  saveImageUrlToGallery,
  createImageLongPressHandlers,
  takePhoto,
  pickFromGallery,
  uploadDataUrl,
}

/** Lays the phone's answers over the browser's. Without a shell the plug-ins would keep tokens in the clear. */
export function installNativeServices() {
  if (!Capacitor.isNativePlatform()) return
  // Changes the object in place, so modules that have already imported `native` see the new
  // services; a function taken out of it earlier stays the old one.
  Object.assign(native, services)
  initNativeShell()
}
