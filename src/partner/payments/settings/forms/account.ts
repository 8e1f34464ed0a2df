import { mapValues } from 'es-toolkit'
import { isSet } from '@/core/session/records'
import {
  type AccountInfo,
  CHINA,
  type PayoutAccountDetail,
  type Settings,
  type TaxFormRecord,
} from '../settings.api'

/** What every account form is given; without `edited` it adds an account. */
export interface AccountFormProps {
  settings: Settings
  edited?: PayoutAccountDetail
  /** What the form holds is stored. */
  isSaved?: boolean
}

/** A form's values go by the names of the request. These are in every form. */
export const blankAccount = {
  mtype: '0',
  bank_country_id: '',
  threshold: '',
  username: '',
  accountcard: '',
  tax_new_id: '',
  tax_file_name: '',
  /** Only of a form that was chosen here. */
  tax_file_url: '',
}
export type AccountValues = typeof blankAccount

export const BUSINESS = '1'

export const isLocked = (edited?: PayoutAccountDetail) => Boolean(edited) && !isSet(edited?.canEdit)
export const needsTaxForm = ({ bank_country_id }: AccountValues) =>
  Boolean(bank_country_id) && bank_country_id !== CHINA

/** The country 0 is none. */
export const countryId = (id: unknown) => String(Number(id) || '')

export const storedValues = <Values extends AccountValues>(blank: Values, stored: AccountInfo): Values => ({
  ...(mapValues(blank, (value, name) => String(stored[name as string] ?? value)) as Values),
  bank_country_id: countryId(stored.bank_country_id),
  threshold: String(stored.threshold ?? '').replace(/\..*/, ''),
  tax_file_name: stored.tax_new_info?.file_url ?? '',
  tax_file_url: '',
})

export const attached = ({ id, file_name, file_url }: TaxFormRecord) => ({
  tax_new_id: String(id),
  tax_file_name: file_name,
  tax_file_url: file_url,
})

/** What every request has. */
export const commonRequest = (values: AccountValues, { settings, edited }: AccountFormProps) => ({
  id: edited?.account_info.id ?? '',
  payment_currency: settings.currency,
  bank_country_id: values.bank_country_id,
  rcountry: values.bank_country_id,
  mtype: values.mtype,
  threshold: Number(values.threshold),
  username: values.username,
  accountcard: values.accountcard,
})
