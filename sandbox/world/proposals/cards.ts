/*
 * Turns stored rate cards into the rows both pages show, and checks what a brand sends when it
 * proposes on one. Rows are built in layers: onChannel names the channel of one deliverable,
 * cardRow does so for a whole card, and offeredCard adds the partner, their site and their
 * platforms. The sent* functions and visibleCard read the call's input and end in a refusal when
 * it does not fit.
 */
import type { OfferedCard, PostalAddress } from '@/shared/collab/records'
import { channels, partners, refuse, wholeAddress, type Call, type Input, type World } from '~sandbox/core'
import { categories, countries } from '~sandbox/core/lists'
import {
  channelsOf,
  models,
  rateCards,
  rightsChannels,
  type Card,
  type Offer,
  type Rights,
} from './cards.records'

/**
 * The uid must belong to a stored partner: the result is typed as found, and callers destructure
 * it at once.
 */
export const partnerOf = (world: World, uid: number) => world.get(partners).find((one) => one.uid === uid)!

/**
 * Without an address the id becomes NaN, which equals no country id, so the name is undefined.
 */
export const countryName = (address?: PostalAddress) =>
  countries.find(({ id }) => id === Number(address?.country_id))?.name_en

/** What a deliverable's channel is called, and where it lies. */
export function onChannel<Of extends Pick<Offer, 'channel_id'>>(world: World, offer: Of) {
  // An offer whose channel is not found keeps its own fields and gets the platform "other", with
  // no name or address.
  const channel = world.get(channels).find(({ id }) => id === offer.channel_id)
  return {
    ...offer,
    channel_name: channel?.title,
    channel_url: channel?.host,
    platform: channel?.c_name.toLowerCase() || 'other',
  }
}

const platformsOf = (world: World, uid: number) =>
  channelsOf(world, uid)
    .filter(({ property_type, status }) => property_type === 'SOCIAL_NETWORK' && status === 1)
    .map(({ id, c_name, followers, host }) => ({
      channel_id: id,
      platform: c_name.toLowerCase(),
      fans: followers,
      url: host,
    }))

export const siteOf = (world: World, uid: number) =>
  channelsOf(world, uid).find(({ property_type }) => property_type === 'WEBSITE')

export const cardRow = (world: World, card: Card) => ({
  ...card,
  deliverables: card.deliverables.map((offer) => onChannel(world, offer)),
  category_labels: categories.filter(({ id }) => card.category_ids.includes(id)).map(({ name }) => name),
})

export function offeredCard(call: Call, card: Card) {
  // The partner's own avatar comes first; an empty one gives way to the picture of their first
  // channel.
  const { name, kind, avatar } = partnerOf(call.world, card.uid)
  const site = siteOf(call.world, card.uid)
  const address = card.shipping_address
  return {
    ...cardRow(call.world, card),
    rate_card_id: card.id,
    avatar: wholeAddress(call, avatar || channelsOf(call.world, card.uid)[0]?.pic),
    partner_name: name,
    channel_name: site?.title,
    partner_type: kind === 'influencer' ? 'Influencer' : 'Publisher',
    website: site?.host,
    platforms: platformsOf(call.world, card.uid),
    shipping_address: address && { ...address, country_name: countryName(address) },
  } satisfies OfferedCard
}

/**
 * A hidden card, an unknown id and a card of another uid all end in the same refusal.
 */
export const visibleCard = ({ world, input }: Call, field: string) =>
  world
    .get(rateCards)
    .find(
      ({ id, uid, is_hidden }) => id === input.number(field) && uid === input.number('uid') && !is_hidden,
    ) ?? refuse(1, 'This rate card is not on offer')

/**
 * Null and '' are ruled out first because Number turns both into 0. So 0 and "12.5" pass, while
 * "abc" becomes NaN and fails.
 */
export const isAmount = (value: unknown) => value != null && value !== '' && Number(value) >= 0

export function sentModels(input: Input) {
  const chosen = input.list('collaboration_models')
  // The length is tested as well because every() is true for an empty list.
  return chosen.length && chosen.every((one) => models.includes(one))
    ? chosen
    : refuse(1, 'Choose a collaboration model')
}

export function sentRights(input: Input): Rights | undefined {
  const rights = input.raw<Rights>('content_rights')
  if (!rights) return undefined
  const isSound = isAmount(rights.price) && isAmount(rights.duration) && rights.channels?.length
  // By the time some() runs, the check above has shown that channels is not empty.
  if (!isSound || rights.channels.some((one) => !rightsChannels.includes(one)))
    refuse(1, 'The content rights are incomplete')
  return { price: Number(rights.price), duration: Number(rights.duration), channels: rights.channels }
}
