/*
 * Wraps the requests behind a campaign's shipments: listing them, finding the approved proposals
 * and the products that a new one needs, creating it and updating its tracking. The id of a
 * proposal found by `searchProposals` and the ids and SKUs from `searchProducts` are what
 * `NewShipment` is built to carry.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { CampaignFulfillment, Recipient, Tracking } from '@/shared/fulfillment/shipments'
import type { Page } from '../campaigns.api'
import type { NamedPartner } from '../records'

export interface ListedShipment extends CampaignFulfillment, NamedPartner {
  proposal_id: Id
  shipping_format?: Partial<Record<'name' | 'phone' | 'address' | 'tracking_code', string>>
  approved_time: Id
}

/**
 * These figures arrive beside the page of rows, in the same answer to `listShipments`.
 */
export type ShipmentFigure =
  'total' | 'delivered' | 'needs_fulfillment' | 'orders_created' | 'orders_delivered'

export interface ShippedProposal {
  id: Id
  /** As its own page names it. */
  display_id?: Id
  nickname: string
  shipping_address?: Recipient
}

export interface FoundProduct {
  id: Id
  sku: string
  name: string
}

/** The two lists are joined by commas, and stand place by place. */
export interface NewShipment extends Recipient {
  proposal_id: Id
  /**
   * Products 7 and 9 with the SKUs A and B go out as "A,B" here and "7,9" below; leaving a gap in
   * only one list would shift the pairs.
   */
  skus: string
  product_ids: string
}

export type SentTracking = Tracking & { id: Id }

type ShipmentQuery = {
  campaign_id: Id
  sort?: string
  sort_by?: string
  search_word: string
  status: Id[]
  page_num: number
  page_size: number
}

const at = '/a/campaign'

export const listShipments = (params: ShipmentQuery) =>
  ApiClient.get<Page<ListedShipment> & Record<ShipmentFigure, Id>>(`${at}/fulfillment_list`, { params })
/**
 * `is_approved` is fixed, so callers can't ask for proposals in other states here.
 */
export const searchProposals = (campaign_id: Id, proposal_id?: string) =>
  ApiClient.get<ShippedProposal[]>(`${at}/search_proposal`, {
    params: { campaign_id, proposal_id, is_approved: '1' },
  })
export const searchProducts = (sku_word?: string) =>
  ApiClient.get<FoundProduct[]>(`${at}/search_product`, { params: { sku_word } })
export const createShipment = (campaign_id: Id, shipment: NewShipment) =>
  ApiClient.post(`${at}/create_fulfillment`, { campaign_id, ...shipment })
/**
 * An empty link is turned into undefined instead of being sent as an empty text.
 */
export const updateTracking = (tracking: SentTracking) =>
  ApiClient.post(`${at}/update_fulfillment`, {
    ...tracking,
    tracking_url: tracking.tracking_url || undefined,
  })
