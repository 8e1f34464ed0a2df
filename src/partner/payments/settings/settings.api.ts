/*
 * Describes what the server exchanges about payout accounts, tax forms and the payment password,
 * and makes the requests for it. fetchSettings reshapes its answer for the page, and Settings is
 * derived from that result. The other requests pass their answers on as they come. Requests that
 * change accounts or the password carry the guarded option.
 */
import { ApiClient, reading } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

/**
 * Country ids are strings here because form values are strings. Convert both sides before
 * comparing them with an id from the server.
 */
export const UNITED_STATES = '1'
export const CHINA = '2'
/**
 * These are numbers, so put a server's atype through Number() before comparing. A bank is 0, which
 * makes a truthiness test wrong.
 */
export const kinds = { bank: 0, PayPal: 10, Payoneer: 11, Airwallex: 12 } as const

export interface PayoutAccount {
  id: Id
  /** One of `kinds`. */
  atype: Id
  set_defaut_autowithdraw: Flag
  username: string
  accountcard: string
  /**
   * A number above 0 marks an error.
   */
  has_error: Id
  /** It lacks tax information. */
  is_show_tax_info: Flag
  /** 1 accepted, 2 rejected. */
  tax_status: Id
  /** 1 approved, 2 rejected, 3 rejected for tax reasons; otherwise pending. */
  status: Id
  /**
   * 0 stands for no country.
   */
  bank_country_id: Id
  tax_fail_reason?: string
}

/**
 * Linked to a country by its name, which must equal the name in the country list exactly.
 */
interface IbanCountry {
  countryName: string
  /** 0 where any length will do. */
  ibanLength: Id
}

export interface PaymentSettingsData {
  accountList: PayoutAccount[]
  issetPayPass: Flag
  country: { id: Id; name: string }[]
  company?: Partial<Record<'country' | 'province' | 'city' | 'address', Id | null>> | null
  tax?: { id: Id } | null
  companyIsComplete: Id
  taxInfoPointerIsShow: Flag
  ibanCountryList?: IbanCountry[]
}

export type RejectReason = string | { title?: string; description?: string }

/** Beside these it has the fields that it was saved with. */
export interface AccountInfo {
  id: Id
  atype: Id
  tax_new_info?: { file_url: string } | null
  reject_reasons?: RejectReason[] | null
  /**
   * Values of these fields are unknown, so convert them with String() or Number() and allow for
   * null.
   */
  [field: string]: unknown
}

export interface BankEditError {
  /**
   * Named after a field of the request, such as businesslicence, which can differ from the form's
   * name for it.
   */
  field_str: string
  msg_str: string
  /** What the server takes the bank's name to be. */
  bank_name?: string
}

export interface PayoutAccountDetail {
  account_info: AccountInfo
  canEdit: Flag
  bankEditErrors?: BankEditError[]
}

export interface TaxFormRecord {
  id: Id
  tax_from: string
  tax_no: string
  file_name: string
  file_url: string
}

/** An empty `id` adds an account. */
export type PayoutAccountSave = { id: Id } & Record<string, Id | null | undefined>

const user = (action: string) => `/api_admin.php?a=user/${action}`
const guarded = { needsTfaCode: true }

/** The accounts keep the currency that they were asked for. */
export async function fetchSettings(currency: string) {
  const answer = await ApiClient.get<PaymentSettingsData>(user('payment_settings'), {
    params: { payment_currency: currency },
  })
  // Ids become strings so that countryMix matches the form's values: an id of 6 becomes '6'. A
  // missing account list becomes an empty one.
  return reading(answer, (data) => ({
    ...data,
    currency,
    accountList: data.accountList ?? [],
    countryMix: data.country.map(({ id, name }) => ({ value: String(id), label: name })),
  }))
}
/**
 * Follows the mapping in fetchSettings, so a field added there appears here by itself.
 */
export type Settings = Extract<Awaited<ReturnType<typeof fetchSettings>>, { ok: true }>['data']

export const fetchAccount = (id: Id) => ApiClient.post<PayoutAccountDetail>(user('update_account'), { id })
/**
 * An empty string as id chooses the adding action, and any other id updates.
 */
export const saveAccount = (account: PayoutAccountSave) =>
  ApiClient.post(user(account.id === '' ? 'add_payment_account' : 'update_account_data'), account, guarded)
export const setDefaultAccount = (id: Id) =>
  ApiClient.get(user('set_payment_default'), { params: { id }, ...guarded })
export const removeAccount = (id: Id) => ApiClient.get(user('delete_account'), { params: { id }, ...guarded })

export const listTaxForms = () => ApiClient.get<{ list: TaxFormRecord[] }>(user('user_tax_new_list'))
/**
 * The answer holds the id alone, so a full TaxFormRecord has to be joined from it and the form
 * that was sent.
 */
export const saveTaxForm = (form: Omit<TaxFormRecord, 'id'>) =>
  ApiClient.get<{ id: Id }>(user('save_user_tax_new'), { params: { ...form } })

export const checkPassword = (old_password: string) =>
  ApiClient.post(user('check_payment_password'), { old_password })
/**
 * The type asks for all four fields, so one that doesn't apply still needs a string.
 */
export const savePassword = (
  fields: Record<'password' | 'repeat_password' | 'old_password' | 'code', string>,
) => ApiClient.post(user('save_payment_password'), fields, guarded)

export const NO_MORE_MAILS = 10019
export const mailResetCode = () => ApiClient.post(user('forget_payment_password_send_email'), {})
export const checkResetCode = (code: string) =>
  ApiClient.post(user('forget_payment_password_validate_code'), { code })
