import { t } from '../texts'

interface Shell {
  Capacitor?: { nativePromise(plugin: string, method: string, options: object): Promise<unknown> }
}

/** The last resort where no screen can be drawn: say so, and offer to begin again. */
export function showStartFailure(error: unknown) {
  console.error(error)
  const button = Object.assign(document.createElement('button'), {
    className: 'el-button el-button--primary',
    textContent: t('START_RELOAD'),
    onclick: () => location.reload(),
  })
  const box = Object.assign(document.createElement('main'), {
    className: 'qx-state state-page',
    role: 'alert',
  })
  box.append(Object.assign(document.createElement('h1'), { textContent: t('START_FAILED') }), button)
  document.querySelector('#app')?.replaceChildren(box)
  // The phone app's shell is asked directly: our side of its bridge may be what failed to load.
  ;(window as Shell).Capacitor?.nativePromise('SplashScreen', 'hide', {}).catch(console.error)
}
