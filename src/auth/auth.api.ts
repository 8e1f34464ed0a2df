import { ApiClient } from '@/core/api'
import type { BrandUserInfo } from '@/core/session/records'

export const SIGN_UP_UNFINISHED = 1009
export const TWO_FACTOR_NEEDED = 2001

/** What every way of signing in answers: partners have `token`, brands `auth_token`. */
export interface SignInResult {
  token?: string
  auth_token?: string
  /** A brand user's account, with the brand that opens. */
  userInfo?: BrandUserInfo
  /** Of a Google, Facebook or Apple identity that has no account yet. */
  third_type?: string
  third_token?: string
  email?: string
  first_name?: string
  step?: string
}

export type Provider = 'google' | 'facebook' | 'apple'

/** A telephone number as it is typed; `area_code` stands without "+". */
export interface PhoneInfo {
  area_code: string
  area_code_id: string
  phone: string
}

export interface MobileAreaCode {
  id: string
  area_code: string
  /** Country, such as "US". */
  code: string
  name_en: string
  logo: string
}

/** A sign-in or a code that takes longer counts as unanswered. */
export const patience = { timeout: 20_000 }

export const signIn = (fields: Record<string, unknown>) =>
  ApiClient.post<SignInResult>('/api_admin.php?a=user/login', fields)

export const signInWithProvider = (fields: { provider: Provider; token: string; type?: '1' }) =>
  ApiClient.post<SignInResult>('/api_admin.php?a=user/third_party_login', fields)

export const sendPhoneCode = (phone: string, area_code?: string, verify_type?: string) =>
  ApiClient.post('/a/user/send_phone_code', { phone, area_code, verify_type }, patience)

export const listAreaCodes = () => ApiClient.post<MobileAreaCode[] | null>('/a/common/mobile_area_code')

/** Keeps what a partner's sign-up needs while a provider has the browser. */
export const registerWithParams = (data: Record<string, unknown>) =>
  ApiClient.post<{ pid: string | number }>('/api_admin.php?a=user/third_login_params', data)
