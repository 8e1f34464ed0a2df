/*
 * Keeps the native side of the app in the test's own process and ties it to the page. `install`
 * exposes `askShell` and adds `playBridge` to each load; a plugin call is then logged, refused or
 * answered from `answers`. `send` takes the other way and raises an event in the page. Tests steer
 * the phone through `refused`, `identity` and the events, and read back its store, files, badge
 * and calls. The `phone` fixture installs it before the test's first step.
 */
import type { Page } from '@playwright/test'
import { test as base } from '../support/world'
import { type Platform, type ShellWindow, playBridge } from './bridge'

type Options = Record<string, string>

export const userAgents = {
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) Quillanderix/2.4.0',
  android: 'Mozilla/5.0 (Linux; Android 15) Chrome/140.0 Quillanderix/2.4.0',
}

// prettier-ignore
const justDone = [
  'App.minimizeApp', 'Badge.clear', 'BiometricAuthNative.internalAuthenticate', 'Browser.open', 'Clipboard.write',
  'GoogleAuth.signOut', 'Haptics.impact', 'InAppBrowser.openInWebView', 'Keyboard.setAccessoryBarVisible',
  'PushNotifications.removeAllDeliveredNotifications', 'SplashScreen.hide', 'StatusBar.setBackgroundColor',
  'StatusBar.setOverlaysWebView', 'StatusBar.setStyle',
]

/** Stands in for the phone app's native shell. It lives outside the page, so what it keeps outlasts a restart. */
export class Phone {
  /**
   * Keys carry the prefix "capacitor-storage_", which `keeps` adds by itself.
   */
  readonly secure = new Map<string, string>()
  /** By place, such as "DOCUMENTS/Quillanderix/a.csv", "Downloads/a.csv" or "Album Quillanderix/a.png". */
  readonly files = new Map<string, Buffer>()
  /** Calls that fail, with their words. */
  readonly refused = new Map<string, string>()
  badge = 0
  /** What the providers give as a token: the local back end takes the identity's address. */
  identity = 'hello@theslowkitchen.example'
  private log: [call: string, options: Options][] = []
  /**
   * Turns to "granted" at the first request and stays so, over restarts too.
   */
  private permission = 'prompt'

  /**
   * The keys are also the list of plugin methods the page gets to see, so a call that the app
   * needs must have an entry here. Entries written out come after those of `justDone` and would
   * win over them.
   */
  private readonly answers: Record<string, (options: Options) => unknown> = {
    ...Object.fromEntries(justDone.map((call) => [call, () => undefined])),
    'App.getInfo': () => ({ version: '2.4.0' }),
    'Badge.set': ({ count }) => void (this.badge = Number(count)),
    'BiometricAuthNative.checkBiometry': () => ({ isAvailable: true }),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: this.secure.get(prefixedKey!) ?? null }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => void this.secure.set(prefixedKey!, data!),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) => ({ success: this.secure.delete(prefixedKey!) }),
    'PushNotifications.checkPermissions': () => ({ receive: this.permission }),
    'PushNotifications.requestPermissions': () => ({ receive: (this.permission = 'granted') }),
    'PushNotifications.register': () => this.send('registration', { value: 'this-phone' }),
    'Filesystem.writeFile': ({ directory, path, data }) => {
      // The data arrives as base64 and is kept decoded, so a test can read the file's real
      // content.
      this.files.set(`${directory}/${path}`, Buffer.from(data!, 'base64'))
      return { uri: `${directory}/${path}` }
    },
    'Filesystem.deleteFile': ({ directory, path }) => void this.files.delete(`${directory}/${path}`),
    'Filesystem.readdir': ({ directory, path }) => ({
      files: this.places()
        .filter((place) => place.startsWith(`${directory}/${path}/`))
        .map((place) => ({ name: place.split('/').pop() })),
    }),
    'MediaStore.saveToDownloads': ({ path, filename }) => this.copy(path!, `Downloads/${filename}`),
    'MediaStore.savePicture': ({ path, filename, album }) => this.copy(path!, `Album ${album}/${filename}`),
    'Share.share': () => ({ activityType: 'com.apple.UIKit.activity.SaveToCameraRoll' }),
    'GoogleAuth.signIn': () => ({ authentication: { idToken: this.identity } }),
    'FacebookLogin.login': () => ({ accessToken: { token: this.identity } }),
    'SignInWithApple.authorize': () => ({ response: { identityToken: this.identity } }),
  }

  constructor(private readonly page: Page) {}

  async install(platform: Platform) {
    // Both the function and the script outlast navigation, so one call before the first page is
    // enough. Installing twice on one page would fail, as the name is taken.
    await this.page.exposeFunction('askShell', (call: string, options: Options) => {
      // Logged before the refusal is looked up, so refused calls count as well.
      this.log.push([call, options])
      if (this.refused.has(call)) throw new Error(this.refused.get(call))
      return this.answers[call]!(options)
    })
    await this.page.addInitScript(playBridge, { platform, calls: Object.keys(this.answers) })
  }

  /** The options of each such call since the last start. */
  calls = (call: string) => this.log.filter(([name]) => name === call).map(([, options]) => options)
  /**
   * In the order of first saving, so `places()[1]` is the second file.
   */
  places = () => [...this.files.keys()]
  keeps = (key: string) => this.secure.has(`capacitor-storage_${key}`)

  /**
   * Needs a page loaded with the bridge; on one without it `tellPage` does not exist.
   */
  send(event: string, news: object = {}) {
    return this.page.evaluate((told) => (window as unknown as ShellWindow).tellPage(told.event, told.news), {
      event,
      news,
    })
  }
  back = () => this.send('backButton', { canGoBack: true })
  tapNotification = (data: object) => this.send('pushNotificationActionPerformed', { notification: { data } })

  async restart() {
    // Leaves the old page before the log is emptied, so that its late calls are not counted for
    // the new start.
    await this.page.goto('about:blank')
    this.log = []
    await this.page.goto('/')
  }

  private copy(from: string, to: string) {
    // `from` is a place as `writeFile` returned it in `uri`; the source stays where it is.
    this.files.set(to, this.files.get(from)!)
  }
}

/** The user agent says which phone it is: `test.use({ userAgent: userAgents.ios })`. */
export const test = base.extend<{ phone: Phone }>({
  phone: async ({ page, userAgent }, use) => {
    const phone = new Phone(page)
    // Compares the whole text, so any user agent other than `userAgents.ios` makes an Android
    // phone.
    await phone.install(userAgent === userAgents.ios ? 'ios' : 'android')
    await use(phone)
  },
})
