/*
 * Settles the platform, the session and the run mode, then loads the routes of that mode alone and
 * mounts the app. The order matters: the mode comes from the address or the restored path, and the
 * routes, the router and the landing page depend on it. An address that has to be left, or an
 * entry link that takes over, ends the start before anything is mounted.
 */
import './core/olderBrowsers'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './app.vue'
import { applyPlatform, isSecondLevelHost } from './core/hosts'
import { chooseLang, setLang } from './core/i18n/languages'
import { languagePackLoader } from './core/language/packs'
import { $i18n } from './core/i18n/texts'
import { isNativeApp, native } from './core/native'
import { createAppRouter } from './core/router'
import { fetchAhead } from './core/router/fetchAhead'
import { landingPage } from './core/router/landing'
import { setRunMode } from './core/runMode'
import { useBrandStore } from './core/session/brandStore'
import { WEB_ANALYTICS } from './core/settings'
import { entryOf } from './core/start/entry'
import { followEntryLink } from './core/start/entryLink'
import { showStartFailure } from './core/start/failure'
import { offerBrandInUse } from './core/start/offerBrand'
import { renewSession } from './core/start/renewSession'
import '@/shared/look/base.css'

/**
 * Functions, so that only the table of the running mode is fetched.
 */
const tables = { brand: () => import('./routes.brand'), partner: () => import('./routes.partner') }

async function start() {
  // The shell puts its bridge there before the page runs.
  if (isNativeApp() && 'Capacitor' in window) (await import('./app/native')).installNativeServices()
  applyPlatform()
  const app = createApp(App).use(createPinia())

  // A native start at a deeper address, such as /chat, restores nothing and keeps that address.
  const isAppStart = isNativeApp() && ['/', '/index.html'].includes(location.pathname)
  const restored = isAppStart ? await native.restoreNativeSession?.() : undefined
  if (restored) (await import('./core/start/nativeSession')).openNativeSession(restored)

  const entry = entryOf(restored?.path ?? location.pathname)
  if ('leaveFor' in entry) return location.assign(entry.leaveFor)
  setRunMode(entry.mode)

  if (entry.mode === 'partner') {
    if (await followEntryLink()) return
  } else {
    setLang(chooseLang())
    offerBrandInUse()
  }
  renewSession()
  if (isSecondLevelHost()) $i18n.setOverrides((await import('./core/i18n/siblingTexts')).siblingTextOverrides)
  void languagePackLoader()

  const { routes } = await tables[entry.mode]()
  const router = createAppRouter(entry.mode, routes)
  // A restored brand session with a token lands by its permissions, another restored one at its
  // own path.
  const isBrandBack = entry.mode === 'brand' && restored?.token
  if (isBrandBack) await router.replace(landingPage(router, useBrandStore().userPermission))
  else if (restored) await router.replace(restored.path)
  app.use(router).mount('#app')
  // Passed twice, so that a first navigation that fails hides the splash as well.
  router.isReady().then(native.hideSplashWhenReady, native.hideSplashWhenReady)
  fetchAhead(router)
  if (WEB_ANALYTICS.script && WEB_ANALYTICS.id && !isNativeApp())
    void import('./core/start/visits').then(({ countVisit }) => countVisit()).catch(() => undefined)
}

start().catch(showStartFailure)
