/*
 * Shows a partner the proposals made on their rate cards and works out what these earn.
 * `receivedRow` joins the list fields with those of `fromBrand`, and `receivedDetail` extends that
 * row. `cardEarnings` returns the same `Earning` entries as campaigns do, so both can go into one
 * list. All of it starts from proposals that `receivedBy` has narrowed to the partner, or from one
 * handed in by the caller.
 */
import type { FromBrand, ReceivedDetail, ReceivedProposal } from '@/partner/collaboration/proposals/records'
import { products, refuse, wholeAddress, type PartnerCall } from '~sandbox/core'
import { billsOf } from '../billing/bills.records'
import { catalogue, categoryOf } from '../catalogue/catalogue'
import { regionNames } from '../catalogue/catalogue.records'
import { productRow } from '../offers/products'
import { brandOf, detailFields, listFields } from '../proposals/fields'
import { hasBegun, priceOf, type Proposal } from '../proposals/proposal'
import { cardProposals } from '../proposals/proposals.records'
import type { Earning } from './earnings'

/** The proposals on the partner's rate cards, to be changed in place. */
export const receivedBy = ({ world, partner }: PartnerCall) =>
  world.get(cardProposals).filter(({ uid }) => uid === partner.uid)

/**
 * Returns the stored proposal itself, not a copy, so a change to the result is a change to the
 * world.
 */
export const receivedProposal = (call: PartnerCall) =>
  receivedBy(call).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This proposal does not exist')

export function fromBrand(call: PartnerCall, proposal: Proposal) {
  const brand = brandOf(call.world, proposal)
  const { id, m_id, sitename: name, logo, site_url: host, special_type } = brand
  return {
    m_id,
    message_to: { type: 'merchant', m_id },
    brand: {
      ...{
        brand_id: id,
        m_id,
        name,
        host,
        logo: wholeAddress(call, logo),
        special_type: special_type.toLowerCase(),
      },
      ...{ category: [categoryOf(brand)], support_countries: regionNames(brand) },
    },
  } satisfies FromBrand
}

/**
 * The brand's fields are spread after the list fields and win where both have a key.
 */
export const receivedRow = (call: PartnerCall, proposal: Proposal) =>
  ({
    ...listFields(call, 'partner', proposal),
    ...fromBrand(call, proposal),
    sample_count: proposal.free_products.length,
    deliverable_count: proposal.tasks.length,
  }) satisfies ReceivedProposal

export function receivedDetail(call: PartnerCall, proposal: Proposal): ReceivedDetail {
  const brand = brandOf(call.world, proposal)
  // The brand may be missing from the partner's catalogue; `followed` is then false rather than an
  // error.
  const entry = catalogue(call).find((one) => one.brand.id === brand.id)
  // The rows follow the order of the stored products, not of `ids`. An id given twice yields one
  // row and an unknown id none, so there can be fewer rows than `sample_count` says.
  const productRows = (ids: number[]) =>
    call.world
      .get(products)
      .filter(({ id }) => ids.includes(id))
      .map((product) => productRow(call, { product, entry: { brand } }))
  return {
    ...receivedRow(call, proposal),
    ...detailFields(call, 'partner', proposal),
    followed: Boolean(entry?.lists.has('followed')),
    free_products: productRows(proposal.free_products),
    other_products: productRows(proposal.other_products),
  }
}

/** Price and samples are expected from the payment on, and earned with the launch. Bonuses stand in the bills. */
export function cardEarnings(call: PartnerCall, isEarned: boolean) {
  return receivedBy(call).flatMap((proposal): Earning[] => {
    const brand = brandOf(call.world, proposal)
    const { proposal_id, proposal_no, collaboration_name } = listFields(call, 'partner', proposal)
    // Shared by all entries of this proposal. The campaign id is 0 because the proposal came by a
    // rate card.
    const about = { proposal_id, proposal_no, collaboration_name, brand: brand.id, campaign_id: 0 }
    // The first of the two events in the log decides. Before either has happened, the time of
    // approval stands in.
    const paid_time =
      proposal.log.find(({ event }) => event === 'ConfirmLaunch' || event === 'Paid')?.created_time ??
      proposal.approved_time
    // A proposal that has begun falls on one side only: 'Completed' ones appear when `isEarned` is
    // true, the others when it is false. Asking for both therefore counts no price twice. Zero
    // amounts are dropped, so a price of 300 without samples gives a single entry.
    const agreed = [
      { type: 'proposal_price' as const, amount: priceOf(proposal) },
      { type: 'free_product' as const, amount: proposal.free_products.length },
    ]
      .filter(({ amount }) => amount && hasBegun(proposal) && isEarned === (proposal.status === 'Completed'))
      .map((one) => ({ ...about, ...one, currency: 'USD', paid_time }))
    // Bonuses are left out of what is expected, and they don't wait for the proposal to be
    // completed. They keep the brand's currency and the bill's own time, unlike the price above,
    // which is in dollars.
    const bonuses = billsOf(call.world, brand)
      .filter((bill) => isEarned && bill.proposal_id === proposal.id && bill.type.endsWith('bonus'))
      .map(({ amount, time }) => ({
        ...about,
        type: 'bonus' as const,
        amount,
        currency: brand.currency,
        paid_time: time,
      }))
    return [...agreed, ...bonuses]
  })
}
