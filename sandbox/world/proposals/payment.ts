/*
 * Prepares what a brand can pay for on a rate card proposal: its price or a bonus. Each function
 * returns the amount with a settle step, and only settle changes the proposal and adds the bill.
 */
import { convert, toCents, type BrandCall } from '~sandbox/core'
import { addBill, type Purchase } from '../billing/paymentTypes'
import { partnerOf } from './cards'
import { checkMove } from './moves'
import { advance, writeLog } from './progress'
import { askedProposal, proposalsOf } from './proposals'
import { priceOf } from './proposal'

/** The price is the proposal's own, whatever the page showed. */
export function rateCardPayment(call: BrandCall): Purchase {
  const proposal = askedProposal(call, 'proposal_id')
  // Refuses before a price is even given; settle checks again through advance, since the status
  // may have changed in between.
  checkMove(proposal, 'pay')
  const price = toCents(convert(priceOf(proposal), 'USD', call.brand.currency))
  return {
    price,
    settle(paid_type) {
      // This comes before the bill, so a refused move leaves no bill behind.
      advance(call.world, proposal, 'pay', 'Paid')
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

/** Nothing if the bonus is for no proposal on a rate card. */
export function rateCardBonus(call: BrandCall, price: number): Purchase | undefined {
  const proposal = proposalsOf(call).find(({ id }) => id === call.input.number('proposal_id'))
  if (!proposal) return
  const { id: proposal_id, uid } = proposal
  return {
    price,
    settle(paid_type) {
      // A bonus is only logged and billed; the proposal's status stays as it is.
      writeLog(proposal, 'ProposalBonus', { detail: price.toFixed(2) })
      const description = `Proposal RC${proposal_id}: bonus for ${partnerOf(call.world, uid).name}`
      addBill(call, {
        type: 'campaign_proposal_bonus',
        description,
        amount: price,
        paid_type,
        proposal_id,
        uid,
      })
    },
  }
}
