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
  /** None where there is no secure storage to restore from: then the address decides. */
  restoreNativeSession?(): Promise<NativeSession>
  /** A provider's token from the phone's own sign-in window; none when the person gave up. */
  providerToken?(provider: 'google' | 'facebook' | 'apple', apple: object): Promise<string | undefined>
  openInAppBrowser?(url: string, title: string): Promise<unknown>
  openSystemBrowser?(url: string): Promise<unknown>
  downloadUrlToDevice?(url: string): Promise<{ savedPath: string }>
  /** Offers a file to the phone's other apps. */
  shareFile?(name: string, data: Blob): Promise<unknown>
}

const nothing = () => undefined

/** The browser's answers; the phone app's shell lays its own over them before the application starts. */
export const native: NativeServices = {
  isNetworkOnline: () => navigator.onLine,
  persistAuthToken: nothing,
  clearPersistedAuthToken: nothing,
  persistPartnerAuthToken: nothing,
  clearPersistedPartnerAuthToken: nothing,
  setStatusBarTheme: nothing,
  hideSplashWhenReady: nothing,
  initNativeShell: async () => undefined,
}

/** True inside the phone app, whose web view names itself in the user agent. */
export const isNativeApp = () => /Quillanderix\/[\d.]/.test(navigator.userAgent)
