/*
 * Lists the shipments of a campaign's approved proposals and lets the brand add one or update its
 * tracking. The two searches offer proposals and products to choose from, at most 20 products at a
 * time. Creating and updating both check that the proposal or shipment belongs to the brand before
 * they pass the call on to the shipment functions.
 */
import { orderBy } from 'es-toolkit'
import type {
  listShipments,
  searchProducts,
  searchProposals,
} from '@/brand/campaigns/fulfillment/fulfillment.api'
import { actions, page, productsOf, refuse } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { campaigner, named } from '~sandbox/world/campaigns/campaigns'
import { proposalsIn, proposalsOf } from '~sandbox/world/campaigns/moves'
import { approvalOf, brandsProposal, namedPartner, partnerOf } from '~sandbox/world/campaigns/proposals'
import {
  addSentShipment,
  deliveryOf,
  shipmentFields,
  shipmentsOf,
  track,
} from '~sandbox/world/campaigns/shipments'

export default actions({
  'campaign/fulfillment_list': campaigner<typeof listShipments>((call) => {
    const { world, input } = call
    // approvalOf gives the time of approval, and a proposal without one is dropped. The "!" on
    // approved_time below relies on this.
    const approved = proposalsOf(world, named(call, 'campaign_id')).filter(approvalOf)
    // One row per shipment: an approved proposal without shipments has no row but still counts in
    // the total.
    const all = approved.flatMap((proposal) =>
      shipmentsOf(world, proposal).map((shipment) => {
        const {
          full_name: name,
          phone,
          address1,
          address2,
          city,
          state,
          zip_code,
          country_id,
        } = shipment.address
        // The address may hold the country's id as text, so it is made a number first. An unknown
        // id gives undefined.
        const country = countries.find(({ id }) => id === Number(country_id))?.name_en
        // Empty parts are removed before joining, so a missing second line leaves no double comma:
        // "1 Mill Lane", "", "Leeds" becomes "1 Mill Lane, Leeds".
        const address = [address1, address2, city, state, zip_code, country].filter(Boolean).join(', ')
        return {
          ...{ ...shipmentFields(world, shipment), ...namedPartner(call, proposal) },
          ...{ proposal_id: proposal.id, approved_time: approvalOf(proposal)! },
          shipping_format: { name, phone, address, tracking_code: shipment.code },
        }
      }),
    )
    // Only the page uses the filtered rows. The counts below use all rows, so they stay the same
    // while the brand searches.
    const found = all.filter(
      (row) => input.allows('status', row.status) && input.finds('search_word', row.uname, row.proposal_id),
    )
    const count = (status: string) => all.filter((row) => row.status === status).length
    // Two measures stand side by side: total and delivered count proposals, the orders fields
    // count shipments. A proposal with two delivered shipments adds two to orders_delivered but at
    // most one to delivered.
    return {
      ...page(
        input.has('sort')
          ? orderBy(found, ['approved_time'], [input.text('sort_by') === 'asc' ? 'asc' : 'desc'])
          : found,
        input,
      ),
      total: approved.length,
      delivered: approved.filter((one) => deliveryOf(world, one)?.label === 'All Delivered').length,
      needs_fulfillment: count('AwaitingShipment'),
      orders_created: all.length,
      orders_delivered: count('Delivered'),
    }
  }),

  'campaign/search_proposal': campaigner<typeof searchProposals>((call) =>
    proposalsOf(call.world, named(call, 'campaign_id'))
      .filter(
        (one) =>
          call.input.finds('proposal_id', one.id) && (!call.input.flag('is_approved') || approvalOf(one)),
      )
      .map((one) => ({
        id: one.id,
        nickname: partnerOf(call.world, one).name,
        shipping_address: one.address,
      })),
  ),

  'campaign/search_product': campaigner<typeof searchProducts>(({ world, brand, input }) =>
    productsOf(world, { brand: brand.id })
      .filter(({ sku, name }) => input.finds('sku_word', sku, name))
      .slice(0, 20)
      .map(({ id, sku, name }) => ({ id, sku, name })),
  ),

  'campaign/create_fulfillment': campaigner((call) => {
    const proposal = brandsProposal(call)
    // The proposal has to be from the campaign named in the input as well as approved. Otherwise a
    // shipment could be added from the page of a different campaign.
    if (proposal.campaign !== call.input.number('campaign_id') || !approvalOf(proposal))
      refuse(1, 'This is no approved proposal of the campaign')
    addSentShipment(call, proposal.id)
  }),

  'campaign/update_fulfillment': campaigner(({ world, brand, input }) => {
    // Shipments are gathered through the brand's own proposals, so the id of another brand's
    // shipment is not found and is refused.
    const own = proposalsIn(world).flatMap((one) => (one.brand === brand.id ? shipmentsOf(world, one) : []))
    // Tracking starts only once the shipment is found, and the whole input goes along for it to
    // read.
    track(own.find(({ id }) => id === input.number('id')) ?? refuse(1, 'This shipment does not exist'), input)
  }),
})
