/*
 * Answers the requests that take a proposal through its contract, the approval of drafts, the
 * launch and the shipping of products. Reading and signing a contract are open to both sides, and
 * partyOf settles which side is calling; the other actions belong to the brand. They look up the
 * record first, refuse when its state doesn't fit, and then change it in place or leave that to
 * the helpers.
 */
import type { SavedTracking } from '@/brand/proposals/proposals.api'
import type { ContractState } from '@/shared/collab/contract/contract.api'
import { receivedProposal } from '~sandbox/world/collaboration/received'
import { actions, both, brand, checkScope, refuse, type MemberCall } from '~sandbox/core'
import { addSentShipment, shipmentsOf, track } from '~sandbox/world/campaigns/shipments'
import { contractOf, listFields } from '~sandbox/world/proposals/fields'
import { advance, cardDraft, sentFiles, sign, work } from '~sandbox/world/proposals/progress'
import { hasBegun } from '~sandbox/world/proposals/proposal'
import { askedProposal, proposalsOf } from '~sandbox/world/proposals/proposals'

/**
 * The 'brand' key tells the two kinds of call apart. Side and proposal are returned together so
 * that later steps can't pair one side with the other's lookup.
 */
const partyOf = (call: MemberCall) =>
  'brand' in call
    ? { side: 'brand' as const, proposal: askedProposal(call) }
    : { side: 'partner' as const, proposal: receivedProposal(call) }

function contractState(call: MemberCall): ContractState {
  const { side, proposal } = partyOf(call)
  const { display_status, rate_card_status, price, brand_name, partner_name } = listFields(
    call,
    side,
    proposal,
  )
  return {
    display_status,
    rate_card_status,
    price,
    brand_name,
    partner_name,
    contract: contractOf(call, side, proposal),
  }
}

export default actions({
  'rate_card/contracts': both<ContractState>(contractState),

  'rate_card/sign_contract': both<ContractState>((call) => {
    const { side, proposal } = partyOf(call)
    // Signing comes first because contractState looks the proposal up again, so the answer shows
    // the contract as it is after this signature.
    sign(call, side, proposal)
    return contractState(call)
  }),

  /** A brand only hands in the files of a contract that has none. */
  'rate_card/accept_proposal': brand((call) => {
    const proposal = askedProposal(call)
    if (proposal.status !== 'Sign Required' || proposal.files.length)
      refuse(1, 'This proposal does not wait for a contract')
    proposal.files = sentFiles(call, proposal)
  }),

  'rate_card/approve_draft': brand((call) => {
    // The scope is checked before the lookup, so a member without it is turned away whether or not
    // the draft exists.
    checkScope(call, 'view_influencer_campaign')
    const { proposal, task } =
      cardDraft(call, call.input.number('id')) ?? refuse(1, 'This draft does not exist')
    work(proposal, task, 'ApproveDraft')
  }),

  'rate_card/confirm_launch': brand((call) =>
    advance(call.world, askedProposal(call), 'launch', 'ConfirmLaunch'),
  ),

  'rate_card/create_fulfillment': brand((call) => {
    const proposal = askedProposal(call)
    if (!hasBegun(proposal)) refuse(1, 'Products are shipped once the proposal is signed and paid')
    addSentShipment(call, proposal.id)
  }),

  /** No carrier knows a code that ends in "-N". */
  'rate_card/update_fulfillment': brand<SavedTracking>((call) => {
    const { world, input } = call
    // The search covers just the shipments of the caller's own proposals, so the id of another
    // brand's shipment is refused as if it didn't exist.
    const own = proposalsOf(call).flatMap((proposal) => shipmentsOf(world, proposal))
    const shipment =
      own.find(({ id }) => id === input.number('id')) ?? refuse(1, 'This shipment does not exist')
    // track has to run before the code is tested, since the test must see the shipment as this
    // request leaves it.
    track(shipment, input)
    if (!shipment.code.endsWith('-N')) return { logistics_lookup_ok: true, logistics_lookup_message: '' }
    // The request itself still succeeds and the shipment keeps its code. A code such as "123-N"
    // resets the status, empties the events and reports the failed lookup in the answer.
    Object.assign(shipment, { status: 'AwaitingCarrier', events: [] })
    return { logistics_lookup_ok: false, logistics_lookup_message: 'The carrier does not know this code' }
  }),
})
