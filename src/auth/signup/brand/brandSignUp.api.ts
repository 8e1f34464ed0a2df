import { ApiClient } from '@/core/api'
import { type PhoneInfo, type SignInResult, patience } from '../../auth.api'

export type Region = 'CN' | 'US' | 'EU' | 'INTL'

export interface BrandAccount {
  email: string
  username: string
  password: string
}

export interface BrandInfo {
  brandName: string
  companyName: string
  website: string
  monthly_revenue: string
  acceptNewsLetter: boolean
}

export interface IntlBrand extends BrandAccount {
  contactName: string
  area_code: string
  phone: string
  annualRevenue: string
  storeName: string
  storeURL: string
}

/** Nothing here is done in the name of a brand that may be signed in on this device. */
const signedOut = { ...patience, skipStoreAuthorization: true }

/** Answers a `track`, which ties the registration to the number. */
export const checkPhoneCode = ({ phone, area_code }: PhoneInfo, code: string) =>
  ApiClient.post<{ track: string }>(
    '/a/user/verify_phone',
    { phone, area_code, code, verify_type: 'reg' },
    signedOut,
  )

/** Answers the token by which the new account is known until its e-mail address is confirmed. */
export const registerBrand = (fields: Record<string, unknown>) =>
  ApiClient.post<{ token: string; email: string }>('/a/user/register', fields, signedOut)

/** To the address on record, or to another one, which then takes its place. */
export const sendEmailCode = (token: string, email?: string) =>
  ApiClient.post<{ email: string }>('/a/user/send_email_code', { token, email }, signedOut)

export const checkEmailCode = (token: string, code: string) =>
  ApiClient.post<SignInResult>('/a/user/verifyEmailCode', { token, code, type: 'register' }, signedOut)
