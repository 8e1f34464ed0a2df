/*
 * Steers the payment settings page between the list, the password view and the account forms.
 * Choosing a currency returns to the list and loads the settings, and a load may open the account
 * named in the address. Editing fetches the account first and then goes through show, which has
 * the last word on the view.
 */
import { ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useAction, useLoad } from '@/core/api'
import { scrollAllToTop } from '@/core/scrollToTop'
import { isSet, sameId } from '@/core/session/records'
import { refreshPartnerCounts } from '@/shared/frame/partner/account'
import {
  type PayoutAccount,
  type PayoutAccountDetail,
  type RejectReason,
  fetchAccount,
  fetchSettings,
} from './settings.api'

/** A form holds the account that it edits, so that nothing of it is left once the view changes. */
type View =
  | { name: 'list' | 'password' }
  | { name: 'form'; kind: number; edited?: PayoutAccountDetail; hasError?: boolean }

/** What the settings page shows, and the ways from one view to the next. */
export function usePayoutAccounts() {
  const route = useRoute()
  const router = useRouter()

  const currency = ref('USD')
  const settings = useLoad(fetchSettings)
  const view = shallowRef<View>({ name: 'list' })
  const isGuideDone = ref(false)
  const rejectReasons = shallowRef<RejectReason[]>([])
  const showRejectModal = ref(false)

  function show(next: View) {
    // Without a payment password a form gives way to the password view. The form asked for isn't
    // remembered.
    const isLocked = next.name === 'form' && !isSet(settings.data.value?.issetPayPass)
    view.value = isLocked ? { name: 'password' } : next
    scrollAllToTop()
  }

  const detail = useAction(fetchAccount)
  async function edit({ id, has_error, is_show_tax_info }: PayoutAccount) {
    if (isSet(is_show_tax_info)) isGuideDone.value = true
    // Each view is a new object, so comparing it after the wait tells whether anything was shown
    // meanwhile. Even a return to the list makes the late answer drop out.
    const from = view.value
    const answer = await detail.run(id)
    if (!answer?.ok || view.value !== from) return
    const { atype, reject_reasons } = answer.data.account_info
    rejectReasons.value = Array.isArray(reject_reasons) ? reject_reasons : []
    showRejectModal.value = rejectReasons.value.length > 0
    // The atype becomes a number so that it can be compared with kinds.
    show({ name: 'form', kind: Number(atype), edited: answer.data, hasError: Number(has_error) > 0 })
  }

  function backToInit() {
    show({ name: 'list' })
    void settings.load(currency.value)
  }
  // Runs at once, which does the first load. A later change of currency closes an open form.
  watch(currency, backToInit, { immediate: true })

  watch(settings.data, (data) => {
    const id = route.query.abnormal_payment_id?.toString()
    if (!id) return
    const account = data?.accountList.find((one) => sameId(one.id, id))
    if (account) void edit(account)
    // Clears the query whether or not the account was found, so the next load doesn't open it
    // again.
    void router.replace({ query: {} })
  })

  /** The dot on the account menu follows the accounts. */
  function changed() {
    backToInit()
    void refreshPartnerCounts()
  }

  return {
    currency,
    settings,
    view,
    show,
    edit,
    isFetching: detail.busy,
    backToInit,
    changed,
    isGuideDone,
    rejectReasons,
    showRejectModal,
  }
}
