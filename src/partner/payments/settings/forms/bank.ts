/*
 * Turns a bank account between what the server stored, the flat strings that the form edits and
 * the request that saves them. Country and currency decide which fields are required, which
 * channel and thresholds apply and which names the request uses. The format checks, the thresholds
 * and the request build on channelOf. bankProblems gathers the complaints by field, and isOptional
 * and saveProblem are derived from it, so a new rule belongs there. Nothing here keeps state:
 * values and settings are passed in on each call.
 */
import { pick } from 'es-toolkit'
import { type Problem, required } from '@/shared/forms/problems'
import { CHINA, type PayoutAccountSave, type Settings, UNITED_STATES, kinds } from '../settings.api'
import {
  type AccountFormProps,
  BUSINESS,
  blankAccount,
  commonRequest,
  countryId,
  storedValues,
} from './account'
import { type Text, t } from './texts'

/**
 * These belong to banks outside China. internationalFields takes its names from these keys, so a
 * field added here reaches both the form and that request.
 */
const abroad = {
  bank_type: '0',
  province: '',
  city: '',
  bankaddr: '',
  bankaddr2: '',
  iban: '',
  uname: '',
  user_country_id: '',
  user_province: '',
  user_city: '',
  user_address: '',
  user_address2: '',
  user_zipcode: '',
}
const blankBank = {
  ...blankAccount,
  ...abroad,
  /** The bank's name; in China, its branch's. */
  accountname: '',
  swiftcode: '',
  routing_number: '',
  bankname: '',
  /** Or the business licence's number. */
  identitycard: '',
  identity_expiration_date: '',
  frontFile: '',
  backFile: '',
}
export type BankValues = typeof blankBank
export type BankField = keyof BankValues

/**
 * A new account starts from the company's address, which fills both the bank's place and the
 * billing place. An edited one starts from what is stored, with null and absent fields left at
 * their blanks.
 */
export function firstValues({ settings: { company }, edited }: AccountFormProps): BankValues {
  const text = (value: unknown) => String(value ?? '')
  if (!edited) {
    const [country, province, city] = [
      countryId(company?.country),
      text(company?.province),
      text(company?.city),
    ]
    const billing = { user_country_id: country, user_province: province, user_city: city }
    return {
      ...blankBank,
      ...billing,
      bank_country_id: country,
      province,
      city,
      user_address: text(company?.address),
    }
  }
  const stored = edited.account_info
  // The form has one set of fields for the papers of a person or a business, but the server keeps
  // them under separate names. The stored mtype picks the source here, and chinaFields splits them
  // again on saving.
  const isBusiness = String(stored.mtype) === BUSINESS
  return {
    ...storedValues(blankBank, stored),
    user_country_id: countryId(stored.user_country_id),
    identitycard: text(isBusiness ? stored.businesslicence : stored.identitycard),
    frontFile: text(isBusiness ? stored.businessimage : stored.identityfrondfile),
    backFile: text(isBusiness ? stored.licenseimage : stored.identityendfile),
  }
}

/**
 * A blank country counts as having one too.
 */
export const hasIban = ({ bank_country_id }: BankValues) => ![CHINA, UNITED_STATES].includes(bank_country_id)

/** Only dollars have one, and it follows the bank's country. */
export function channelOf(currency: string, country: string) {
  // In USD, country '1' gives ACH, '2' gives undefined and the rest give Wire, a blank country
  // included. In EUR the result is undefined for any country.
  if (currency === 'USD' && country !== CHINA) return country === UNITED_STATES ? 'ACH' : 'Wire'
}

/**
 * The amounts ascend, so the first is the least on offer: 50 for USD in the United States, 8 for
 * GBP in China. GBP in the United States has no ACH channel and falls through to 800.
 */
export function bankThresholds(currency: string, country: string) {
  const usual = [50, 100, 500, 1000, 2500, 5000]
  if (channelOf(currency, country) === 'ACH') return usual
  if (country === CHINA) return [currency === 'GBP' ? 8 : 10, ...usual]
  return [currency === 'GBP' ? 800 : 1000, 2500, 5000]
}

