/*
 * Answers a partner's calls about payout accounts, tax forms and the payment password, which sit
 * together in the record that payoutsOf gives for the call. The handlers reach that record through
 * own, which checks the right first, and change it in place. Adding, changing, deleting or
 * choosing an account goes through guarded, which also wants the second factor and a payment
 * password. A forgotten password takes three calls: one mails a code, one looks at it, and saving
 * the new password uses it up.
 */
import { omit } from 'es-toolkit'
import type {
  PaymentSettingsData,
  fetchAccount,
  listTaxForms,
  saveTaxForm,
} from '@/partner/payments/settings/settings.api'
import { actions, checkRight, checkTfa, partner, refuse, type PartnerCall } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { checkCode, mailCode } from '~sandbox/world/auth/codes'
import { settingsOf } from '~sandbox/world/catalogue/account.records'
import { currencyAsked } from '~sandbox/world/earnings/facts'
import { payoutsOf, unreviewed } from '~sandbox/world/earnings/payouts.records'

/**
 * The right is checked before the record is handed out, so a handler that gets its data here needs
 * no check of its own.
 */
function own(call: PartnerCall) {
  checkRight(call, 'settings.payment_settings')
  return payoutsOf(call)
}

/** For what changes an account. */
function guarded(call: PartnerCall) {
  const payouts = own(call)
  checkTfa(call)
  if (!payouts.password) refuse(1, 'Set a payment password first')
  return payouts
}

/**
 * Gives the stored account itself. The handlers look it up by identity in the accounts they got
 * from guarded, so both calls must see the same objects.
 */
const accountAsked = (call: PartnerCall) =>
  own(call).accounts.find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This account does not exist')

/**
 * Takes an id as text or number. A missing id becomes NaN, which equals nothing, so the result is
 * undefined.
 */
const taxFormOf = (call: PartnerCall, id: unknown) =>
  own(call).taxForms.find((form) => form.id === Number(id))

/**
 * Builds an account from the sent fields. The order of the spreads matters: unreviewed comes after
 * the sent fields and wins over those of the same name, and the converted values come last. The id
 * is left out because the callers set it themselves.
 */
function sentAccount(call: PartnerCall) {
  const { input } = call
  for (const name of ['username', 'accountcard', 'bank_country_id', 'threshold'])
    if (!input.has(name)) refuse(1, `The field ${name} is missing`)
  // A bank_country_id of '2' needs no tax form. With '3' and a tax_new_id of '7', form 7 must be
  // among the partner's own.
  if (input.text('bank_country_id') !== '2' && !taxFormOf(call, input.text('tax_new_id')))
    refuse(1, 'Add a tax form')
  return {
    ...omit(input.fields, ['a', 'id', 'tfa_code']),
    ...unreviewed,
    atype: input.number('atype'),
    username: input.text('username'),
    accountcard: input.text('accountcard'),
    bank_country_id: input.text('bank_country_id'),
    payment_currency: currencyAsked(call),
    identityfrondfile: input.text('userpic1'),
    identityendfile: input.text('userpic2'),
  }
}

/**
 * Serves as a handler by itself and as a step of saving a new password. It returns nothing on a
 * match and refuses otherwise.
 */
function checkOldPassword(call: PartnerCall) {
  if (call.input.raw('old_password') !== own(call).password) refuse(1, 'This payment password is wrong')
}

const ibanLengths = {
  Germany: 22,
  'United Kingdom': 22,
  France: 27,
  Italy: 27,
  Spain: 24,
  Netherlands: 18,
  Sweden: 0,
}

