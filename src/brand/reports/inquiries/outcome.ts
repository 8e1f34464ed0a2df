import type { Id } from '@/core/session/records'
import type { InquiryCheck } from './inquiries.api'

/** A manual order, a change of the tracked one, or a manual order beside one that is settled. */
export const outcomeLabels = {
  add: 'INQUIRY_DATA_TIPS_KEY8',
  update: 'INQUIRY_DATA_TIPS_KEY9',
  submit: 'INQUIRY_DATA_TIPS_KEY10',
} as const

/** What a yes leads to; nothing for a "missing" order that was tracked, which can only be refused. */
export function outcomeOf(reason: Id, status?: string): keyof typeof outcomeLabels | undefined {
  if (status === undefined) return 'add'
  if (!['2', '3'].includes(String(reason))) return
  if (status === 'new') return 'update'
  if (status === 'effective' || status === 'void') return 'submit'
}

export const proposedCommission = (norm: InquiryCheck['norm'], claimed?: Id) =>
  norm?.aff_ba_unit ? Number(norm.aff_ba).toFixed(2) : claimed || 0
