import type { Recipient } from '@/shared/fulfillment/shipments'
import { now, sum, toCents, type Mode } from '~sandbox/core'
import type { LogEntry, ProposalCoupon, Work } from '../campaigns/proposals.records'
import type { Card, Offer, Rights } from './cards.records'

// prettier-ignore
export const statuses = [
  'Completed', 'Applied', 'Payment Required', 'Sign Required', 'Pending Partner Signature', 'Draft Pending',
  'Draft uploaded', 'Draft Approved', 'Content Posted', 'Canceled', 'Partner Declined',
] as const
export type Status = (typeof statuses)[number]

export interface Task extends Offer, Work {
  /** How often the brand has sent its draft back. */
  returns: number
  /** Unix seconds. */
  deadline_for_review_start: number
  deadline_for_review_end: number
  deadline_to_post_start: number
  deadline_to_post_end: number
}

/** What the brand writes; an edit replaces all of it. */
export interface Terms {
  collaboration_models: string[]
  tasks: Task[]
  /** Ids of the brand's products. */
  free_products: number[]
  other_products: number[]
  creatives: number[]
  commission_rate?: number
  coupon?: { discount: number; duration: number; duration_start: number; duration_end: number }
  content_rights?: Rights
}

/** A file of the contract, with the names typed under it. */
export interface SignedFile extends Partial<Record<Mode, string>> {
  /** May be a path of this server. */
  file_url: string
  file_name: string
}

/** A brand's proposal on a rate card; both sides read this one record. */
export interface Proposal extends Terms {
  id: number
  brand: number
  uid: number
  /** As it was when the proposal was sent. */
  card: Card
  status: Status
  /** The partner has signed every file of the contract. */
  hasPartnerSigned?: boolean
  created_time: number
  approved_time: number
  files: SignedFile[]
  coupons: ProposalCoupon[]
  /** The newest first. */
  log: LogEntry[]
}

export const priceOf = ({ tasks, content_rights }: Terms) =>
  toCents(sum(tasks, 'price') + (content_rights?.price ?? 0))

export const needsContract = ({ collaboration_models }: Pick<Terms, 'collaboration_models'>) =>
  collaboration_models.some((model) => model === 'Flat Fee' || model === 'Free Sample')

export const AT_WORK: Status[] = ['Draft Pending', 'Draft uploaded', 'Draft Approved']

/** It is paid, or had nothing to pay. */
export const hasBegun = ({ status }: Pick<Proposal, 'status'>) =>
  [...AT_WORK, 'Content Posted', 'Completed'].includes(status)

/** Where the samples go. */
export const addressOf = ({ shipping_address }: Card) => ({ ...shipping_address }) as Recipient

export const couponOf = ({ id, coupon, commission_rate = 0 }: Proposal): ProposalCoupon[] =>
  coupon
    ? [
        {
          ...{
            id: id + 2_000_000,
            code: `RC${id}-${coupon.discount}`,
            status: 'pending',
            created_time: now(),
          },
          ...{ discount: coupon.discount.toFixed(2), discount_type: 'percent' },
          ...{ attribution_commission: commission_rate.toFixed(2), attribution_commission_type: 'percent' },
        },
      ]
    : []
