/*
 * Adds, tracks and presents the parcels of a proposal, and sums up their state in one word.
 * Shipments are found by proposal id, which may be of any kind of proposal. A new one waits
 * without a code until `track` gives it one, and the status then follows from that code.
 */
import { omit } from 'es-toolkit'
import type { CampaignFulfillment, Recipient } from '@/shared/fulfillment/shipments'
import { products, refuse, type BrandCall, type Input, type World } from '~sandbox/core'
import { ownProducts } from './campaigns'
import {
  eventsOf,
  FIRST_SHIPMENT,
  reports,
  shipments,
  waitingShipment,
  type Shipment,
} from './shipments.records'

/**
 * Gives an empty list if nothing is to be sent.
 */
export const shipmentsOf = (world: World, { id }: { id: number }) =>
  world.get(shipments).filter(({ proposal }) => proposal === id)

export function addShipment(world: World, proposal: number, productIds: number[], address: Recipient) {
  const all = world.get(shipments)
  // The id comes from the length of the list, so shipments must not be removed. The address is
  // copied to keep it as it was at this moment.
  all.push(waitingShipment(FIRST_SHIPMENT + all.length, proposal, productIds, { ...address }))
}

/** What `create_fulfillment` brings. */
export function addSentShipment(call: BrandCall, proposal: number) {
  const { world, input } = call
  const chosen = ownProducts(call, input.list('product_ids').map(Number))
  // Two products against three `skus` are refused, and so is an empty choice.
  if (!chosen.length || chosen.length !== input.list('skus').length) refuse(1, 'These are not your products')
  // `address2` is not among them, as it may be empty.
  const needed = ['country_id', 'full_name', 'phone', 'address1', 'city', 'state', 'zip_code']
  // The first empty field refuses the whole call, before any shipment is added.
  const address = needed.map((field) => [field, input.text(field) || refuse(1, 'The address is not whole')])
  addShipment(
    world,
    proposal,
    chosen.map(({ id }) => id),
    { ...Object.fromEntries(address), address2: input.text('address2') },
  )
}

/** The end of a code says how the parcel fares. */
export function track(shipment: Shipment, input: Input) {
  const code = input.text('tracking_code') || refuse(1, 'The tracking code is missing')
  // A code that ends in -D is delivered, one in -X failed, and any other is on its way. Capitals
  // matter.
  const status = code.endsWith('-D') ? 'Delivered' : code.endsWith('-X') ? 'Exception' : 'Shipping'
  // Sending the same code again keeps status and events, so the link or the carrier can be
  // corrected alone.
  if (code !== shipment.code) Object.assign(shipment, { code, status, events: eventsOf(status) })
  Object.assign(shipment, { url: input.text('tracking_url'), carrier: input.number('tracking_ship_type', 1) })
}

/**
 * Leaves out `is_default`, which an address from an address book may carry. Products are filtered
 * from the full list, so they come in its order, and an id that is there twice shows once.
 */
export const shipmentFields = (world: World, shipment: Shipment): CampaignFulfillment => ({
  ...omit(shipment.address as Recipient & { is_default?: number }, ['is_default']),
  ...{ id: shipment.id, status: shipment.status, status_detail: shipment.events },
  ...{ tracking_code: shipment.code, tracking_url: shipment.url, tracking_ship_type: shipment.carrier },
  product_list: world
    .get(products)
    .filter(({ id }) => shipment.products.includes(id))
    .map(({ id, name, sku }) => ({ id, name, sku })),
})

/** All of a proposal's shipments in one word, with how many of them it is true. */
export function deliveryOf(world: World, proposal: { id: number }) {
  const own = shipmentsOf(world, proposal)
  const total = own.length
  const count = (status: string) => own.filter((one) => one.status === status).length
  const [lost, delivered, waiting] = [count('Exception'), count('Delivered'), count('AwaitingShipment')]
  // Undefined means that there is nothing to deliver, which is not the same as `Pending`.
  if (!total) return
  // One exception outweighs everything else, even if the other parcels have arrived.
  if (lost) return { label: 'Exception', count: lost, total }
  // Two delivered of three give `Partially Delivered` with a count of 2.
  if (delivered)
    return { label: delivered === total ? 'All Delivered' : 'Partially Delivered', count: delivered, total }
  // What is left has neither exceptions nor deliveries. With one of three waiting the answer is
  // `In Transit` with 2, which also takes in statuses such as `Returned`.
  return waiting === total
    ? { label: 'Pending', count: total, total }
    : { label: 'In Transit', count: total - waiting, total }
}

export const reportsOn = (world: World, all: { id: number }[]) =>
  world.get(reports).filter(({ proposal }) => all.some(({ id }) => id === proposal))
