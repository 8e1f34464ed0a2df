/*
 * Finds a brand's proposals and shapes them for its pages. Access goes through `proposalsOf`,
 * which checks the scope and keeps to the brand's own records; `askedProposal` picks one of these
 * by id. `proposalRow` joins the stored proposal with its card, its partner and the results, and
 * `proposalDetail` extends that row with products, creatives and the offer. Finders return the
 * stored objects, while the rows are built anew for each call.
 */
import type { ProposalDetail, ProposalRow } from '@/brand/proposals/proposals.api'
import { checkScope, creatives, products, refuse, toCents, type BrandCall } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { creativeRow } from '../creatives/row'
import { feedRow } from '../feed'
import { countryName, offeredCard, onChannel, partnerOf } from './cards'
import { attentionChips, displayStatusFor } from './moves'
import { cardProposals, needsContract, priceOf, type Proposal } from './proposals.records'

/** The brand's own, to be changed in place. */
export function proposalsOf(call: BrandCall) {
  // The scope is checked here, so finding a single proposal requires it as well.
  checkScope(call, 'view_influencer_campaign')
  return call.world.get(cardProposals).filter(({ brand }) => brand === call.brand.id)
}

/**
 * A proposal of another brand is refused in the same words as an unknown id. `field` is for
 * callers whose input has the id under another name, such as `proposal_id` for a payment.
 */
export const askedProposal = (call: BrandCall, field = 'id') =>
  proposalsOf(call).find(({ id }) => id === call.input.number(field)) ??
  refuse(1, 'This proposal does not exist')

/** What posted content has brought; made up from the id, so that it stays the same. */
function resultsOf({ id, status, tasks, commission_rate = 0 }: Proposal) {
  // Before content is posted the result is empty, so the keys are missing from the row rather than
  // 0. Ids above 900_000 get no made-up figures in any status.
  if (!['Content Posted', 'Completed'].includes(status) || id > 900_000) return {}
  // Clicks fall between 200 and 2599. Id 600_001 gives 22_200_037 % 2400 = 37, so 237 clicks,
  // round(237 / 31) = 8 orders and 8 * 58.4 = 467.2 in sales.
  const clicks = 200 + ((id * 37) % 2400)
  const orders = Math.round(clicks / 31)
  const sales_amount = toCents(orders * 58.4)
  // Needs at least one task; the first one's posting date sets the times of the first click and
  // order.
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
 * Countries not named here get English alone.
 */
const languages: Record<string, string[]> = { DE: ['German', 'English'], CA: ['English', 'French'] }

export function proposalRow(call: BrandCall, proposal: Proposal) {
  const { id, uid, card, status, coupon, content_rights } = proposal
  // The name, the platforms and the categories come by way of the card copied into the proposal,
  // but the country is looked up from the partner in the world.
  const { partner_name, partner_type, avatar, platforms, category_labels } = offeredCard(call, card)
  const { country } = partnerOf(call.world, uid)
  // An address matters only when something is shipped, so it is left out unless the proposal has
  // free products.
  const address = proposal.free_products.length ? card.shipping_address : undefined
  return {
    proposal_id: id,
    proposal_no: `RC${id}`,
    collaboration_type: 'RateCard',
    collaboration_name: `Rate card of ${partner_name}`,
    campaign_id: 0,
    rate_card_id: card.id,
    partner_uid: uid,
    partner_id: uid,
    partner_name,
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
    rate_card_status: status,
    display_status: displayStatusFor('brand', proposal),
    need_attention_chips: attentionChips(proposal),
    contract_required: Number(needsContract(proposal)),
    can_add_tracking: 0,
    collaboration_models: proposal.collaboration_models,
    price: priceOf(proposal),
    cps_amount: proposal.commission_rate ?? 0,
    content_rights,
    custom_coupon: coupon ? [`${coupon.discount}% for ${coupon.duration} days`] : [],
    coupon_cps: coupon && proposal.commission_rate ? `${proposal.commission_rate}%` : '',
    tasks: proposal.tasks.map((task) => ({ ...onChannel(call.world, task), quantity: 1 })),
    created_time: proposal.created_time,
    approved_time: proposal.approved_time,
    ...resultsOf(proposal),
  } satisfies ProposalRow
}

export function proposalDetail(call: BrandCall, proposal: Proposal): ProposalDetail {
  const { world } = call
  const { coupon } = proposal
  // The rows follow the order of the world's products, not that of the ids, and an id without a
  // product is skipped silently.
  const productRows = (ids: number[], is_free_product: number) =>
    world
      .get(products)
      .filter(({ id }) => ids.includes(id))
      .map((product) => ({ ...feedRow(call, product), is_free_product }))
  const creativeRows = (type: string) =>
    world
      .get(creatives)
      .filter((one) => one.type === type && proposal.creatives.includes(one.id))
      .map((one) => {
        const row = creativeRow(call, one)
        // Each video repeats its `url` as `video_url`, and the other fields stay.
        const videos = row.videos.map((video) => ({ ...video, video_url: video.url }))
        return { creative_id: one.id, title: one.title, creative_obj: { ...row, videos } }
      })
  // The two switches are sent as 1 or 0 and follow from whether a coupon or content rights exist;
  // they aren't stored.
  return {
    ...proposalRow(call, proposal),
    rate_card: offeredCard(call, proposal.card),
    free_products: productRows(proposal.free_products, 1),
    other_products: productRows(proposal.other_products, 0),
    creatives: { text: creativeRows('TEXT'), image: creativeRows('IMAGE'), video: creativeRows('VIDEO') },
    commission_rate: proposal.commission_rate,
    coupon_enabled: Number(Boolean(coupon)),
    coupon_offer: coupon,
    enable_content_rights: Number(Boolean(proposal.content_rights)),
  }
}
