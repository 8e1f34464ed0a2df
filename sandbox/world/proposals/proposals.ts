/*
 * Gives the brand's side its proposals: finding them, and turning one into a list row or a full
 * page. Every lookup goes through proposalsOf, which checks the scope and keeps to the calling
 * brand, and proposalDetail builds on proposalRow, so list and page agree. The fields shared with
 * the partner's side come from listFields and detailFields.
 */
import type { ProposalDetail, ProposalRow } from '@/brand/proposals/proposals.api'
import { checkScope, products, refuse, toCents, type BrandCall } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { feedRow } from '../account/feed'
import { countryName, offeredCard, partnerOf } from './cards'
import { detailFields, lacksTracking, listFields } from './fields'
import { attentionChips } from './moves'
import type { Proposal } from './proposal'
import { cardProposals } from './proposals.records'

/** The brand's own, to be changed in place. */
export function proposalsOf(call: BrandCall) {
  // Comes first, so a caller without this scope learns nothing about the proposals. The filter
  // makes a new list but holds the stored records themselves, so changes to them last.
  checkScope(call, 'view_influencer_campaign')
  return call.world.get(cardProposals).filter(({ brand }) => brand === call.brand.id)
}

/**
 * Another brand's proposal is refused in the same words as one that does not exist.
 */
export const askedProposal = (call: BrandCall, field = 'id') =>
  proposalsOf(call).find(({ id }) => id === call.input.number(field)) ??
  refuse(1, 'This proposal does not exist')

/** What posted content has brought; made up from the id, so that it stays the same. */
function resultsOf({ id, status, tasks, commission_rate = 0 }: Proposal) {
  if (!['Content Posted', 'Completed'].includes(status) || id > 900_000) return {}
  // Between 200 and 2599. For id 600001 the remainder is 37, which gives 237 clicks, 8 orders and
  // sales of 467.2; at a rate of 10 the commission is 46.72.
  const clicks = 200 + ((id * 37) % 2400)
  const orders = Math.round(clicks / 31)
  const sales_amount = toCents(orders * 58.4)
  // At least one task is needed here. The offsets are in seconds and put the first order after the
  // first click.
  const posted = tasks[0]!.deadline_to_post_start
  return {
    engagements: clicks * 7,
    clicks,
    orders,
    sales_amount,
    commission: toCents((sales_amount * commission_rate) / 100),
    first_click_time: posted + 1260,
    first_order_time: posted + 20_520,
  }
}

/**
 * By country code; partners from elsewhere are given English alone.
 */
const languages: Record<string, string[]> = { DE: ['German', 'English'], CA: ['English', 'French'] }

export function proposalRow(call: BrandCall, proposal: Proposal) {
  const { uid, card, coupon } = proposal
  const { partner_type, avatar, platforms, category_labels } = offeredCard(call, card)
  const { country } = partnerOf(call.world, uid)
  // The address is shown only when there are samples to send.
  const address = proposal.free_products.length ? card.shipping_address : undefined
  // Asked once, so the chip and the can_add_tracking flag cannot disagree.
  const isUntracked = lacksTracking(call.world, proposal)
  return {
    ...listFields(call, 'brand', proposal),
    partner_uid: uid,
    partner_id: uid,
    partner_type,
    partner_avatar: avatar,
    location: countries.find(({ code }) => code === country)?.name_en,
    language: languages[country] ?? ['English'],
    category: category_labels,
    platforms,
    shipping_address: address && {
      name: address.full_name,
      address: [address.address1, address.city, address.zip_code, countryName(address)].join(', '),
      country_id: address.country_id,
    },
    need_attention_chips: attentionChips(proposal, isUntracked),
    can_add_tracking: Number(isUntracked),
    cps_amount: proposal.commission_rate ?? 0,
    custom_coupon: coupon ? [`${coupon.discount}% for ${coupon.duration} days`] : [],
    coupon_cps: coupon && proposal.commission_rate ? `${proposal.commission_rate}%` : '',
    ...resultsOf(proposal),
  } satisfies ProposalRow
}

export function proposalDetail(call: BrandCall, proposal: Proposal): ProposalDetail {
  // Follows the order of the stored products; an id with no stored product gives no row.
  const productRows = (ids: number[], is_free_product: number) =>
    call.world
      .get(products)
      .filter(({ id }) => ids.includes(id))
      .map((product) => ({ ...feedRow(call, product), is_free_product }))
  return {
    ...proposalRow(call, proposal),
    ...detailFields(call, 'brand', proposal),
    free_products: productRows(proposal.free_products, 1),
    other_products: productRows(proposal.other_products, 0),
  }
}