export default actions({
  'user/payment_settings': partner<PaymentSettingsData>((call) => {
    // The account list is narrowed to the currency asked for, while the tax pointer looks at the
    // accounts of every currency. Without a tax form, tax is undefined. The company counts as
    // complete (1) when title, country and address are all filled; two of the three give 0.
    const { accounts, password, taxForms } = own(call)
    const { company } = settingsOf(call)
    return {
      accountList: accounts.filter(({ payment_currency }) => payment_currency === currencyAsked(call)),
      issetPayPass: Number(password !== ''),
      country: countries.map(({ id, name_en }) => ({ id, name: name_en })),
      company,
      tax: taxForms[0] && { id: taxForms[0].id },
      companyIsComplete: Number(Boolean(company.title && company.country && company.address)),
      taxInfoPointerIsShow: accounts.some(({ is_show_tax_info }) => is_show_tax_info),
      ibanCountryList: Object.entries(ibanLengths).map(([countryName, ibanLength]) => ({
        countryName,
        ibanLength,
      })),
    }
  }),

  'user/update_account': partner<typeof fetchAccount>((call) => {
    // The lock and the complaints leave the account here and go out as canEdit and bankEditErrors.
    const { isLocked, complaints, ...account } = accountAsked(call)
    return {
      account_info: { ...account, tax_new_info: taxFormOf(call, account.tax_new_id) },
      canEdit: !isLocked,
      bankEditErrors: complaints,
    }
  }),

  'user/add_payment_account': partner((call) => {
    // The account is built before the push, so a refused field leaves the list as it was. A new
    // account starts as no default.
    guarded(call).accounts.push({
      ...sentAccount(call),
      id: call.world.newId(),
      set_defaut_autowithdraw: '0',
    })
  }),

  'user/update_account_data': partner((call) => {
    const { accounts } = guarded(call)
    const account = accountAsked(call)
    if (account.isLocked) refuse(1, 'This account cannot be changed now')
    // These two outlive the change. They are spread in last, so sent fields of the same name
    // cannot replace them, while the values of unreviewed are set anew.
    const { id, set_defaut_autowithdraw } = account
    accounts[accounts.indexOf(account)] = { ...sentAccount(call), id, set_defaut_autowithdraw }
  }),

  'user/set_payment_default': partner((call) => {
    const { accounts } = guarded(call)
    const chosen = accountAsked(call)
    if (chosen.status !== 1) refuse(1, 'This account is not approved yet')
    // Keeps one default per currency: choosing a dollar account clears the other dollar accounts
    // and leaves the euro default alone.
    for (const account of accounts)
      if (account.payment_currency === chosen.payment_currency)
        account.set_defaut_autowithdraw = account === chosen ? '1' : '0'
  }),

  'user/delete_account': partner((call) => {
    const { accounts } = guarded(call)
    // accountAsked refuses an unknown id before splice runs. An index of -1 would remove the last
    // account instead.
    accounts.splice(accounts.indexOf(accountAsked(call)), 1)
  }),

  'user/user_tax_new_list': partner<typeof listTaxForms>((call) => ({ list: own(call).taxForms })),

  'user/save_user_tax_new': partner<typeof saveTaxForm>((call) => {
    // An empty text counts as missing too.
    const given = (name: string) => call.input.text(name) || refuse(1, `The field ${name} is missing`)
    const id = call.world.newId()
    own(call).taxForms.push({
      id,
      tax_from: given('tax_from'),
      tax_no: given('tax_no'),
      file_name: given('file_name'),
      file_url: given('file_url'),
    })
    return { id }
  }),

  'user/check_payment_password': partner(checkOldPassword),

  'user/save_payment_password': partner((call) => {
    const { world, input } = call
    const payouts = own(call)
    checkTfa(call)
    const password = input.raw<string>('password') ?? ''
    // Exactly six characters with at least one digit and one letter from a to z in either case:
    // abc123 passes, 123456 and abcdefg1 do not.
    if (!/^(?=.*\d)(?=.*[a-z]).{6}$/i.test(password)) refuse(1, 'Take 6 characters with a letter and a digit')
    if (password !== input.raw('repeat_password')) refuse(1, 'The two passwords differ')
    // A mailed code stands in for the old password. Without a code the old one is needed, unless
    // none has been set yet.
    if (input.has('code')) checkCode(world, call.partner.email, input.text('code'))
    else if (payouts.password) checkOldPassword(call)
    payouts.password = password
  }),

  'user/forget_payment_password_send_email': partner((call) => {
    const payouts = own(call)
    // Each mail lowers the count by one, and at zero the call is refused before anything is sent.
    if (!payouts.mailsLeft) refuse(10019, 'You have asked for too many codes today')
    payouts.mailsLeft--
    mailCode(call.world, call.partner.email, 'Reset your payment password')
  }),

  /** Only looks: the code is used up with the new password. */
  'user/forget_payment_password_validate_code': partner((call) => {
    // Called for its check of the right; the record itself is not needed.
    own(call)
    // Of several letters with a code to this partner, the one that stands first counts. Without
    // such a letter the code is undefined and the comparison below refuses.
    const sent = call.world.letters.find(({ to, code }) => to === call.partner.email && code)
    if (sent?.code !== call.input.text('code')) refuse(1001, 'This code is wrong')
  }),
})
