/*
 * Keeps what somebody is writing in a conversation, and sends it. Each draft is one reactive
 * object in a map that outlives the view, so a reopened conversation finds the same object, and a
 * watcher copies its text to session storage for the next load. Around that draft, useReply puts
 * what belongs to one view: the plain text of phones, the state of uploads and the checks before
 * sending.
 */
import { computed, effectScope, reactive, ref, toRef, watch } from 'vue'
import { isSilent, sayFailure } from '@/core/api'
import { isMobileLayout } from '@/core/layout'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { session } from '@/core/storage'
import { toast } from '@/core/toast'
import { htmlToPlainText, isEmptyBody, plainTextToHtml } from '@/shared/editor'
import { isRestricted } from '@/shared/global/partnerRules'
import { isProgramStatusOff } from '@/shared/global/useBrandGlobal'
import type { ChatDraft } from '../address'
import { sendMessage } from '../chat.api'
import { t } from '../texts'

/** By session, writer and conversation, so that a click beside the drawer loses nothing. */
const unsent = new Map<string, { html: string; isSending: boolean }>()

/**
 * A stored number does no harm: a key looked up in 7 is undefined, and spreading 7 adds nothing.
 */
const storedTexts = () => session.readJson<Record<string, unknown>>(`chat_unsent_${RUNNING_MODE}`) ?? {}

/** For the next load of the page. A picture that is still being uploaded has no address yet. */
function store(key: string, html: string) {
  const lasting = html.replace(/<img(?![^>]*\ssrc=)[^>]*>/g, '')
  // JSON leaves out a key that is undefined, so an emptied text also leaves the storage.
  const texts = { ...storedTexts(), [key]: isEmptyBody(lasting) ? undefined : lasting }
  session.write(`chat_unsent_${RUNNING_MODE}`, JSON.stringify(texts))
}

function writer() {
  if (RUNNING_MODE === 'brand') {
    const { token, accountDetails, brandId } = useBrandStore()
    return { token, ids: [accountDetails.user.uid, brandId] }
  }
  const { token, accountDetails } = usePartnerStore()
  return { token, ids: [accountDetails.uid, accountDetails.sub_user?.id] }
}

function unsentTo(chatuid: string) {
  const { token, ids } = writer()
  // A missing sub-user leaves a gap, which keeps writers apart: 7,,61843 for the account itself,
  // 7,3,61843 for its sub-user 3.
  const key = [...ids, chatuid].join()
  // The token counts in memory only. With a new token the draft is made anew from what the storage
  // holds.
  const known = unsent.get(token + key)
  if (known) return known
  const stored = storedTexts()[key]
  // Anything stored that isn't a string counts as nothing written.
  const reply = reactive({ html: typeof stored === 'string' ? stored : '', isSending: false })
  unsent.set(token + key, reply)
  // Beyond the conversation's closing: the answer to what was sent may come later.
  effectScope(true).run(() => watch(toRef(reply, 'html'), (html) => store(key, html)))
  return reply
}

const feedbackOn = ({ draft_id, task_id, proposal_id }: ChatDraft) => ({
  influencer_campaign_draft_id: String(draft_id),
  title: `Feedback on draft for task ${task_id} (Proposal ID: ${proposal_id})`,
})

/** What is being written to somebody, and its sending. */
export function useReply(chatuid: string) {
  const reply = unsentTo(chatuid)
  const isUploading = ref(false)
  const restricted = computed(
    () => RUNNING_MODE === 'partner' && isRestricted(usePartnerStore().accountDetails, 'mid', chatuid),
  )

  /** Phones write plain text, and send what they show. */
  const plain = ref('')
  watch(
    [() => reply.html, isMobileLayout],
    ([html, isPlain]) => {
      // Typing on a phone sets both values in writePlain, so they agree here and the text stays as
      // typed. Only HTML from elsewhere is converted, such as a stored draft, a cleared one or
      // what was written before the layout changed.
      if (isPlain && html !== plainTextToHtml(plain.value)) plain.value = htmlToPlainText(html)
    },
    { immediate: true },
  )
  function writePlain(text: string) {
    plain.value = text
    reply.html = plainTextToHtml(text)
  }
  const body = computed(() => (isMobileLayout.value ? plainTextToHtml(plain.value) : reply.html))

  /** Gives the message once it is sent. */
  async function send(draft?: ChatDraft) {
    // The flag belongs to the shared draft, so a conversation that is closed and reopened can't
    // send the text twice while the answer is on its way.
    if (reply.isSending) return
    if (restricted.value) return void toast.warning(t('FEATURE_RESTRICTED_TIP'))
    if (RUNNING_MODE === 'brand' && isProgramStatusOff()) return
    if (isUploading.value) return void toast.info(t('CHAT_WAIT_FOR_UPLOAD'))
    if (isEmptyBody(body.value)) return void toast.error(t('COMPONENT_CHAT_KEY9'))
    const written = reply.html
    reply.isSending = true
    const answer = await sendMessage(chatuid, body.value, draft && feedbackOn(draft))
    reply.isSending = false
    if (answer.ok) {
      // What was typed meanwhile isn't sent yet.
      if (reply.html === written) reply.html = ''
      return answer.data
    }
    // The text stays after a failed answer, ready to be sent again.
    if (answer.message?.includes('RATE_CARD_NO_REVISION_CHANCE'))
      toast.error(t('COLLAB_REVISION_FEEDBACK_NONE'))
    else if (answer.outcome === 'refused' || isSilent(answer)) sayFailure(answer)
    else toast.error(t('ALL_NETWORK_ERROR'), { key: 'request' })
  }

  return { reply, plain, writePlain, isUploading, restricted, send }
}
