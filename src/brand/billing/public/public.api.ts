import { done, failed } from '@/core/answer'
import { type Answer, ApiClient } from '@/core/api'
import type { Entries } from './entries'

export interface Receipt {
  order_number: string
  contact_email: string
}

/** These answers have an envelope of their own. */
export interface Bare<T> {
  status: number
  info?: string
  data: T
}

function opened<T>(answer: Answer<Bare<T>>): Answer<T> {
  if (!answer.ok) return answer
  return Number(answer.data?.status) === 200 ? done(answer.data.data) : failed('refused', answer.data?.info)
}

export const createPayment = (entries: Entries) =>
  ApiClient.post<Bare<{ payment_link?: string }>>(
    '/api/partner_payment/create',
    { ...entries, payment_type: entries.payment_type.join(',') },
    { isBare: true },
  ).then(opened)

export const fetchResult = (params: Record<string, unknown>) =>
  ApiClient.get<Bare<Receipt>>('/api/partner_payment/pay_result', { params, isBare: true }).then(opened)