/**
 * The keys also make up LabelledField, the fields that a message can name. Some labels change with
 * the country or the account type, so read them again after either changes.
 */
export function labelsOf({ bank_country_id, mtype }: BankValues) {
  const isBusiness = mtype === BUSINESS
  return {
    mtype: 'PAYPAL_LABEL5',
    bank_country_id: 'BANK_COUNTRY',
    threshold: 'PAYMENT_THRESHOLD',
    bank_type: 'BANK_ACCOUNT_KIND',
    province: 'BANK_STATE',
    city: 'BANK_CITY',
    bankaddr: 'BANK_ADDRESS',
    bankaddr2: 'BANK_ADDRESS2',
    accountname: bank_country_id === CHINA ? 'BANK_BRANCH' : 'BANK_NAME',
    accountcard: 'BANK_ACCOUNT_NUMBER',
    swiftcode: 'BANK_SWIFT',
    routing_number: 'BANK_ROUTING',
    iban: 'BANK_IBAN',
    username: 'BANK_HOLDER',
    uname: 'BANK_BILLING_NAME',
    user_country_id: 'BANK_BILLING_COUNTRY',
    user_province: 'BANK_BILLING_STATE',
    user_city: 'BANK_BILLING_CITY',
    user_address: 'BANK_BILLING_ADDRESS',
    user_address2: 'BANK_BILLING_ADDRESS2',
    user_zipcode: 'BANK_BILLING_ZIP',
    tax_file_name: 'BANK_LABEL12',
    bankname: 'BANK_NAME',
    identitycard: isBusiness ? 'BANK_LICENCE_NUMBER' : 'BANK_ID_NUMBER',
    identity_expiration_date: 'BANK_ID_EXPIRY',
    frontFile: isBusiness ? 'BANK_BUSINESS_IMAGE' : 'BANK_ID_FRONT',
    backFile: isBusiness ? 'BANK_LICENCE_IMAGE' : 'BANK_ID_BACK',
  } satisfies Partial<Record<BankField, Text>>
}
export type LabelledField = keyof ReturnType<typeof labelsOf>

/** In the order in which a failed save names them. */
function requiredFields({ bank_country_id: country, user_country_id, mtype }: BankValues, currency: string) {
  // Spreads to nothing when the condition fails, which lets the lists below stay in their
  // reporting order.
  const when = (applies: unknown, ...names: LabelledField[]) => (applies ? names : [])
  // prettier-ignore
  const own: LabelledField[] = country === CHINA
    ? ['threshold', 'bankname', 'accountname', 'accountcard', 'username',
        ...when(mtype !== BUSINESS, 'identity_expiration_date'), 'identitycard', 'frontFile', 'backFile']
    : [...when(country === UNITED_STATES, 'province'), 'city', 'bankaddr', 'threshold', 'bank_type',
        ...when(channelOf(currency, country) !== 'ACH', 'swiftcode'),
        'accountname', 'accountcard', 'username', 'uname', 'user_country_id',
        ...when(user_country_id === UNITED_STATES, 'user_province'),
        ...when(country, 'user_city'), 'user_address', ...when(country, 'tax_file_name')]
  return [...when(true, 'mtype', 'bank_country_id'), ...own]
}

type Problems = Partial<Record<LabelledField, Problem>>

/**
 * Judges the one code that the channel calls for and returns at most one key, which saveProblem
 * relies on. A well-formed code gives false, and without a country or a channel the result is
 * empty.
 */
function codeProblem({ bank_country_id, routing_number, swiftcode }: BankValues, currency: string): Problems {
  const channel = bank_country_id && channelOf(currency, bank_country_id)
  if (channel === 'ACH')
    return { routing_number: !/^\d{9}$/.test(routing_number) && t('BANK_ROUTING_FORMAT') }
  // Eight or eleven characters with at least one letter: ABCDEFGH123 passes, while 12345678 has no
  // letter and ABCDEFGHI has nine characters.
  const isSwift = /^(?=.*[a-z])[a-z\d]{8}([a-z\d]{3})?$/i.test(swiftcode)
  return channel === 'Wire' ? { swiftcode: !isSwift && t('BANK_SWIFT_FORMAT') } : {}
}

