import { computed, reactive, ref, watch } from 'vue'
import { isSilent, sayFailure } from '@/core/api'
import { isMobileLayout } from '@/core/layout'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { toast } from '@/core/toast'
import { htmlToPlainText, isEmptyBody, plainTextToHtml } from '@/shared/editor'
import { isRestricted } from '@/shared/global/partnerRules'
import { isProgramStatusOff } from '@/shared/global/useBrandGlobal'
import type { ChatDraft } from '../address'
import { sendMessage } from '../chat.api'
import { t } from '../texts'

/** By writer and conversation, so that a click beside the drawer loses nothing. */
const unsent = new Map<string, { html: string; isSending: boolean }>()

function unsentTo(chatuid: string) {
  const brand = RUNNING_MODE === 'brand' && useBrandStore()
  const writer = brand ? [brand.accountDetails.user.uid, brand.brandId] : usePartnerStore().accountDetails.uid
  const key = `${writer} ${chatuid}`
  if (!unsent.has(key)) unsent.set(key, { html: '', isSending: false })
  return reactive(unsent.get(key)!)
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
    if (answer.message?.includes('RATE_CARD_NO_REVISION_CHANCE'))
      toast.error(t('COLLAB_REVISION_FEEDBACK_NONE'))
    else if (answer.outcome === 'refused' || isSilent(answer)) sayFailure(answer)
    else toast.error(t('ALL_NETWORK_ERROR'))
  }

  return { reply, plain, writePlain, isUploading, restricted, send }
}
