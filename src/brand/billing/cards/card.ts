import type { SavedPaymentMethod } from './cards.api'

export const maskedNumber = ({ card }: SavedPaymentMethod) => `**** **** ${card?.last4 || '-'}`
export const holderOf = ({ billing_details }: SavedPaymentMethod) => billing_details?.name || '-'
export const expiryOf = ({ card }: SavedPaymentMethod) =>
  card?.exp_month ? `${String(card.exp_month).padStart(2, '0')}/${card.exp_year}` : '-'
