import { failed } from '@/core/answer'
import { type Answer, ApiClient, reading } from '@/core/api'
import { EMAIL_CHANGE_OPERATION } from '@/core/settings'
import { type SignInResult, patience } from '../auth.api'

/** An earlier session has no say in it. */
export const signInFromKestrom = (token: string) =>
  ApiClient.post<SignInResult>(
    '/a/user/kestrom_login',
    { token },
    { ...patience, skipStoreAuthorization: true },
  )

/** Answers what to show: the server words success and refusal alike. A refusal may also come as everywhere else. */
export async function confirmEmail(hash: string): Promise<Answer<string>> {
  const answer = await ApiClient.post<{ info?: string; code?: number | string; message?: string }>(
    '/index.php',
    { hash },
    { params: EMAIL_CHANGE_OPERATION, isBare: true },
  )
  const { info, code, message } = (answer.ok && answer.data) || {}
  if (!info && Number(code)) return failed('refused', message, Number(code))
  return reading(answer, () => info ?? '')
}

/** By the key in an invitation's mail; nobody has to be signed in. */
export const acceptInvitation = (key: string) =>
  ApiClient.get('/api_admin.php?a=brand/accept_invite', { params: { key } })