function ibanProblem(values: BankValues, { countryMix, ibanCountryList }: Settings) {
  const { bank_country_id, iban } = values
  // The IBAN rules go by the country's name and the form by its id, so countryMix translates
  // between them. A country without a rule gets no complaint, even when the IBAN is blank.
  const name = countryMix.find(({ value }) => value === bank_country_id)?.label
  const rule = hasIban(values) && ibanCountryList?.find(({ countryName }) => countryName === name)
  if (!rule) return
  // With a length of 0, the IBAN just has to be filled in. Otherwise it must match exactly, and
  // spaces count.
  const length = Number(rule.ibanLength)
  return required(iban) || (length > 0 && iban.length !== length && t('BANK_IBAN_LENGTH', { length }))
}

/** Of the fields that apply now. */
export const bankProblems = (values: BankValues, settings: Settings): Problems => ({
  ...Object.fromEntries(
    requiredFields(values, settings.currency).map((name) => [name, required(values[name])]),
  ),
  ...codeProblem(values, settings.currency),
  iban: ibanProblem(values, settings),
})

/**
 * Blanks the field in a copy and looks whether that causes a problem, so the mark can't drift from
 * the rules used on saving.
 */
export const isOptional = (name: LabelledField, values: BankValues, settings: Settings) =>
  !bankProblems({ ...values, [name]: '' }, settings)[name]

/** Why the account can't be saved, if so. */
export function saveProblem(values: BankValues, settings: Settings) {
  // Entries keep their insertion order, so a missing required field is found before a problem with
  // iban, which is added last.
  const [name] = Object.entries(bankProblems(values, settings)).find(([, problem]) => problem) ?? []
  if (!name) return
  // A badly formed code is reported in its own words, even when another field was found first.
  const [ofCode] = Object.values(codeProblem(values, settings.currency))
  return ofCode || t('BANK_CHECK_AGAIN', { field: t(labelsOf(values)[name as LabelledField]) })
}

/**
 * Sends the papers under the names for the account type and blanks the other type's names, along
 * with the address fields that a bank in China doesn't use.
 */
function chinaFields({
  mtype,
  bankname,
  identitycard,
  identity_expiration_date,
  frontFile,
  backFile,
}: BankValues) {
  const [personal, business] =
    mtype === BUSINESS ? [[], [identitycard, frontFile, backFile]] : [[identitycard, frontFile, backFile], []]
  // Pairs names with values by place and fills gaps with an empty string, so the order in both
  // lists matters. For a person, userpic2 gets backFile and businessimage gets ''.
  const named = (names: string[], given: string[]) =>
    Object.fromEntries(names.map((name, place) => [name, given[place] ?? '']))
  return {
    bankname,
    identity_expiration_date,
    ...named(['identitycard', 'userpic1', 'userpic2'], personal),
    ...named(['businesslicence', 'businessimage', 'licenseimage'], business),
    ...named(['province', 'city', 'cmbArea', 'bankaddr'], []),
  }
}

/**
 * An IBAN typed before switching to the United States stays in the form but goes out blank. Blank
 * codes become undefined instead of an empty string.
 */
const internationalFields = (values: BankValues, currency: string) => ({
  ...pick(values, [...(Object.keys(abroad) as BankField[]), 'tax_new_id', 'tax_file_name', 'tax_file_url']),
  iban: hasIban(values) ? values.iban : '',
  payment_channel: channelOf(currency, values.bank_country_id),
  swiftcode: values.swiftcode || undefined,
  routing_number: values.routing_number || undefined,
})

/**
 * What is common comes after the country's own fields and would win over a field of the same name.
 */
export const bankRequest = (values: BankValues, given: AccountFormProps): PayoutAccountSave => ({
  ...(values.bank_country_id === CHINA
    ? chinaFields(values)
    : internationalFields(values, given.settings.currency)),
  ...commonRequest(values, given),
  atype: kinds.bank,
  tax_id: given.settings.tax?.id ?? '',
  accountname: values.accountname,
})
