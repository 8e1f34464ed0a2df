/*
 * Checks the values of a wallet account and builds the request that saves it. walletOf settles the
 * wallet from the edited account, and that choice decides how the account name is checked and
 * sent. Unlike a bank account, a wallet's required fields don't depend on the currency.
 */
import { required } from '@/shared/forms/problems'
import { type PayoutAccountSave, kinds } from '../settings.api'
import { type AccountFormProps, type AccountValues, commonRequest, needsTaxForm } from './account'
import { t } from './texts'

export const walletTexts = {
  PayPal: { account: 'PAYPAL_EMAIL2', name: 'BANK_LABEL31', country: 'PAYPAL_LABEL3' },
  Payoneer: { account: 'PAYPAL_EMAIL1', name: 'PAYPAL_LABEL1', country: 'PAYPAL_LABEL2' },
  Airwallex: { account: 'AIRWALLEX_ACCOUNT', name: 'AIRWALLEX_NAME', country: 'AIRWALLEX_COUNTRY' },
} as const
/**
 * These names must also be keys of kinds, where walletRequest looks up the atype.
 */
type Wallet = keyof typeof walletTexts

/** New ones are always PayPal's. */
export const walletOf = ({ edited }: AccountFormProps): Wallet =>
  (['Payoneer', 'Airwallex'] as const).find((name) => kinds[name] === Number(edited?.account_info.atype)) ??
  'PayPal'

export const walletThresholds = (currency: string) => [
  currency === 'GBP' ? 40 : 50,
  100,
  500,
  1000,
  2500,
  5000,
]

/**
 * The part after the @ needs no dot, so a@host passes.
 */
const PAYPAL_ADDRESS = /^[\w.!#$%&’*+/=?^`{|}~-]+@[a-z\d-]+(\.[a-z\d-]+)*$/i

/**
 * Checks trimmed text where walletRequest trims it, so keep the two in step. The name loses its
 * first letter before the check: "A" becomes blank and fails, "Al" passes.
 */
export const walletProblems = (values: AccountValues, wallet: Wallet) => ({
  accountcard:
    wallet === 'PayPal'
      ? !PAYPAL_ADDRESS.test(values.accountcard.trim()) && t('PAYPAL_EMAIL4')
      : !values.accountcard && t('PAYPAL_EMAIL3'),
  // One letter is no name.
  username: required(values.username.trim().slice(1)),
  bank_country_id: required(values.bank_country_id),
  threshold: required(values.threshold),
  mtype: required(values.mtype),
  tax_file_name: needsTaxForm(values) && required(values.tax_file_name, t('PAYPAL_LABEL8')),
})

export function walletRequest(values: AccountValues, given: AccountFormProps): PayoutAccountSave {
  // Taken from the edited account and not from the values, so saving can't move an account to
  // another wallet.
  const wallet = walletOf(given)
  return {
    ...commonRequest(values, given),
    atype: kinds[wallet],
    username: values.username.trim(),
    accountcard: wallet === 'PayPal' ? values.accountcard.trim() : values.accountcard,
    tax_new_id: values.tax_new_id || null,
  }
}
