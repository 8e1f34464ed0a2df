import { ref } from 'vue'
import { fetchBrandAccount } from '@/core/account/brandAccount'
import { isSilent, withoutToasts } from '@/core/api'
import { $bus } from '@/core/bus'
import { leaveFor } from '@/core/links'
import { type PayInfo, useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { freePage, guardPage } from '@/shared/forms/leavePage'
import { centsOf } from '../money'
import { t } from '../texts'
import { type PaymentMethod, sendPayment } from './pay.api'

/** Sends one payment, and sees to what follows from its answer. */
export function usePaying(payment: PayInfo) {
  const store = useBrandStore()
  const busy = ref(false)
  const problem = ref('')
  /** Nobody knows whether it was made, so it isn't offered again. */
  const isUnanswered = ref(false)

  const isOpen = () => store.payInfo === payment
  function close() {
    if (isOpen()) store.payInfo = false
  }

  async function send(method: PaymentMethod, cardId?: Id) {
    const answer = await withoutToasts(() => sendPayment(payment, method, cardId))
    if (isSilent(answer)) return
    if (answer.outcome === 'refused') {
      problem.value = answer.message || t('COMMON_MESSAGE_KEY1')
    } else if (!answer.ok) {
      isUnanswered.value = true
      withoutToasts(() => {
        void fetchBrandAccount()
        $bus.emit('pay-api-unanswered')
      })
    } else if (answer.data?.mode === 'over') {
      withoutToasts(() => {
        // Whoever added a brand is taken to the new one, whose account is loaded then.
        if (payment.data.payment_type !== 'create_sub_merchant') void fetchBrandAccount()
        if (isOpen()) $bus.emit('pay-api-success', answer)
      })
      toast.success(t('COMMON_MESSAGE_KEY2'))
      close()
    } else {
      // What was typed here is paid for on the provider's page, so leaving for that asks nothing.
      freePage()
      if (leaveFor(answer.data?.payment_url)) return close()
      guardPage()
      problem.value = t('PAY_ADDRESS_MISSING')
    }
  }

  /** A card payment names its card by `findCard`, which may have to save it first; without one nothing is sent. */
  async function pay(method: PaymentMethod, findCard?: () => Promise<Id | undefined> | Id | undefined) {
    if (busy.value || !isOpen()) return
    if (payment.type === 'refill' && !(centsOf(payment.amount) > 0)) {
      toast.error(t('CONPONENT_BILL_MODAL_KEY54'))
      return close()
    }
    busy.value = true
    problem.value = ''
    try {
      const cardId = await findCard?.()
      if (isOpen() && (!findCard || cardId !== undefined)) await send(method, cardId)
    } finally {
      busy.value = false
    }
  }

  return { busy, problem, isUnanswered, pay, close }
}
