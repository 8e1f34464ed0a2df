/*
 * Turns a received proposal into the values its page shows. The functions keep no state and don't
 * write to their argument. `completeProposal` returns the same shape it takes, so its result can
 * be handed to the others, which pick the brand, commission, products, shipments and creatives out
 * of the several fields an answer may use.
 */
import type { LocationQuery } from 'vue-router'
import { isSet, sameId } from '@/core/session/records'
import { isGiven } from '@/shared/collab/records'
import { orDash } from '@/shared/collab/terms'
import type { ProposalCreative, ReceivedDetail } from '../records'

/** While a product's drawer is open, `id` and `type` are the product's. */
export function askedProposalId({ proposal_id, id, m_id, type }: LocationQuery) {
  // `?id=9&m_id=3&type=link` therefore gives '', while `?id=42&type=RateCard` gives '42'. An
  // explicit `proposal_id` wins over both.
  const isAboutProduct = m_id && (type === 'link' || type === 'join')
  return String(proposal_id || (!isAboutProduct && id) || '')
}

/** What a proposal doesn't say is as on its rate card. Rights are the card's only where the brand asked for them. */
export function completeProposal(proposal: ReceivedDetail): ReceivedDetail {
  const { rate_card: card = {}, collaboration_models: own, models } = proposal
  // An empty list counts as unsaid, hence the test of `length`. The brief, the coupon and the
  // rights use `??` instead, so a 0 or an empty text of the proposal's own stays.
  const collaboration_models = own?.length ? own : card.collaboration_models
  return {
    ...proposal,
    collaboration_type: proposal.collaboration_type || 'RateCard',
    collaboration_models,
    models: models?.length ? models : collaboration_models,
    brief_info: proposal.brief_info ?? card.brief_info,
    coupon_offer: proposal.coupon_offer ?? card.coupon_offer,
    coupon_enabled: proposal.coupon_enabled ?? card.coupon_enabled,
    content_rights:
      proposal.content_rights ?? (isSet(proposal.enable_content_rights) ? card.content_rights : undefined),
  }
}

export function brandOf({ brand = {}, message_to, ...own }: ReceivedDetail) {
  // Most fields go by `||`, so an empty text falls through to the next source. For the follow flag
  // the first given value decides, even if a later one says otherwise.
  return {
    id: brand.brand_id || brand.id || own.brand_id,
    m_id: message_to?.m_id || brand.m_id || own.m_id,
    name: brand.name || own.brand_name,
    logo: brand.logo || own.brand_logo,
    host: brand.host || own.brand_website,
    categories: [brand.category ?? []].flat().filter(Boolean).join(', '),
    countries: brand.support_countries?.filter(Boolean) ?? [],
    isFollowed: isSet([own.followed, own.is_follow, brand.is_follow].find(isGiven)),
  }
}

export function expectedCommission({ rate_card: card, cps_rate_min, cps_rate_max }: ReceivedDetail) {
  // Each end is looked up by itself, on the card before the proposal. Ends of 5 and 10 are written
  // '5% – 10%', and a single one stands alone as '5%'.
  const ends = [
    [card?.cps_rate_min, cps_rate_min],
    [card?.cps_rate_max, cps_rate_max],
  ].map((given) => given.find(isGiven))
  return orDash(
    ends
      .filter(isGiven)
      .map((end) => `${end}%`)
      .join(' – '),
  )
}

/**
 * An empty `free_products` stands as it is; `products` is read only when the former is absent.
 */
export const productsOf = ({ free_products, products, other_products }: ReceivedDetail) => ({
  free: free_products ?? products ?? [],
  other: other_products ?? [],
})

/** A shipment that only names its products' ids gets their names from the proposal. */
export function shipmentsOf(proposal: ReceivedDetail) {
  const { free, other } = productsOf(proposal)
  const productOf = (id: string) => {
    // Other products are searched before the free ones. An id found in neither serves as its own
    // name, with an empty sku.
    const { name = id, sku = '' } = [...other, ...free].find((one) => sameId(one.id, id)) ?? {}
    return { name, sku }
  }
  return (proposal.fulfillments ?? []).map((row) => {
    // `flatMap` drops the empty array that a blank piece turns into: ' 11, 12,' gives '11' and
    // '12', without a third entry.
    const ids = row.product_ids?.split(',').flatMap((id) => id.trim() || []) ?? []
    return row.product_list?.length ? row : { ...row, product_list: ids.map(productOf) }
  })
}

/** Those with nothing to show are left out. */
export function creativesOf({ creatives = {} }: ReceivedDetail) {
  // A kind may arrive under its singular or its plural key; the singular one wins, even when its
  // list is empty.
  const listOf = (kind: 'image' | 'video' | 'text') => creatives[kind] ?? creatives[`${kind}s`] ?? []
  const media = (one: ProposalCreative, url = '', otherName = '') => ({
    url,
    name: one.creative_obj?.title || otherName || one.name || String(one.creative_id ?? one.id ?? ''),
  })
  const images = listOf('image').map((one) => {
    // Only the first image of a creative is shown; its `alternate` serves as the name when there
    // is no title.
    const first = one.creative_obj?.images?.[0]
    return media(one, first?.image_url || one.url || one.image, first?.alternate)
  })
  const videos = listOf('video').map((one) => {
    const url = one.creative_obj?.videos?.[0]?.url
    // An untitled video is named by its nested url before its own `name` is tried.
    return media(one, url || one.url, url)
  })
  const texts = listOf('text').map(({ creative_obj: { title, texts } = {}, content }) => ({
    title,
    // The brand marks its link in it.
    content: (texts?.[0]?.text || content || title)?.replace(/<\/?url>/g, ''),
  }))
  // Filtered last, once every fallback has been tried.
  return {
    images: images.filter(({ url }) => url),
    videos: videos.filter(({ url }) => url),
    texts: texts.filter(({ content }) => content),
  }
}
