/*
 * Connects the rules for bank accounts to a live form. The starting values serve as the baseline
 * for unsaved changes and for the review's complaints. Labels, optional marks and the channel are
 * worked out from the current values, so they follow the chosen country and type.
 */
import { isEqual } from 'es-toolkit'
import { computed } from 'vue'
import { toast } from '@/core/toast'
import { ask } from '@/shared/dialogs/ask'
import { useForm } from '@/shared/forms/useForm'
import { useLeaveGuard } from '@/shared/forms/useLeaveGuard'
import type { PayoutAccountSave } from '../settings.api'
import { type AccountFormProps, isLocked } from './account'
import {
  type LabelledField,
  bankProblems,
  bankRequest,
  channelOf,
  firstValues,
  isOptional,
  labelsOf,
  saveProblem,
} from './bank'
import { t } from './texts'

/** A bank account's values, with the review's complaints and what follows from its country. */
export function useBankForm(given: AccountFormProps, save: (account: PayoutAccountSave) => void) {
  const first = firstValues(given)
  const form = useForm(first, {
    rules: (values) => bankProblems(values, given.settings),
    send: (values) => save(bankRequest(values, given)),
  })
  const { values } = form
  // Typing the first values back counts as no change. isSaved is read from the given props at each
  // check, so don't destructure it beforehand.
  useLeaveGuard(() => !given.isSaved && !isEqual(values, first))
  const disabled = isLocked(given.edited)
  const channel = computed(() => channelOf(given.settings.currency, values.bank_country_id))

  /** A complaint is about the stored value, and goes when that is changed. */
  function complaint(
    name: LabelledField,
    about: string[] = name === 'identitycard' ? [name, 'businesslicence'] : [name],
  ) {
    // Restoring the stored value brings the complaint back. The number of a business licence
    // shares the identitycard field, hence the two names looked up by default.
    if (values[name] !== first[name]) return
    return given.edited?.bankEditErrors?.findLast(({ field_str }) => about.includes(field_str))
  }
  // Goes away together with the complaint about accountname. The name comes from the last such
  // complaint that carries one, which may be an earlier complaint than the one displayed.
  const suggestion = computed(
    () =>
      complaint('accountname') &&
      given.edited?.bankEditErrors?.findLast((one) => one.field_str === 'accountname' && one.bank_name)
        ?.bank_name,
  )

  // The form's own error takes precedence over the review's complaint.
  function field(name: LabelledField) {
    const own = form.field(name)
    const label = t(labelsOf(values)[name])
    const title = isOptional(name, values, given.settings) ? t('BANK_OPTIONAL', { field: label }) : label
    return { ...own, title, error: own.error || complaint(name)?.msg_str }
  }

  // The thresholds depend on the country, so the chosen one is cleared: 10 is offered in China but
  // not elsewhere. The code that the new channel doesn't use is cleared too.
  function chooseCountry(country: string | null) {
    const bank_country_id = country ?? ''
    const dropped =
      channelOf(given.settings.currency, bank_country_id) === 'ACH' ? 'swiftcode' : 'routing_number'
    form.reset({ ...values, bank_country_id, threshold: '', [dropped]: '' })
  }

  async function submit() {
    const confirm = t('BANK_CONFIRM')
    if (!(await ask({ title: confirm, text: t('BANK_SUBMIT_CONFIRM'), button: confirm }))) return
    // saveProblem and the form's rules both read bankProblems, so the toast agrees with the errors
    // at the fields.
    const problem = saveProblem(values, given.settings)
    if (problem) toast.error(problem)
    await form.submit()
  }

  return {
    values,
    disabled,
    channel,
    suggestion,
    complaint,
    field,
    input: (name: LabelledField) => ({ ...field(name), disabled }),
    chooseCountry,
    chooseType: (mtype: string) => form.reset({ ...values, mtype }),
    submit,
  }
}
