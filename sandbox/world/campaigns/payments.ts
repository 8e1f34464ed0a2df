/*
 * Prepares payments to partners in two steps: each function returns a bill and a `settle`
 * function, and the proposal is touched only when `settle` runs. A full payment moves the proposal
 * to `Paid`, while a bonus only adds to its log.
 */
import { convert, refuse, toCents, type BrandCall } from '~sandbox/core'
import { named } from './campaigns'
import { checkMove, move, proposalsOf, writeLog } from './moves'
import { brandsProposal, campaignOf, currencyCode, partnerOf } from './proposals'

/** Like `campaignBonus` it gives the bill to write, and what else follows from the payment. */
export function proposalPayment(call: BrandCall) {
  // Refuses a proposal of another brand, and applies missed deadlines before the status is
  // checked.
  const proposal = brandsProposal(call)
  const campaign = campaignOf(call.world, proposal)
  checkMove(proposal, 'Paid')
  return {
    bill: {
      ...{ type: 'campaign_proposal_pay', campaign_id: proposal.campaign, proposal_id: proposal.id },
      uid: proposal.uid,
      description: `${campaign.fields.name}: ${partnerOf(call.world, proposal).name}`,
      amount: toCents(convert(proposal.price, currencyCode(campaign), call.brand.currency)),
    },
    // `move` checks the status again, so settling twice is refused.
    settle: () => move(proposal, 'Paid'),
  }
}

export function campaignBonus(call: BrandCall, amount: number) {
  const { world, input } = call
  // With a `proposal_id` the campaign follows from the proposal, and `campaign_id` is not read.
  const proposal = input.has('proposal_id') ? brandsProposal(call) : undefined
  const campaign = proposal ? campaignOf(world, proposal) : named(call, 'campaign_id')
  // Without a proposal the partner must have at least one in this campaign, whatever its status.
  const { uid, name } = partnerOf(
    world,
    proposal ??
      proposalsOf(world, campaign).find((one) => one.uid === input.number('userid')) ??
      refuse(1, 'This partner has no part in the campaign'),
  )
  return {
    bill: {
      type: proposal ? 'campaign_proposal_bonus' : 'campaign_bonus',
      ...{ campaign_id: Number(campaign.fields.id), proposal_id: proposal?.id, uid, amount },
      description: `${campaign.fields.name}: bonus for ${name}`,
    },
    // A bonus on the campaign alone has no log to go to, so nothing follows.
    settle: () => proposal && writeLog(proposal, 'ProposalBonus', { detail: amount.toFixed(2) }),
  }
}
