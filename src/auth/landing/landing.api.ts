import { ApiClient } from '@/core/api'
import { EMAIL_CHANGE_OPERATION } from '@/core/settings'
import { type SignInResult, patience } from '../auth.api'

export const signInFromKestrom = (token: string) =>
  ApiClient.post<SignInResult>('/a/user/kestrom_login', { token }, patience)

/** The answer has no envelope: the server words success and refusal alike. */
export const confirmEmail = (hash: string) =>
  ApiClient.post<{ info?: string }>('/index.php', { hash }, { params: EMAIL_CHANGE_OPERATION, isBare: true })
