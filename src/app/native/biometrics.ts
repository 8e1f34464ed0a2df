/*
 * Turns the biometric plug-in's answers into plain yes or no: a check that yields nothing means
 * unavailable, and a prompt that fails or is refused gives false instead of throwing. Switching
 * off removes the stored "1", so a missing entry means off.
 */
import { BiometricAuth } from '@aparajita/capacitor-biometric-auth'
import { quietly } from './platform'
import { BIOMETRIC_ENABLED_KEY, secureGet, secureRemove, secureSet } from './secureStorage'
import { t } from './texts'

export const checkBiometricAvailability = async () =>
  Boolean((await quietly(BiometricAuth.checkBiometry()))?.isAvailable)

export const isBiometricEnabled = async () => (await secureGet(BIOMETRIC_ENABLED_KEY)) === '1'

export async function setBiometricEnabled(isEnabled: boolean) {
  await (isEnabled ? secureSet(BIOMETRIC_ENABLED_KEY, '1') : secureRemove(BIOMETRIC_ENABLED_KEY))
}

export function authenticateWithBiometric() {
  const reason = t('APP_BIOMETRIC_REASON')
  return BiometricAuth.authenticate({ reason, androidTitle: reason }).then(
    () => true,
    () => false,
  )
}
