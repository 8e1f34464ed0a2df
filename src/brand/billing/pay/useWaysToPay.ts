import { computed, reactive, ref } from 'vue'
import { useLoad } from '@/core/api'
import type { PayInfo } from '@/core/session/brandStore'
import { type Id, isSet, sameId } from '@/core/session/records'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'
import { listCards } from '../cards/cards.api'
import { centsOf } from '../money'
import { useMoney } from '../useMoney'
import { canConfirm, offersFor } from './offers'
import { fetchQuote } from './pay.api'

export const BALANCE = 'balance_Id'

/** The price of one payment, the ways in which it can be paid, and the one chosen. */
export function useWaysToPay(payment: PayInfo) {
  const { accountDetails, isMainShopifyUser, isShopifyOtherPayment } = useBrandGlobal()
  const { balance } = useMoney()
  const isShopifyOnly = isMainShopifyUser.value && !isShopifyOtherPayment.value
  const isDollar = !isSet(accountDetails.value.base_currency?.has_base_currency)
  const offers = offersFor({ isDollar, isShopifyOnly, isShopify: isMainShopifyUser.value }, payment.type)

  const saved = useLoad(listCards)
  const cards = computed(() => saved.data.value ?? [])
  const chosen = ref<Id>()
  const isNewCard = ref(false)
  const choices = reactive({ isSaved: true, isDefault: true, isAutoRecharge: true })

  async function loadCards() {
    if (offers.cards) await saved.load()
  }

  /** Goes on with a card that was just stored. */
  async function takeCard(id: Id) {
    await loadCards()
    chosen.value = id
    isNewCard.value = false
  }

  function dropCard(id: Id) {
    saved.data.value = cards.value.filter((card) => !sameId(card.id, id))
    chosen.value = undefined
  }

  /** What the balance would have left, in cents; NaN where it is no way to pay. */
  const leftOf = (amount?: Id) =>
    payment.type === 'pay' ? centsOf(balance.value) - centsOf(amount || payment.amount) : NaN

  const quote = useLoad(async () => {
    const [answer] = await Promise.all([fetchQuote(payment), loadCards()])
    const usual = cards.value.find((card) => isSet(card.is_default))
    chosen.value = answer.ok && leftOf(answer.data.amount) >= 0 ? BALANCE : usual?.id
    choices.isDefault = !usual
    return answer
  })
  void quote.load()

  const left = computed(() => leftOf(quote.data.value?.amount))
  const isCovered = computed(() => left.value >= 0)

  return {
    quote,
    offers,
    cards,
    cardsFailure: saved.failure,
    chosen,
    isNewCard,
    choices,
    isCovered,
    hasBalance: computed(() => !Number.isNaN(left.value)),
    isFromBalance: computed(() => chosen.value === BALANCE && !isNewCard.value),
    isConfirmable: computed(() =>
      canConfirm({
        type: payment.type,
        isCovered: isCovered.value,
        isShopifyOnly,
        hasCards: cards.value.length > 0,
        isNewCard: isNewCard.value,
      }),
    ),
    loadCards,
    takeCard,
    dropCard,
  }
}

export type WaysToPay = ReturnType<typeof useWaysToPay>
