import { App } from '@capacitor/app'
import type { Router } from 'vue-router'
import { $bus } from '@/core/bus'
import { leadsToSignIn, leavesApp } from './backRules'
import { isAndroid, quietly, sessionToken } from './platform'

const minimise = () => void quietly(App.minimizeApp())

/** Marks the open page as the first after signing in: there Back leaves the app. The router's own state stays. */
export function markNativePostLoginRoot() {
  if (isAndroid()) history.replaceState({ ...history.state, qxNativeAppRoot: true }, '')
}

export function installNativeAuthBackGuard(router: Router) {
  if (!isAndroid()) return
  router.beforeEach((to, from) => {
    if (!sessionToken() || !leadsToSignIn(to.name, from.name)) return
    minimise()
    return false
  })
}

export function initBackButton(router: Router) {
  async function goBack({ canGoBack }: { canGoBack?: boolean }) {
    // It comes with the frame's code, which the start doesn't wait for.
    const overlays = await quietly(import('@/shared/dialogs/useOverlay'))
    if (overlays?.closeTopmostOverlay()) return
    const press = { isHandled: false }
    $bus.emit('native-back', press)
    if (press.isHandled) return
    const isRoot = Boolean(history.state?.qxNativeAppRoot)
    if (leavesApp({ page: router.currentRoute.value.name, isRoot, canGoBack })) minimise()
    else router.back()
  }
  void quietly(App.addListener('backButton', goBack))
}
