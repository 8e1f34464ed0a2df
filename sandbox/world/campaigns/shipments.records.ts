/*
 * Defines shipments and misconduct reports, and derives the samples of both. Shipments come from
 * approved campaign proposals with products and from rate card proposals that have begun, in one
 * list with running ids. Reports are then drawn from the shipments that met an exception, so a
 * change in the statuses here also changes which proposals are reported.
 */
import type { Recipient, ShipmentStatus, TrackingEvent } from '@/shared/fulfillment/shipments'
import { daysAgo, records } from '~sandbox/core'
import { untouched } from '~sandbox/core/untouched'
import { addressOf, hasBegun } from '../proposals/proposal'
import { cardProposals } from '../proposals/proposals.records'
import { proposals } from './proposals.records'

export interface Shipment {
  id: number
  /** Id of a proposal of any kind. */
  proposal: number
  /**
   * Ids of the products in the parcel.
   */
  products: number[]
  address: Recipient
  status: ShipmentStatus
  /**
   * Empty until the parcel is sent; the brand's dashboard counts such a shipment as waiting for a
   * tracking code.
   */
  code: string
  url: string
  carrier: number
  /** The newest first. */
  events: TrackingEvent[]
}

/**
 * Both the samples and later shipments count up from here by their place in the list.
 */
export const FIRST_SHIPMENT = 580_001

/**
 * The starting point of samples and new shipments alike: no code, no address to follow and no
 * events.
 */
export const waitingShipment = (
  id: number,
  proposal: number,
  products: number[],
  address: Recipient,
): Shipment => ({
  ...{ id, proposal, products, address, status: 'AwaitingShipment' },
  ...{ code: '', url: '', carrier: 1, events: [] },
})

/**
 * Statuses that are missing here, such as `AwaitingCarrier`, have only the label as an event.
 */
const lastEvents: Partial<Record<ShipmentStatus, string>> = {
  Shipping: 'On its way',
  OutforDelivery: 'Out for delivery',
  Delivered: 'Delivered',
  Returned: 'Returned to the sender',
  Forwarded: 'Forwarded to a new address',
  Exception: 'The parcel could not be delivered',
  CustomClearance: 'Held at customs',
  Refused: 'Refused by the recipient',
}

/**
 * The last event is a day old and the label two days. Without a last event the label still counts
 * as two days old, because the empty place is dropped only after the days are given out.
 */
export const eventsOf = (status: ShipmentStatus) =>
  [lastEvents[status], 'Label created'].flatMap((ful_status, days) =>
    ful_status ? { ful_status, ftime: daysAgo(days + 1, '09:40').format('YYYY-MM-DD HH:mm') } : [],
  )

/** By proposal; the others take the rest in turn. */
const told: Record<number, ShipmentStatus[]> = {
  500_001: ['Delivered', 'Forwarded'],
  500_006: ['Exception', 'OutforDelivery'],
  500_007: ['AwaitingShipment'],
  500_009: ['Returned'],
  500_010: ['Refused'],
  500_013: ['AwaitingShipment'],
}
/**
 * The two exceptions at the start supply the reports below, which skip proposals named in `told`.
 */
const rest: ShipmentStatus[] = [
  'Exception',
  'Exception',
  'AwaitingCarrier',
  'Shipping',
  'CustomClearance',
  'Delivered',
]

/**
 * Any other progress of a rate card proposal that has begun counts as `Delivered`.
 */
const byProgress: Record<string, ShipmentStatus> = {
  'Draft Pending': 'AwaitingShipment',
  'Draft uploaded': 'AwaitingShipment',
  'Draft Approved': 'Shipping',
}

export const shipments = records('shipments', (world): Shipment[] => {
  // Moves on only for proposals that are not in `told`, since the right side of `??` is not run
  // for the others. After six it starts again.
  let turn = 0
  // Looks for the approval in the log and not at the status, so proposals that were later paid,
  // expired or terminated keep their parcels.
  const ofCampaigns = world
    .get(proposals)
    .filter(({ products, log }) => products.length && log.some(({ event }) => event === 'Approved'))
    .flatMap((proposal) =>
      (told[proposal.id] ?? [rest[turn++ % rest.length]!]).map((status) => ({ proposal, status })),
    )
  const ofRateCards = world
    .get(untouched)
    .get(cardProposals)
    .filter((proposal) => hasBegun(proposal) && proposal.free_products.length)
    .map(({ id, free_products, card, status }) => ({
      proposal: { id, products: free_products, address: addressOf(card) },
      status: byProgress[status] ?? 'Delivered',
    }))
  // Numbers run on across both sources: the third shipment is 580_003 with the code PX4402. A
  // waiting one uses up a number too, but gets no code. Addresses are copied, so a change to one
  // does not reach its source.
  return [...ofCampaigns, ...ofRateCards].map(({ proposal: { id, products, address }, status }, nth) => ({
    ...waitingShipment(FIRST_SHIPMENT + nth, id, products, { ...address }),
    ...(status !== 'AwaitingShipment' && {
      ...{ status, events: eventsOf(status), code: `PX${4400 + nth}` },
      url: `https://parcels.example/PX${4400 + nth}`,
    }),
  }))
})

/**
 * About a proposal as a whole, not about a single shipment.
 */
export interface Report {
  id: number
  proposal: number
  /** 1 waits, 2 is withdrawn, 3 upheld, 4 rejected. */
  status: number
  created: number
  issue_type: number
  supplementary_details: string
  screenshots: string[]
  process_reason?: string
}

/** The oldest first. */
export const reports = records('misconductReports', (world): Report[] =>
  world
    .get(shipments)
    .filter(({ proposal, status }) => status === 'Exception' && !told[proposal])
    .slice(0, 2)
    .map(({ proposal }, nth) => ({
      ...{ id: 585_001 + nth, proposal, status: 3 + nth, created: daysAgo(1).unix(), issue_type: 4 - nth },
      supplementary_details: 'The address was changed three times.',
      screenshots: ['/sandbox/files/banner-coffee.png'],
      process_reason: nth ? 'The carrier lost the parcel.' : 'The influencer did not answer us either.',
    })),
)
