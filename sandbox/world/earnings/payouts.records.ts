/*
 * Keeps the payout settings of each partner under its `uid`: a password, accounts and tax forms.
 * `payoutsOf` is the way in and hands out the stored object itself, so a change made to it stays.
 * The seed is built in layers, where `unreviewed`, the defaults in `account` and the fields of one
 * account each override what came before. `abnormalAccounts` sums up the accounts that have an
 * error.
 */
import type {
  BankEditError,
  PayoutAccount,
  RejectReason,
  TaxFormRecord,
} from '@/partner/payments/settings/settings.api'
import { records, type PartnerCall } from '~sandbox/core'

/**
 * The index signature lets an account carry the fields of its own kind of form, such as `iban` or
 * `swiftcode`, without a type for each kind. A misspelt field therefore compiles too.
 */
export interface Account extends PayoutAccount {
  payment_currency: string
  isLocked?: boolean
  reject_reasons?: RejectReason[]
  complaints?: BankEditError[]
  /** The other fields of its form. */
  [field: string]: unknown
}

interface Payouts {
  password: string
  /** Mails with a code for a forgotten password. */
  mailsLeft: number
  accounts: Account[]
  taxForms: TaxFormRecord[]
}

/**
 * A function and not a constant, because each partner needs arrays of its own; with one shared
 * object an account added for one would turn up for the others.
 */
const blank = (): Payouts => ({ password: '', mailsLeft: 3, accounts: [], taxForms: [] })

/** As it is before its review. */
export const unreviewed = {
  status: 0,
  tax_status: 0,
  has_error: 0,
  is_show_tax_info: 0,
  reject_reasons: [],
  complaints: [],
}

/**
 * The order of the spreads matters: `unreviewed` sets `status` and `tax_status` to 0, the lines
 * below raise them to 1, and `more` has the last word. The copy is shallow, so accounts that bring
 * no `complaints` or `reject_reasons` share the arrays of `unreviewed`; replace these rather than
 * push to them.
 */
const account = (id: number, atype: number, accountcard: string, more: Partial<Account> = {}): Account => ({
  ...unreviewed,
  id,
  atype,
  accountcard,
  payment_currency: 'USD',
  username: 'Ida Brandt',
  set_defaut_autowithdraw: '0',
  status: 1,
  tax_status: 1,
  tax_new_id: 401,
  bank_country_id: '1',
  mtype: '0',
  threshold: '100.00',
  ...more,
})

/**
 * Spread first into an account with `atype` 0, so that the fields after it can override single
 * values, as account 306 does for its city and currency.
 */
const bank = {
  bank_type: '0',
  accountname: 'Cascade Bank',
  routing_number: '123000220',
  province: 'Oregon',
  city: 'Portland',
  bankaddr: '1 Pine Street',
  uname: 'Ida Brandt',
  user_country_id: '1',
  user_province: 'Oregon',
  user_city: 'Portland',
  user_address: '41 Alder Street',
}

/**
 * Accounts point here through `tax_new_id`, which is 401 by default. The second partner has a copy
 * with the id 402, and its account names that id.
 */
const w9 = {
  id: 401,
  tax_from: 'W-9',
  tax_no: '000-12-3456',
  file_name: 'w9-signed.pdf',
  file_url: '/static/docs/w9-signed.pdf',
}

const payouts = records('payouts', (): Record<number, Payouts> => ({
  18224: {
    ...blank(),
    password: 'pay123',
    taxForms: [w9],
    accounts: [
      account(301, 10, 'ida@theslowkitchen.example', { set_defaut_autowithdraw: '1' }),
      account(302, 0, '000123456789', {
        ...bank,
        accountname: 'Cascade',
        status: 2,
        has_error: 1,
        reject_reasons: [
          'Bank name: it does not match the routing number.',
          { title: 'The billing address is incomplete' },
        ],
        complaints: [
          {
            field_str: 'accountname',
            msg_str: 'This routing number belongs to another bank.',
            bank_name: 'Cascade Savings Bank',
          },
          { field_str: 'user_address', msg_str: 'Add the number of the flat.' },
        ],
      }),
      account(303, 11, 'PAYO-4471920', { tax_status: 0, tax_new_id: 0, is_show_tax_info: 1 }),
      account(304, 12, 'AWX-88120', { isLocked: true, status: 0, tax_status: 0 }),
      account(305, 0, '000987654321', { ...bank, username: 'Slow Kitchen LLC', mtype: '1' }),
      account(306, 0, '0532013000', {
        ...bank,
        payment_currency: 'EUR',
        accountname: 'Elbe Bank',
        bank_country_id: '6',
        province: '',
        city: 'Hamburg',
        routing_number: '',
        swiftcode: 'ELBEDEHH',
        iban: 'DE89370400440532013000',
        threshold: '1000.00',
        set_defaut_autowithdraw: '1',
      }),
      account(307, 10, 'uk@theslowkitchen.example', {
        payment_currency: 'GBP',
        status: 3,
        tax_status: 2,
        tax_fail_reason: 'The form is not signed.',
      }),
    ],
  },
  40318: {
    ...blank(),
    password: 'pay123',
    taxForms: [{ ...w9, id: 402 }],
    accounts: [account(311, 10, 'omar@coupons.example', { username: 'Omar', tax_new_id: 402 })],
  },
}))

type Caller = Pick<PartnerCall, 'world' | 'partner'>

/**
 * `??=` stores the blank settings on the first call, so whatever a caller then changes is still
 * there on the next call.
 */
export const payoutsOf = ({ world, partner }: Caller) => (world.get(payouts)[partner.uid] ??= blank())

export function abnormalAccounts(call: Caller) {
  const faulty = payoutsOf(call).accounts.filter(({ has_error }) => has_error)
  // The id is that of the first faulty account, or 0 when there is none. In the seed only account
  // 302 of the first partner has an error, which gives a count of 1 and the id 302.
  return { abnormal_payment_count: faulty.length, abnormal_payment_id: faulty[0]?.id ?? 0 }
}
