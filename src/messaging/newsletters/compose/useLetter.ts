/*
 * Holds a letter from its opening to its sending: the mail, the recipients, the mailbox and the
 * date. The first input is kept as a snapshot, and leaving is guarded while the current input
 * differs from it, so what is filled in without the writer has to reach the snapshot too. Sending
 * at once and scheduling share one path, which ends in the sent box.
 */
import { isEqual, unionBy } from 'es-toolkit'
import { computed, ref, shallowRef } from 'vue'
import { lackOf, useMail } from '@/brand/partners'
import { sayFailure, useAction, useLoad } from '@/core/api'
import { goTo } from '@/core/pages/current'
import { toast } from '@/core/toast'
import { freePage } from '@/shared/forms/leavePage'
import { useLeaveGuard } from '@/shared/forms/useLeaveGuard'
import { editedLetter } from '../handOver'
import { type SentNewsletter, saveNewsletter, searchRecipients, sendTestNewsletter } from '../newsletters.api'
import { choiceOf, describeChoice, nobody, partnerEntry } from '../recipients/choice'
import { t } from '../texts'

/** A letter that is being written: a new one, perhaps to the partners `uids`, or a stored one. */
export function useLetter(stored: SentNewsletter | undefined, uids: string) {
  const { mail, chosen, isUploading, begin, pick } = useMail()
  // Has to come before the snapshot, or the stored mail would count as a change.
  begin(stored)
  const choice = shallowRef(stored ? choiceOf(stored) : nobody)
  const described = computed(() => describeChoice(choice.value))
  const isOwnMailbox = ref(false)
  // A missing time gives NaN, and both that and 0 become no date.
  const sendDate = ref(Number(stored?.send_time) || undefined)

  const input = () => ({ ...mail, ...described.value.fields })
  const first = shallowRef(input())
  useLeaveGuard(() => !isEqual(input(), first.value))

  async function addPartners() {
    // One page has to hold them all: 35 uids ask for a size of 35, while up to 20 leave it to the
    // search.
    const count = uids.split(',').length
    const answer = await useLoad(searchRecipients).load({
      select_all: 1,
      uids,
      page_size: count > 20 ? count : undefined,
    })
    // If the choice became a whole one meanwhile, it stands and the late partners are dropped.
    if (!answer || choice.value.whole) return
    if (!answer.ok) return sayFailure(answer)
    // Partners picked meanwhile follow those asked for, and one who is in both appears once. Ids
    // are compared as text, so the number 7 equals the string.
    const user = unionBy(answer.data.data.map(partnerEntry), choice.value.user, ({ id }) => String(id))
    choice.value = { ...choice.value, user }
    // Only the recipients are renewed in the snapshot, so mail typed meanwhile still counts as a
    // change.
    first.value = { ...first.value, ...described.value.fields }
  }
  if (uids) void addPartners()

  const written = () => ({ ...mail, send_via_brand_email: isOwnMailbox.value ? (1 as const) : (0 as const) })
  const lack = () => lackOf(mail, t('NEWSLETTER_SENTBOC_ADD_KEY16'), t('NEWSLETTER_SENTBOC_ADD_KEY17'))

  const testing = useAction(sendTestNewsletter)
  async function sendTest() {
    if (lack()) return toast.warning(lack())
    if ((await testing.run(written()))?.ok) toast.success(t('NEWSLETTER_SENTBOC_ADD_KEY1_3'))
  }

  const saving = useAction(saveNewsletter)
  /** The sent box takes a moment to open, in which a second press would send the letter again. */
  const isSent = ref(false)
  async function send(send_date?: number) {
    const { recipients, fields } = described.value
    const problem = lack() || (!recipients.length && t('NEWSLETTER_SENTBOC_ADD_KEY18'))
    if (problem) return toast.warning(problem)
    // No answer is treated like a failed one: the letter stays open and can be sent again.
    if (isSent.value || !(await saving.run({ ...written(), ...fields, id: stored?.id, send_date }))?.ok)
      return
    isSent.value = true
    if (stored) editedLetter.forget()
    toast.success(t('COMMON_MESSAGE_KEY2'))
    // Comes before the move, because the letter still differs from its snapshot.
    freePage()
    await goTo({ name: 'sentBox', query: { tab: send_date && 'schedule' } })
  }
  const schedule = () =>
    sendDate.value ? send(sendDate.value) : toast.warning(t('NEWSLETTER_SENTBOC_ADD_KEY15'))

  return {
    ...{ mail, chosen, isUploading, pick, choice, described, isOwnMailbox, sendDate },
    ...{ sendTest, send, schedule, isTesting: testing.busy },
    isSending: computed(() => saving.busy.value || isSent.value),
  }
}
