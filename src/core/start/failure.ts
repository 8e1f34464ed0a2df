import { native } from '../native'
import { t } from '../texts'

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
  native.hideSplashWhenReady()
}
