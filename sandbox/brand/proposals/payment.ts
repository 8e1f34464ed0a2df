/*
 * Turns an accepted proposal into a purchase: the price is fixed at once, and `settle` later moves
 * the proposal on and adds the bill.
 */
import { convert, toCents, type BrandCall } from '~sandbox/core'
import { addBill, type Purchase } from '../billing/paymentTypes'
import { partnerOf } from './cards'
import { checkMove, move } from './moves'
import { askedProposal } from './proposals'
import { priceOf } from './proposals.records'

/** The price is the proposal's own, whatever the page showed. */
export function rateCardPayment(call: BrandCall): Purchase {
  const proposal = askedProposal(call, 'proposal_id')
  checkMove(proposal, 'pay')
  const price = toCents(convert(priceOf(proposal), 'USD', call.brand.currency))
  return {
    price,
    // The move comes first because it checks the status again: a proposal already paid is refused
    // before a second bill is added.
    settle(paid_type) {
      move(proposal, 'pay')
      addBill(call, {
        type: 'rate_card_proposal_pay',
        description: `Proposal RC${proposal.id} to ${partnerOf(call.world, proposal.uid).name}`,
        amount: price,
        paid_type,
        proposal_id: proposal.id,
      })
    },
  }
}
