import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { createLine, quietly } from './platform'

export const AUTH_TOKEN_KEY = 'auth_token'
export const PARTNER_AUTH_TOKEN_KEY = 'partner_auth_token'
export const NATIVE_ROLE_KEY = 'native_role'
export const BIOMETRIC_ENABLED_KEY = 'biometric_enabled'

/** Signing in removes the old token and stores the new one in one breath: the order must hold. */
const inTurn = createLine()

export const secureSet = (key: string, value: string) => inTurn(() => SecureStorage.set(key, value))
export const secureRemove = (key: string) => quietly(inTurn(() => SecureStorage.remove(key)))

/** What can't be read counts as not stored. */
export async function secureGet(key: string) {
  const value = await quietly(inTurn(() => SecureStorage.get(key, false)))
  return value == null ? null : String(value)
}

/** Where this fails, the cookie still carries the session until the app is closed. */
export function persistToken(key: string, token: string) {
  if (token) void quietly(secureSet(key, token))
}
