import type { PayInfo } from '@/core/session/brandStore'

export interface Payer {
  /** It has no base currency of its own. */
  isDollar: boolean
  /** The group's main brand is a Shopify store that may not pay past Shopify. */
  isShopifyOnly: boolean
  isShopify: boolean
}

/** The ways of paying that a brand is offered; `list` is the balance or saved cards, with the confirm button. */
export function offersFor({ isDollar, isShopify, isShopifyOnly }: Payer, type: PayInfo['type']) {
  const cards = isDollar && !isShopifyOnly
  return {
    list: type === 'pay' || cards,
    cards,
    stripe_alipay: cards,
    shopify: isDollar && isShopify,
    paypal: !isShopifyOnly,
  }
}

interface Situation {
  type: PayInfo['type']
  /** The balance is enough. */
  isCovered: boolean
  isShopifyOnly: boolean
  hasCards: boolean
  isNewCard: boolean
}

/** False where neither the balance nor a card could pay. */
export const canConfirm = ({ type, isCovered, isShopifyOnly, hasCards, isNewCard }: Situation) =>
  type === 'refill' || isCovered || (!isShopifyOnly && (hasCards || isNewCard))
