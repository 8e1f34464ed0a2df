import { formRegex } from '@/core/constants'
import { isSoundPassword } from '../../passwordRule'
import type { BrandAccount } from './brandSignUp.api'
import { t } from './texts'

/** Each gives what is wrong with a field, or nothing. They hold for brands in China and elsewhere. */
export const accountRules = {
  email: (text: string) => !formRegex.email.test(text) && t('BRAND_SIGNUP_STEP1_ERRORTEXT3'),
  username: (text: string) => !/^\w{6,30}$/.test(text) && t('BRAND_SIGNUP_STEP1_ERRORTEXT4'),
  password: (text: string) => !isSoundPassword(text) && t('BRAND_SIGNUP_STEP1_ERRORTEXT5'),
}

export const accountProblems = ({ email, username, password }: BrandAccount) => ({
  email: accountRules.email(email),
  username: accountRules.username(username),
  password: accountRules.password(password),
})

export const mustAgree = (isAgreed: boolean) => !isAgreed && t('BRAND_SIGNUP_AGREE')
export const mustChooseRevenue = (range: string | null) =>
  !range && `${t('ACCOUNT_DETAILS_EDIT_KEY9')} ${t('ACCOUNT_DETAILS_EDIT_KEY29')}`

/** With or without "https://", but with a dot in its host. */
export function isWebsite(text: string) {
  const whole = /^https?:\/\//i.test(text) ? text : `https://${text}`
  return URL.canParse(whole) && /[^.]\.[^.]/.test(new URL(whole).hostname)
}

/** Ranges are sent as they read, so they read alike in every language. */
export const revenueOptions = ['$0 - $100K', '$100K - $500K', '$500K - $1M', '$1M - $10M', '$10M+'].map(
  (label) => ({ label, value: label }),
)
