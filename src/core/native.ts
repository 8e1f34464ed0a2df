import type { Router } from 'vue-router'
import type { RunMode } from './runMode'

export interface NativeSession {
  path: string
  role?: 'brand' | 'partner'
  token?: string
  userInfo?: unknown
  cleared?: boolean
}

/** Everything that the phone app does differently from a browser. */
export interface NativeServices {
  isNetworkOnline(): boolean
  persistAuthToken(token: string): void
  clearPersistedAuthToken(): void
  persistPartnerAuthToken(token: string): void
  clearPersistedPartnerAuthToken(): void
  setStatusBarTheme(colour: string, style: 'light' | 'dark'): void
  hideSplashWhenReady(): void
  initNativeShell(): Promise<void>
  /** What a signed-in app needs beyond its shell: notifications, links, the Back key. */
  initNativeApp(router: Router): Promise<void>
  /** Says once that the phone's web view is too old. */
  checkWebViewVersion(): void
  /** None where there is no secure storage to restore from: then the address decides. */
  restoreNativeSession?(): Promise<NativeSession>
  /** The side that the next start opens. */
  setNativeRole(role: RunMode): Promise<void>
  checkBiometricAvailability(): Promise<boolean>
  isBiometricEnabled(): Promise<boolean>
  setBiometricEnabled(isEnabled: boolean): Promise<void>
  /** From here the Back key leaves the app instead of returning to sign-in. */
  markNativePostLoginRoot(): void
  /** A notification that was opened before anybody had signed in, as JSON. */
  getPendingPushRoute(): string | null
  clearPendingPushRoute(): void
  resolveAndNavigate(notification: unknown, router: Router): void
  /** A provider's token from the phone's own sign-in window; none when the person gave up. */
  providerToken?(provider: 'google' | 'facebook' | 'apple', apple: object): Promise<string | undefined>
  openInAppBrowser?(url: string, title: string): Promise<unknown>
  openSystemBrowser?(url: string): Promise<unknown>
  downloadUrlToDevice?(url: string): Promise<{ savedPath: string }>
  /** Says itself how it went. */
  saveImageUrlToGallery?(url: string): Promise<unknown>
  /** Keeps a file that was made here on the phone. */
  saveFileToDevice?(name: string, data: Blob): Promise<{ savedPath: string }>
  /** Offers a file to the phone's other apps. */
  shareFile?(name: string, data: Blob): Promise<unknown>
}

const nothing = () => undefined
const nothingLater = async () => undefined

/** The browser's answers; the phone app's shell lays its own over them before the application starts. */
export const native: NativeServices = {
  isNetworkOnline: () => navigator.onLine,
  persistAuthToken: nothing,
  clearPersistedAuthToken: nothing,
  persistPartnerAuthToken: nothing,
  clearPersistedPartnerAuthToken: nothing,
  setStatusBarTheme: nothing,
  hideSplashWhenReady: nothing,
  initNativeShell: nothingLater,
  initNativeApp: nothingLater,
  checkWebViewVersion: nothing,
  setNativeRole: nothingLater,
  checkBiometricAvailability: async () => false,
  isBiometricEnabled: async () => false,
  setBiometricEnabled: nothingLater,
  markNativePostLoginRoot: nothing,
  getPendingPushRoute: () => null,
  clearPendingPushRoute: nothing,
  resolveAndNavigate: nothing,
}

/** True inside the phone app, whose web view names itself in the user agent. */
export const isNativeApp = () => /Quillanderix\/[\d.]/.test(navigator.userAgent)
export const isNativeAndroid = () => isNativeApp() && /android/i.test(navigator.userAgent)
