/*
 * Checks the pure rules behind the payment settings: account standing, reject reasons, bank and
 * wallet forms, requests and passwords. Most cases are table rows run through one shared body. The
 * bank cases start from either a blank form, to see what is missed, or a filled one, to see what
 * is refused or sent.
 */
import { expect, it, vi } from 'vitest'
import { defaultText, readReason, standingOf } from './accounts/standing'
import { blankAccount } from './forms/account'
import {
  type BankValues,
  bankProblems,
  bankRequest,
  bankThresholds,
  firstValues,
  saveProblem,
} from './forms/bank'
import { walletProblems } from './forms/wallet'
import { passwordRules } from './password/rules'
import type { Settings } from './settings.api'

// Vitest hoists this above the imports, so the modules under test load with the replaced mode.
vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'partner' }))

// The last column is the number at the end of the default text: 3 can be the default, 2 is
// approved but lacks an accepted tax form, 1 is not approved. In the last row the missing tax
// information is looked at before the status.
it.each([
  [1, 1, '1', 0, 'PAYMENT_TYPE_1', 3],
  [1, 0, '2', 0, 'PAYMENT_TYPE_1', 3],
  [1, 0, '6', 0, 'PAYMENT_TYPE_4', 2],
  [1, 0, '6', 1, 'PAYMENT_TAX_TEXT2', 2],
  ['2', 1, '1', 0, 'PAYMENT_TYPE_2', 1],
  [3, 2, '1', 1, 'PAYMENT_TYPE_3', 1],
])(
  'status %s, tax %s, country %s, lacking %s',
  (status, tax_status, bank_country_id, is_show_tax_info, text, dialog) => {
    const account = { status, tax_status, bank_country_id, is_show_tax_info }
    expect([standingOf(account).text, defaultText(account)]).toEqual([
      text,
      `PAYMENT_TYPE_DEFAULT_TEXT${dialog}`,
    ])
  },
)

it('splits a reason at its first colon', () => {
  expect(readReason('Name : one: two')).toEqual({ title: 'Name', description: 'one: two' })
})

/**
 * Holds just what the tested functions need. The cast hides the rest, and company and tax may be
 * absent because they are read with optional chaining.
 */
const settingsIn = (currency: string) =>
  ({
    currency,
    countryMix: [{ value: '6', label: 'Germany' }],
    ibanCountryList: [{ countryName: 'Germany', ibanLength: 22 }],
  }) as Settings
const blank = firstValues({ settings: settingsIn('USD') })
/**
 * Each field holds its own name, so a request shows where a value came from: userpic2 with
 * 'backFile' was filled from that field.
 */
const filled = Object.fromEntries(Object.keys(blank).map((name) => [name, name])) as BankValues

// The columns are currency, country, least threshold, fields that must complain when blank and
// fields that must not.
it.each([
  ['USD', '1', 50, 'province routing_number tax_file_name', 'swiftcode iban bankname'],
  ['USD', '6', 1000, 'swiftcode iban user_city', 'routing_number province user_province'],
  ['GBP', '1', 800, 'swiftcode province', 'routing_number'],
  ['EUR', '2', 10, 'bankname frontFile identity_expiration_date', 'swiftcode bankaddr tax_file_name'],
  ['GBP', '2', 8, 'identitycard backFile', 'uname'],
])('%s at a bank of country %s', (currency, bank_country_id, least, needed, spared) => {
  const problems = Object.entries(bankProblems({ ...blank, bank_country_id }, settingsIn(currency)))
  const wrong = problems.flatMap(([name, problem]) => (problem ? name : []))
  // Further complaints are allowed here, so a row needs to name just the telling fields.
  expect(wrong).toEqual(expect.arrayContaining(needed.split(' ')))
  expect(wrong.filter((name) => spared.split(' ').includes(name))).toEqual([])
  expect(bankThresholds(currency, bank_country_id)[0]).toBe(least)
})

// Country 4 has no entry in countryMix and therefore no IBAN rule, while 6 demands 22 characters.
// The swiftcode 'x' passes in EUR because no channel applies there.
it.each([
  ['USD', '1', { routing_number: '123456789', swiftcode: '' }, /^$/],
  ['USD', '1', { routing_number: '12345678a' }, /^Routing/],
  ['USD', '4', { swiftcode: 'ABCDEFGH123' }, /^$/],
  ['USD', '4', { swiftcode: '12345678' }, /^Swift/],
  ['USD', '4', { swiftcode: 'ABCDEFGHI' }, /^Swift/],
  ['EUR', '6', { swiftcode: 'x', iban: 'D'.repeat(22) }, /^$/],
  ['EUR', '6', { iban: 'D'.repeat(21) }, /again\. IBAN$/],
  ['EUR', '4', { uname: '' }, /again\. Billing name$/],
  ['USD', '2', { mtype: '1', identity_expiration_date: '' }, /^$/],
])('saving %s, country %s, %j', (currency, bank_country_id, more, said) => {
  // No problem comes back as undefined and is turned into '', which /^$/ matches.
  expect(saveProblem({ ...filled, bank_country_id, ...more }, settingsIn(currency)) ?? '').toMatch(said)
})

// The last column is a field that the request must not have at all, as opposed to one sent blank.
it.each([
  ['USD', '1', '0', { payment_channel: 'ACH', city: 'city', iban: '' }, 'bankname'],
  ['EUR', '6', '0', { payment_channel: undefined, iban: 'iban' }, 'userpic1'],
  [
    'USD',
    '2',
    '0',
    { identitycard: 'identitycard', userpic2: 'backFile', businessimage: '', city: '' },
    'iban',
  ],
  [
    'USD',
    '2',
    '1',
    { businesslicence: 'identitycard', businessimage: 'frontFile', userpic1: '' },
    'tax_new_id',
  ],
])('the request for %s, country %s, type %s', (currency, bank_country_id, mtype, sent, absent) => {
  const request = bankRequest({ ...filled, bank_country_id, mtype }, { settings: settingsIn(currency) })
  expect(request).toMatchObject({ ...sent, id: '', atype: 0, rcountry: bank_country_id })
  expect(request).not.toHaveProperty(absent)
})

// PayPal's name must look like an address once trimmed, while Payoneer's may be any text that
// isn't empty.
it.each([
  ['PayPal', ' a@host ', true],
  ['PayPal', "o'b@mail.example", false],
  ['Payoneer', 'any thing', true],
] as const)('%s account "%s"', (wallet, accountcard, isSound) => {
  expect(!walletProblems({ ...blankAccount, accountcard }, wallet).accountcard).toBe(isSound)
})

// Each failing row breaks exactly one rule: length, digit, letter, then repetition.
it.each([
  ['ab!123', 'ab!123', true],
  ['abc12', 'abc12', false],
  ['abcdef', 'abcdef', false],
  ['123456', '123456', false],
  ['abc123', 'abc124', false],
])('password %s, repeated as %s', (password, repeated, isSound) => {
  expect(Object.values(passwordRules(password, repeated)).every(Boolean)).toBe(isSound)
})
