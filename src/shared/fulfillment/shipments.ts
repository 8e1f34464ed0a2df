import type { Id } from '@/core/session/records'
import { t } from './texts'

/** The carrier's own words and time. */
export interface TrackingEvent {
  ful_status: string
  ftime: string
}

export interface Tracking {
  /** Empty until it is shipped. */
  tracking_code?: string
  tracking_url?: string
  tracking_ship_type?: Id
}

export type Recipient = { country_id?: Id; address2?: string | null } & Partial<
  Record<'full_name' | 'phone' | 'address1' | 'city' | 'state' | 'zip_code', string>
>

/** A shipment of free samples, of a proposal of any kind. */
export interface CampaignFulfillment extends Tracking, Recipient {
  id: Id
  product_list?: { name: string; sku: string }[]
  status: string
  status_detail?: TrackingEvent[]
}

/** In the order of their filter. */
export const shipmentStatuses = {
  AwaitingShipment: ['CAMP_FULFILLMENT_KEY9', 'warning'],
  AwaitingCarrier: ['CAMP_FULFILLMENT_KEY10', 'warning'],
  Shipping: ['CAMP_FULFILLMENT_KEY11', 'primary'],
  OutforDelivery: ['CAMP_FULFILLMENT_KEY12', 'primary'],
  Delivered: ['CAMP_FULFILLMENT_KEY13', 'success'],
  Returned: ['CAMP_FULFILLMENT_KEY14', 'info'],
  Forwarded: ['CAMP_FULFILLMENT_KEY15', 'primary'],
  Exception: ['CAMP_FULFILLMENT_KEY16', 'danger'],
  CustomClearance: ['CAMP_FULFILLMENT_KEY17', 'primary'],
  Refused: ['CAMP_FULFILLMENT_KEY18', 'danger'],
} as const
export type ShipmentStatus = keyof typeof shipmentStatuses

/** One that we don't know is shown as it came. */
export function shipmentStatus(value: string) {
  const known = Object.hasOwn(shipmentStatuses, value) && shipmentStatuses[value as ShipmentStatus]
  return { value, label: known ? t(known[0]) : value, type: known ? known[1] : ('info' as const) }
}
