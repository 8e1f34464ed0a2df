import { mapValues } from 'es-toolkit'
import { local } from '@/core/storage'
import { type Problems, required } from '@/shared/forms/problems'
import { isPlainAmount } from '../money'

const blank = {
  payment_type: [] as string[],
  amount: '',
  contact_name: '',
  contact_email: '',
  company_name: '',
  country: '',
  address1: '',
  address2: '',
  city: '',
  province: '',
  zip: '',
  phone: '',
  payment_method: 'stripe',
}
export type Entries = typeof blank

/** The entries outlast the way to the provider and back; what can't be read is left blank. */
export function storedEntries() {
  const stored = local.readJson<Record<string, unknown>>('partner-payment-data')
  return mapValues(blank, (empty, name) => {
    const value = stored?.[name]
    return (Array.isArray(empty) ? Array.isArray(value) : typeof value === 'string') ? value : empty
  }) as Entries
}
export const storeEntries = (entries: Entries) =>
  void local.write('partner-payment-data', JSON.stringify(entries))
export const forgetEntries = () => local.remove('partner-payment-data')

export const problemsOf = (entries: Entries): Problems<Entries> => ({
  payment_type: required(entries.payment_type, 'Please select Payment Type'),
  amount: !isPlainAmount(entries.amount) && 'Please input correct Amount',
  contact_name: required(entries.contact_name, 'Please input Contact Name'),
  contact_email:
    !/^[\w.%+-]+@[a-z\d.-]+\.[a-z]{2,}$/i.test(entries.contact_email) && 'Please input correct Contact Email',
  company_name: required(entries.company_name, 'Please input Company Name'),
  country: required(entries.country, 'Please select Country'),
  address1: required(entries.address1, 'Please input Address 1'),
  city: required(entries.city, 'Please input City'),
  province: required(entries.province, 'Please input State'),
  zip: required(entries.zip, 'Please input Zip Code'),
})

const FEE_RATE = 0.0499

/** The fee and the total for the number that the text begins with; nothing without one. */
export function withFee(typed: string) {
  const amount = Number.parseFloat(typed)
  if (!Number.isFinite(amount)) return
  const fee = (amount * FEE_RATE).toFixed(2)
  return { fee, total: (amount + Number(fee)).toFixed(2) }
}
