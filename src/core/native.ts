import type { Router } from 'vue-router'
import type { Answer } from './answer'
import type { RunMode } from './runMode'

export interface NativeSession {
  path: string
  role?: 'brand' | 'partner'
  token?: string
  userInfo?: unknown
  cleared?: boolean
}

export type AppleRequest = Record<'clientId' | 'scope' | 'redirectURI' | 'state', string>

/** Everything that the phone app does differently from a browser. */
export interface NativeServices {
  isNetworkOnline(): boolean
  persistAuthToken(token: string): void
  clearPersistedAuthToken(): void
  persistPartnerAuthToken(token: string): void
  clearPersistedPartnerAuthToken(): void
  setStatusBarTheme(colour: string, style: 'light' | 'dark'): void
  hideSplashWhenReady(): void
  /** What a signed-in app needs beyond its shell: notifications, the badge, the Back key. */
  initNativeApp(router: Router): Promise<void>
  /** Says once that the phone's web view is too old. */
  checkWebViewVersion(): void
  /** Missing where there is no secure storage to restore from: then the address says what opens. */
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
  resolveAndNavigate(notification: object): void
  /** A provider's token from the phone's own sign-in window; none when the person gave up. */
  providerToken?(provider: 'google' | 'facebook' | 'apple', apple: AppleRequest): Promise<string | undefined>
  /** Before signing out: withdraws the device, clears the badge and leaves Google. It neither fails nor takes long. */
  leaveDevice?(): Promise<unknown>
  hapticTap?(strength: 'light' | 'medium'): void
  nativeCopy?(text: string): Promise<void>
  nativeShare?(shared: { title?: string; text?: string; url?: string }): Promise<unknown>
  openInAppBrowser?(url: string, title: string): Promise<unknown>
  openSystemBrowser?(url: string): Promise<unknown>
  downloadUrlToDevice?(url: string): Promise<{ savedPath: string }>
  /** Says itself how it went. */
  saveImageUrlToGallery?(url: string): Promise<unknown>
  /** To be bound to a picture, which a long press then offers to save. */
  createImageLongPressHandlers?(url: string): object
  /** Both give a data URL; giving up is a failure. */
  takePhoto?(): Promise<string | null>
  pickFromGallery?(): Promise<string | null>
  uploadDataUrl?(dataUrl: string, address: string): Promise<Answer<unknown>>
  /** Keeps a file that was made here on the phone. */
  saveFileToDevice?(name: string, data: Blob): Promise<{ savedPath: string }>
  /** Offers a file to the phone's other apps. */
  shareFile?(name: string, data: Blob): Promise<unknown>
}

const nothing = () => undefined
const nothingLater = async () => undefined

/** The browser's answers; in the phone app `app/native` lays its own over them before all else. */
export const native: NativeServices = {
  isNetworkOnline: () => navigator.onLine,
  persistAuthToken: nothing,
  clearPersistedAuthToken: nothing,
  persistPartnerAuthToken: nothing,
  clearPersistedPartnerAuthToken: nothing,
  setStatusBarTheme: nothing,
  hideSplashWhenReady: nothing,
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
