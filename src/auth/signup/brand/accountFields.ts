/*
 * Checks the fields of a brand account. Each check gives false when the value will do and
 * otherwise the text to show, so one result is both verdict and message.
 */
import { isSoundPassword } from '../../passwordRule'
import { isEmail, isUserName } from './brandRules'
import { t } from './texts'

/** The rules that both ways to a brand account have in common. */
export const accountRules = {
  email: (text: string) => !isEmail(text) && t('BRAND_SIGNUP_STEP1_ERRORTEXT3'),
  username: (text: string) => !isUserName(text) && t('BRAND_SIGNUP_STEP1_ERRORTEXT4'),
  password: (text: string) => !isSoundPassword(text) && t('BRAND_SIGNUP_STEP1_ERRORTEXT5'),
}

export const mustAgree = (isAgreed: boolean) => !isAgreed && t('BRAND_SIGNUP_AGREE')
/**
 * Null and an empty string both count as no choice; the message joins two texts with a blank.
 */
export const mustChooseRevenue = (range: string | null) =>
  !range && `${t('ACCOUNT_DETAILS_EDIT_KEY9')} ${t('ACCOUNT_DETAILS_EDIT_KEY29')}`
