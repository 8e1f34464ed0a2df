/*
 * Changes the e-mail address and password of an account and switches its two-factor login.
 * Sub-users have their own addresses for the password requests, so callers must say which kind of
 * account is signed in.
 */
import { ApiClient } from '@/core/api'

const action = (name: string) => `/api_admin.php?a=${name}`

/** The address changes once the mailed link is followed. */
export const updateEmail = (email: string, confirm_email: string) =>
  ApiClient.post(action('user/update_email'), { email, confirm_email })

/**
 * One body serves both addresses: `password` repeats the entry for a sub-user and is null
 * otherwise.
 */
export const checkPassword = (pwd: string, isSubUser: boolean) =>
  ApiClient.post(action(isSubUser ? 'sub_account/validate_password' : 'user/check_current_login_pwd'), {
    pwd,
    password: isSubUser ? pwd : null,
  })

/**
 * The new password and its repetition go out under two names each, whichever address is used.
 */
export const savePassword = (
  { oldpw, newpw, renewpw }: Record<'oldpw' | 'newpw' | 'renewpw', string>,
  isSubUser: boolean,
) =>
  ApiClient.post(action(isSubUser ? 'sub_account/edit_from_sub_account' : 'user/save_account_password'), {
    oldpw,
    newpw,
    renewpw,
    password: newpw,
    password_confirmation: renewpw,
  })

export interface TfaSetUp {
  secret: string
  qr_data_uri: string
}

export const getTfaStatus = () => ApiClient.get<{ tfa_enabled?: number } | null>(action('user/tfa_status'))
export const getTfaSecret = () => ApiClient.post<TfaSetUp | null>(action('user/get_tfa_secret'))
/**
 * A code is sent for switching off as well as on.
 */
export const switchTfa = (isOn: boolean, code: string) =>
  ApiClient.post(action(isOn ? 'user/bind_tfa' : 'user/disable_tfa'), { code })
