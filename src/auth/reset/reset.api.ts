import { type Answer, ApiClient } from '@/core/api'
import { patience } from '../auth.api'
import type { Captcha } from './captcha'
import { t } from './texts'

const signedOut = { ...patience, skipStoreAuthorization: true }

/** Names of inner states, which tell nothing to somebody who can't sign in. */
const innerStates =
  /TOKEN_INVALID|TOKEN_EXPIRED|MERCHANT_LOCKED|MERCHANT_NOT_FOUND|USER_NOT_FOUND|Invalid token|无效令牌|登录失效|令牌无效/

async function inPlainWords<T>(request: Promise<Answer<T>>): Promise<Answer<T>> {
  const answer = await request
  if (answer.ok) return answer
  const message = innerStates.test(answer.message) ? t('RESET_UNCONFIRMED') : t.fromServer(answer.message)
  return { ...answer, message }
}

/** Brands get a code in this mail, partners a link. */
export async function sendResetMail(email: string, captcha: Captcha) {
  const url = '/api_admin.php?a=user/send_rest_password_mail'
  const answer = await inPlainWords(ApiClient.post(url, { email, ...captcha }, signedOut))
  const isAboutPhone = !answer.ok && /phone/i.test(answer.message)
  return isAboutPhone ? { ...answer, message: t('EMAIL_VERIFY_INVALID_EMAIL') } : answer
}

export const resendResetMail = (email: string) =>
  inPlainWords(
    ApiClient.post('/api_admin.php?a=user/send_rest_password_mail', { email, resend: 1 }, signedOut),
  )

export const sendResetCode = (phone: string, { sid_client, rand, verify_code }: Captcha) =>
  inPlainWords(
    ApiClient.post(
      '/a/user/send_phone_code',
      { phone, verify_type: 'reset_pwd', sid_client, rand, verify_code },
      signedOut,
    ),
  )

/** Answers a `track`, good for one new password. */
export const checkMailCode = (code: string, email: string) =>
  inPlainWords(
    ApiClient.post<{ track: string }>(
      '/a/user/verifyEmailCode',
      { code, type: 'reset_password', email },
      signedOut,
    ),
  )

/** The back end remembers the number as checked; a `track` may come too. */
export const checkPhoneCode = (code: string, phone: string) =>
  inPlainWords(
    ApiClient.post<{ track?: string } | null>(
      '/a/user/verify_phone',
      { code, phone, verify_type: 'reset_pwd' },
      signedOut,
    ),
  )

/** What shows that somebody passed the check. */
export interface Proof {
  phone?: string
  track?: string
}

/** Answers 1 for a brand's account. */
export const resetPassword = (proof: Proof, password: string, repassword: string, captcha: Captcha) =>
  inPlainWords(
    ApiClient.post<number | string>('/api_admin.php?a=user/reset_password', {
      ...proof,
      password,
      repassword,
      ...captcha,
    }),
  )
