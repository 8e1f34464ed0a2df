import { ApiClient, reading } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export interface SavedPaymentMethod {
  id: Id
  card?: { last4?: string; exp_month?: Id; exp_year?: Id }
  billing_details?: { name?: string }
  is_default: Flag
  is_auto_recharge: Flag
  /** It can't pay before the bank's code was entered. */
  need_verify?: Flag
}

/** `client_secret` is good for one card. */
export interface CardSetupSecret {
  public_key: string
  client_secret: string
}

export interface CardChoices {
  /** Otherwise the card serves one payment. */
  isSaved: boolean
  isDefault: boolean
  isAutoRecharge: boolean
}

export type AddedCard = Pick<SavedPaymentMethod, 'id' | 'need_verify'>

export const listCards = () => ApiClient.get<SavedPaymentMethod[]>('a/payment/remote_pay_method_list')

export const fetchSetupSecret = () => ApiClient.get<CardSetupSecret>('a/payment/setup_secret')

export async function addCard(
  stripe_payment_method: string,
  { isSaved, isDefault, isAutoRecharge }: CardChoices,
) {
  const flag = (isOn: boolean) => (isSaved && isOn ? '1' : '0')
  const answer = await ApiClient.post<AddedCard | Id>('a/payment/add_pay_method', {
    stripe_payment_method,
    is_default: flag(isDefault),
    auto_recharge: flag(isAutoRecharge),
    is_save: flag(true),
  })
  return reading(answer, (added): AddedCard => (typeof added === 'object' ? added : { id: added }))
}

export const deleteCard = (id: Id) => ApiClient.post('a/payment/del_pay_method', { id })

export const setAutoRecharge = (id: Id, isOn: boolean) =>
  ApiClient.get('a/payment/update_pay_auto', { params: { id, auto_recharge: Number(isOn) } })

export const setDefaultCard = (id: Id) => ApiClient.post('a/payment/set_default_pay_method', { id })

export const verifyCard = (id: Id, code: string) =>
  ApiClient.post('a/payment/verify_pay_method', { id, code })

export const fetchLockedAmount = () => ApiClient.get<{ prepaid_locked?: Id }>('/a/account/account_info')
