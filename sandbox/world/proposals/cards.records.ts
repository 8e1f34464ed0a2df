/*
 * Makes the sample rate cards, on which partners state what they offer to brands and at what
 * price. sample draws a card for one partner from its channels and the chosen collaboration
 * models, which also decide the optional fields. rateCards puts a few fixed cards before the drawn
 * ones and numbers them all at the end. hasRateCard then answers whether a partner has a card that
 * is not hidden.
 */
import type { PostalAddress } from '@/shared/collab/records'
import {
  channels,
  partners,
  records,
  type Channel,
  type Partner,
  type Random,
  type World,
} from '~sandbox/core'
import { categories, countries } from '~sandbox/core/lists'

export interface Offer {
  channel_id: number
  deliverable: string
  /**
   * Goes with the deliverable 'Custom', which has no name of its own.
   */
  custom_name?: string
  price: number
}

export interface Rights {
  price: number
  duration: number
  channels: string[]
}

/** A partner's rate card, in dollars. */
export interface Card {
  id: number
  uid: number
  collaboration_models: string[]
  deliverables: Offer[]
  category_ids: number[]
  case_text: string
  /**
   * Set only on cards whose models include 'Free Sample'.
   */
  shipping_address?: PostalAddress
  /**
   * Both rates are set only with 'CPAi'; the maximum is the minimum plus 0 to 10.
   */
  cps_rate_min?: number
  cps_rate_max?: number
  content_rights?: Rights
  is_hidden: 0 | 1
}

export const models = ['Flat Fee', 'Free Sample', 'CPAi']
export const rightsChannels = ['Paid ads', 'Website', 'Email Marketing', 'Social Media', 'Print']

/** By platform; websites have none. */
export const deliverablesOn: Record<string, string[]> = {
  '': ['Deal', 'Content'],
  Instagram: ['Instagram Reel', 'Instagram Carousel Post', 'Link in Bio'],
  TikTok: ['TikTok Video', 'TikTok Carousel Post', 'Link in bio'],
  Youtube: ['YouTube Dedicated video', 'YouTube Integration video', 'Link in description box'],
}

/**
 * Returns channels of any status; cardOf narrows them to status 1 itself.
 */
export const channelsOf = (world: World, uid: number) => world.get(channels).filter((one) => one.uid === uid)

/**
 * The partner's country must be in the list, or reading its id fails. The house number runs from 1
 * to 90: uid 51176 leaves 56 and lives at 57.
 */
const addressOf = ({ first_name, last_name, country, uid }: Partner): PostalAddress => ({
  country_id: countries.find(({ code }) => code === country)!.id,
  full_name: `${first_name} ${last_name}`,
  phone: '+1 555 0100',
  address1: `${(uid % 90) + 1} Orchard Lane`,
  city: 'Fairfield',
  state: 'Westmoor',
  zip_code: String(uid),
})

const cases = [
  '',
  'A spring series for a cookware maker: 410,000 views and 1,900 orders in three weeks.',
  'We test every product for a month before we write about it. Last year our gift guide sold out two of the five items in it, and the review of a cast-iron pan is still the first result that people find. Brands get the draft ten days ahead, and the figures a month after.',
]

/**
 * Leaves out the id, because that depends on the card's place in the finished list.
 */
function sample(partner: Partner, own: Channel[], chosen: string[], random: Random): Omit<Card, 'id'> {
  const low = random.whole(3, 12)
  return {
    uid: partner.uid,
    collaboration_models: chosen,
    deliverables: own.flatMap(({ id, c_name }) =>
      (deliverablesOn[c_name] ?? [])
        .slice(0, own.length > 1 ? 1 : 2)
        .map((deliverable) => ({ channel_id: id, deliverable, price: random.whole(4, 90) * 25 })),
    ),
    category_ids: random.some(categories, random.pick([1, 2, 3, 7])).map(({ id }) => id),
    case_text: random.pick(cases),
    is_hidden: 0,
    ...(chosen.includes('Free Sample') && { shipping_address: addressOf(partner) }),
    ...(chosen.includes('CPAi') && { cps_rate_min: low, cps_rate_max: low + random.whole(0, 10) }),
    ...(random.chance(0.5) && {
      content_rights: {
        price: random.whole(2, 12) * 50,
        duration: random.pick([30, 90]),
        channels: random.some(rightsChannels, 2),
      },
    }),
  }
}

export const MARTA = 51176
export const IDA = 18224

export const rateCards = records('rateCards', (world, random): Card[] => {
  const all = world.get(partners)
  // The uid must belong to a partner in the world, as the result of find is not checked.
  const cardOf = (uid: number, chosen: string[]) =>
    sample(
      all.find((one) => one.uid === uid)!,
      channelsOf(world, uid).filter(({ status }) => status === 1),
      chosen,
      random,
    )
  const { id: channel_id, c_name } = channelsOf(world, MARTA)[0]!
  // The cast expects the platform of this first channel to be a key of deliverablesOn with at
  // least two entries; an unknown platform would fail here.
  const [first, second] = deliverablesOn[c_name] as [string, string]
  // MARTA and IDA have uids below 60,000, so neither can be drawn for a further card.
  const others = all.filter(({ uid, isNewcomer }) => uid >= 60_000 && !isNewcomer)
  const some = (kind: Partner['kind'], count: number) =>
    random.some(
      others.filter((one) => one.kind === kind),
      count,
    )
  // The order decides the ids: MARTA's open card becomes 4101, her hidden one 4102 and IDA's 4103.
  // The 58 is the sum of 34 and 24 and has to follow if one of them changes.
  const told: Omit<Card, 'id'>[] = [
    {
      ...cardOf(MARTA, models),
      deliverables: [
        { channel_id, deliverable: first, price: 350 },
        { channel_id, deliverable: second, price: 120 },
      ],
      content_rights: { price: 200, duration: 90, channels: ['Paid ads', 'Social Media'] },
    },
    {
      ...cardOf(MARTA, ['Flat Fee']),
      deliverables: [{ channel_id, deliverable: 'Custom', custom_name: 'Live cooking hour', price: 900 }],
      is_hidden: 1,
    },
    cardOf(IDA, models),
    ...random
      .some([...some('influencer', 34), ...some('publisher', 24)], 58)
      .map(({ uid }) => cardOf(uid, random.some(models, random.whole(1, 3)))),
  ]
  // A card put in anywhere but at the end shifts the ids of all cards after it.
  return told.map((card, place) => ({ ...card, id: 4101 + place }))
})

/** The partner has a card that brands can find. */
export const hasRateCard = (world: World, uid: number) =>
  world.get(rateCards).some((card) => card.uid === uid && !card.is_hidden)
