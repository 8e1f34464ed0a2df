import { native } from '@/core/native'
import { ask } from '@/shared/dialogs/ask'
import { t } from './texts'

/** Asks while the first page opens, so the question outlasts the change of page. */
export async function promptBiometricSetup() {
  const isWanted = await ask({
    title: t('APP_BIOMETRIC_TITLE'),
    text: t('APP_BIOMETRIC_CONTENT'),
    button: t('APP_BIOMETRIC_OK'),
    cancel: t('APP_BIOMETRIC_CANCEL'),
    outlastsPage: true,
  })
  if (isWanted) await native.setBiometricEnabled(true)
}
