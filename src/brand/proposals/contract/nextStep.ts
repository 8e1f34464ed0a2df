import { isSet } from '@/core/session/records'
import type { ContractState } from '@/shared/collab/contract/contract.api'

/** The brand stays on the signing page, pays there, or goes on to the proposal. */
export type Step = 'stay' | 'pay' | 'leave'

export const statusOf = ({ display_status, rate_card_status }: ContractState) =>
  display_status || rate_card_status || ''

export const paymentStep = (state: ContractState): Step =>
  statusOf(state) !== 'Payment Required' ? 'stay' : Number(state.price) > 0 ? 'pay' : 'leave'

/** `wasPaying`: this tab has opened the pay dialog for the proposal. */
export function stepAfterSigning(answer: ContractState, before: ContractState, wasPaying: boolean): Step {
  if (['Sign Required', 'Payment Required'].includes(statusOf(answer))) return paymentStep(answer)
  return wasPaying || isSet((answer.contract ?? before.contract)?.all_signed) ? 'leave' : 'stay'
}

/** Who comes back from a checkout has nothing more to do here. */
export const isBackFromPaying = (state: ContractState, wasPaying: boolean) =>
  wasPaying && !['Sign Required', 'Payment Required'].includes(statusOf(state))
