/*
 * Runs the skill page: it loads the detail, has the agreement signed or withdrawn, and leads to a
 * new key or to the key manager. Whether the agreement is signed is read from the loaded detail,
 * and the key actions turn to the signing dialog while it is not. One dialog ref holds whichever
 * of the three dialogs is open, so they exclude each other.
 */
import { computed, ref, watch } from 'vue'
import { sayFailure, useAction, useLoad } from '@/core/api'
import { toast } from '@/core/toast'
import { ask } from '@/shared/dialogs/ask'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'
import type { NewKey } from './records'
import { cancelAgreement, createOwnKey, fetchSkillDetail, signAgreement } from './skills.api'
import { t } from './texts'

/** The agreement and the way to keys, all of which is the main user's. */
export function useSkillHub() {
  const { isMainUser } = useBrandGlobal()
  const detail = useLoad(fetchSkillDetail)
  watch(detail.failure, (failure) => failure && sayFailure(failure))
  void detail.load()

  const isSigned = computed(() => detail.data.value?.agreement_status === 'Signed')
  const dialog = ref<'agreement' | 'manager' | 'noKey'>()
  /** Whole only while its dialog is open. */
  const newKey = ref<NewKey>()
  // Remembers, while the agreement dialog is open, whether the key manager should follow it.
  let opensManager = false

  function askToSign(thenManage = false) {
    if (!isMainUser.value) return
    opensManager = thenManage
    dialog.value = 'agreement'
  }

  const signing = useAction(signAgreement)
  async function sign() {
    if (!(await signing.run())?.ok) return
    // Patched here so that isSigned is true at once, before the manager opens; the detail is
    // fetched again only when no manager follows.
    detail.data.value = { ...detail.data.value, agreement_status: 'Signed' }
    toast.success(t('SKILL_HUB_TOAST_AGREEMENT_SIGNED'))
    dialog.value = opensManager ? 'manager' : undefined
    if (!opensManager) void detail.load()
  }

  const withdrawal = useAction(cancelAgreement)
  async function withdraw() {
    if (!isMainUser.value) return
    const isDone = await ask({
      title: t('SKILL_HUB_WITHDRAW_TITLE'),
      text: t('SKILL_HUB_WITHDRAW_BODY'),
      button: t('SKILL_HUB_WITHDRAW'),
      danger: true,
      // Gives undefined or false when the withdrawal did not succeed.
      work: async () => (await withdrawal.run())?.ok,
    })
    if (!isDone) return
    toast.warning(t('SKILL_HUB_TOAST_AGREEMENT_WITHDRAWN'))
    void detail.load()
  }

  const applying = useAction(createOwnKey)
  async function applyForKey() {
    // Also reached by users other than the main one, for whom askToSign does nothing. After
    // signing, the key has to be applied for again.
    if (!isMainUser.value || !isSigned.value) return askToSign()
    const answer = await applying.run()
    if (!answer?.ok) return
    // The key may come as bare text or inside an object; null or an empty text leads to the noKey
    // dialog.
    const text = typeof answer.data === 'string' ? answer.data : answer.data?.api_key
    if (text) newKey.value = { text }
    else dialog.value = 'noKey'
  }

  function manageKeys() {
    if (isMainUser.value && isSigned.value) dialog.value = 'manager'
    else askToSign(true)
  }

  // Drops the whole key from memory before the detail is loaded again.
  function forgetKey() {
    newKey.value = undefined
    void detail.load()
  }

  return {
    detail,
    isMainUser,
    isSigned,
    dialog,
    newKey,
    isSigning: signing.busy,
    isApplying: applying.busy,
    askToSign,
    sign,
    withdraw,
    applyForKey,
    manageKeys,
    forgetKey,
  }
}
