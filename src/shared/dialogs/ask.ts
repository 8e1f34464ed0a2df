import { ElMessageBox } from 'element-plus/es/components/message-box/index.mjs'
import 'element-plus/es/components/message-box/style/css'
import { watch } from 'vue'
import { currentRoute } from '@/core/pages/current'
import { acquireScrollLock, releaseScrollLock } from '@/core/scrollLock'
import './ask.css'
import { t } from './texts'

interface Question {
  /** Asks: "Remove 3 partners?" */
  title: string
  text?: string
  /** Answers with the same verb: "Remove". */
  button: string
  /** False where it only informs. */
  cancel?: string | false
  /** For what can't be undone. */
  danger?: boolean
  /** Stays when the page behind it changes. */
  outlastsPage?: boolean
  /** Taken back, as a no, once this no longer holds. */
  whilst?: () => unknown
  /** Done on a yes. The question stays, busy, until this says that it worked. */
  work?: () => Promise<boolean | undefined>
}

/** Ask, then go on: `if (await ask({ title, button })) …`. Leaving the page is a no. */
export function ask({
  title,
  text = '',
  button,
  cancel = t('COMMON_CANCEL'),
  danger = false,
  outlastsPage = false,
  whilst = () => true,
  work,
}: Question) {
  acquireScrollLock()
  return new Promise<boolean>((resolve) => {
    function answer(isYes: boolean) {
      stopWatching()
      releaseScrollLock()
      resolve(isYes)
    }
    const stopWatching = watch([() => !outlastsPage && currentRoute()?.path, () => Boolean(whilst())], () => {
      ElMessageBox.close()
      answer(false)
    })
    ElMessageBox.confirm(text, title, {
      confirmButtonText: button,
      confirmButtonType: danger ? 'danger' : 'primary',
      cancelButtonText: cancel || '',
      showCancelButton: Boolean(cancel),
      autofocus: !danger,
      lockScroll: false,
      async beforeClose(action, box, close) {
        if (box.confirmButtonLoading) return
        if (action !== 'confirm' || !work) return close()
        box.confirmButtonLoading = true
        // Once it has worked, the button stays busy: it can still be pressed while the question fades.
        if (await work()) close()
        else box.confirmButtonLoading = false
      },
    }).then(
      () => answer(true),
      () => answer(false),
    )
  })
}

let discarding: Promise<boolean> | undefined

/**
 * The one question before typed input is thrown away: `if (await askDiscard(() => form.changed)) …`.
 * With nothing at risk it is a yes at once. It goes by itself when that changes, as after a late answer.
 */
export async function askDiscard(isAtRisk: () => unknown = () => true) {
  if (!isAtRisk()) return true
  // Whoever asks meanwhile gets the same answer.
  discarding ??= ask({
    title: t('CAMP_TASK_KEY8'),
    button: t('COMMON_DISCARD'),
    danger: true,
    whilst: isAtRisk,
  }).finally(() => (discarding = undefined))
  return discarding
}
