import { App } from '@capacitor/app'
import { Haptics, ImpactStyle } from '@capacitor/haptics'
import { Keyboard } from '@capacitor/keyboard'
import { SplashScreen } from '@capacitor/splash-screen'
import { StatusBar, Style } from '@capacitor/status-bar'
import { initGlobalKeyboardAvoidance, setNativeKeyboardHeight } from '@/core/keyboard'
import { session } from '@/core/storage'
import { isAndroid, quietly } from './platform'
import { t } from './texts'

const MIN_CHROME_VERSION = 105
const SPLASH_FADE_MS = 300

export const loadAppVersion = async () => (await quietly(App.getInfo()))?.version ?? ''

export const onForeground = (listen: () => unknown) =>
  quietly(App.addListener('appStateChange', ({ isActive }) => isActive && listen()))

export const hapticTap = (strength: 'light' | 'medium') =>
  void quietly(Haptics.impact({ style: strength === 'light' ? ImpactStyle.Light : ImpactStyle.Medium }))

/** The tone is that of the letters. On iOS the bar lies over our white header, whatever the page. */
export function setStatusBarTheme(color: string, tone: 'light' | 'dark') {
  // The plug-in names its styles by the ground that they suit.
  void quietly(StatusBar.setStyle({ style: tone === 'light' && isAndroid() ? Style.Dark : Style.Light }))
  if (isAndroid()) void quietly(StatusBar.setBackgroundColor({ color }))
}

/** Status bar and keyboard; the page doesn't wait for either. */
export function initNativeShell() {
  if (isAndroid()) void quietly(StatusBar.setOverlaysWebView({ overlay: false }))
  setStatusBarTheme('#FFFFFF', 'dark')

  void quietly(Keyboard.setAccessoryBarVisible({ isVisible: false }))
  initGlobalKeyboardAvoidance()
  void quietly(
    Keyboard.addListener('keyboardWillShow', (info) => setNativeKeyboardHeight(info.keyboardHeight)),
  )
  void quietly(Keyboard.addListener('keyboardWillHide', () => setNativeKeyboardHeight(0)))
}

/** Waits until the page is drawn. A hidden page draws no frames, so the splash stays until somebody is back. */
export async function hideSplashWhenReady() {
  for (let frames = 0; frames < 3; frames++) await new Promise(requestAnimationFrame)
  await quietly(SplashScreen.hide({ fadeOutDuration: isAndroid() ? 0 : SPLASH_FADE_MS }))
}

const getChromeVersionFromUA = () => Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1])

export async function checkWebViewVersion() {
  const version = getChromeVersionFromUA()
  const isOutdated = isAndroid() && version < MIN_CHROME_VERSION
  if (!isOutdated || session.read('qx_webview_version_warned')) return
  session.write('qx_webview_version_warned', '1')
  const dialogs = await quietly(import('@/shared/dialogs/ask'))
  await dialogs?.ask({
    title: t('APP_WEBVIEW_OUTDATED_TITLE'),
    text: t('APP_WEBVIEW_OUTDATED', { version }),
    button: t('APP_WEBVIEW_OUTDATED_OK'),
    cancel: false,
    outlastsPage: true,
  })
}
