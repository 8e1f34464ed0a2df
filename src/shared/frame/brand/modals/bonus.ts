import { formRegex } from '@/core/constants'
import type { PayInfo } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'

/** The partner who gets a bonus, and the collaboration it is for, if any. */
export interface BonusFor {
  uid?: Id
  name?: string
  campaign_id?: Id
  proposal_id?: Id
}

export const isBonusAmount = (amount: string) => formRegex.positive.test(amount) && Number(amount) > 0

/** What the payment dialog is asked for. */
export function bonusPayment(
  { uid, campaign_id, proposal_id }: BonusFor,
  amount: string,
  remark: string,
  currency?: string,
): PayInfo {
  const collaboration = campaign_id ? { campaign_id, proposal_id } : proposal_id ? { proposal_id } : undefined
  return {
    type: 'pay',
    amount: Number(amount),
    data: {
      payment_type: collaboration ? 'bonus' : 'partner_bonus',
      userid: uid,
      bonus: Number(amount),
      remark,
      currency,
      ...collaboration,
    },
  }
}
