import { ElNotification } from 'element-plus/es/components/notification/index.mjs'
import 'element-plus/es/components/notification/style/css'
import { t } from './texts'

const SHOWN_MS = 4500

/** A notification that arrives while the app is open. */
export function showPopup(title: string | undefined, message = '', open: () => unknown) {
  const popup = ElNotification({
    title: title || t('APP_NOTIFICATION'),
    message,
    duration: SHOWN_MS,
    // Below the header, and so below the phone's own bar.
    offset: document.querySelector('.qx-phonehead')?.getBoundingClientRect().bottom,
    onClick() {
      popup.close()
      open()
    },
  })
}
