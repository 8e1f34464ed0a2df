/*
 * Defines what a proposal is and makes the sample ones. `Terms` is the part that a brand writes,
 * and `Proposal` adds the parties, the copied card, the status and the times. The samples go by
 * their place: `sample` derives the id, the status and most of the optional parts from it, while
 * dates and products are drawn from `random`. `priceOf` and `needsContract` are the shared rules
 * that decide whether a proposal must be paid or signed.
 */
import { creatives, daysAgo, productsOf, records, sum, toCents, type Random, type World } from '~sandbox/core'
import { untouched } from '~sandbox/core/untouched'
import { IDA, MARTA, rateCards, type Card, type Offer, type Rights } from './cards.records'

// prettier-ignore
const statuses = [
  'Completed', 'Applied', 'Payment Required', 'Sign Required', 'Pending Partner Signature', 'Draft Pending',
  'Draft uploaded', 'Draft Approved', 'Content Posted', 'Canceled', 'Partner Declined',
] as const
/**
 * The samples also depend on the order of this list: "Completed" must stay first, as place 0 is
 * `PAID_PROPOSAL`.
 */
export type Status = (typeof statuses)[number]

export interface Task extends Offer {
  id: number
  /** Unix seconds. */
  deadline_for_review_start: number
  deadline_for_review_end: number
  deadline_to_post_start: number
  deadline_to_post_end: number
}

/** What the brand writes; an edit replaces all of it. */
export interface Terms {
  collaboration_models: string[]
  tasks: Task[]
  /** Ids of the brand's products. */
  free_products: number[]
  other_products: number[]
  creatives: number[]
  commission_rate?: number
  /**
   * Start and end are Unix seconds, while the duration is in days.
   */
  coupon?: { discount: number; duration: number; duration_start: number; duration_end: number }
  content_rights?: Rights
}

/** A brand's proposal on a rate card; both sides read this one record. */
export interface Proposal extends Terms {
  id: number
  brand: number
  uid: number
  /** As it was when the proposal was sent. */
  card: Card
  status: Status
  /** The partner has signed every file of the contract. */
  hasPartnerSigned?: boolean
  created_time: number
  /**
   * Stays 0 until the partner accepts.
   */
  approved_time: number
}

/**
 * Commission isn't part of the price. Tasks at 100 and 250 with content rights at 50 make 400; no
 * rights add 0.
 */
export const priceOf = ({ tasks, content_rights }: Terms) =>
  toCents(sum(tasks, 'price') + (content_rights?.price ?? 0))

/**
 * One of the two models is enough, whatever else is chosen beside it.
 */
export const needsContract = ({ collaboration_models }: Pick<Terms, 'collaboration_models'>) =>
  collaboration_models.some((model) => model === 'Flat Fee' || model === 'Free Sample')

const HOLLIN = 11842
/**
 * With 11 statuses, this gives eleven full rounds: places 0 to 10 for `MARTA`, 11 to 21 for `IDA`
 * and 22 to 120 for other partners.
 */
const SAMPLES = 121
/** Marta's completed one, which a sample bill pays. */
export const PAID_PROPOSAL = 600_001

function sample(world: World, card: Card, place: number, random: Random): Proposal {
  const id = PAID_PROPOSAL + place
  const status = statuses[place % statuses.length]!
  const isPlain = id === PAID_PROPOSAL
  const chosen = isPlain ? ['Flat Fee'] : card.collaboration_models
  // Posted work has to be old enough for its dates to have passed: at 75 days, the last posting
  // day (45) was 30 days ago. The others are at most 20 days old, so their review, from day 25, is
  // still ahead.
  const age = ['Completed', 'Content Posted'].includes(status) ? random.whole(75, 200) : random.whole(2, 20)
  // Counts days from the creation of the proposal: at an age of 20, `after(25)` lies 5 days in the
  // future.
  const after = (days: number, time?: string) => daysAgo(age - days, time).unix()
  const [product, other] = random.some(productsOf(world, { brand: HOLLIN }), 2).map((one) => one.id) as [
    number,
    number,
  ]
  const hasSample = chosen.includes('Free Sample')
  const banners = world.get(creatives).filter(({ brand, type }) => brand === HOLLIN && type === 'IMAGE')
  // Task ids leave ten numbers to each place, and a place uses two at most: place 3 gets 800_031
  // and 800_032. Coupons go to places 3, 7, 11 and so on, content rights to odd places.
  return {
    id,
    brand: HOLLIN,
    uid: card.uid,
    card: structuredClone(card),
    status,
    created_time: after(0, `${random.whole(8, 18)}:${random.whole(0, 59)}`),
    approved_time: ['Applied', 'Canceled', 'Partner Declined'].includes(status) ? 0 : after(1),
    collaboration_models: chosen,
    tasks: card.deliverables.slice(0, isPlain ? 1 : 2).map((offer, nth) => ({
      ...offer,
      id: 800_001 + place * 10 + nth,
      deadline_for_review_start: after(25),
      deadline_for_review_end: after(32),
      deadline_to_post_start: after(35),
      deadline_to_post_end: after(45),
    })),
    free_products: hasSample ? [product] : [],
    other_products: hasSample && place % 2 ? [other] : [],
    creatives: place % 3 ? [] : banners.slice(0, 1).map((one) => one.id),
    commission_rate: chosen.includes('CPAi') ? card.cps_rate_max : undefined,
    coupon:
      place % 4 === 3
        ? { discount: 15, duration: 14, duration_start: after(35), duration_end: after(48) }
        : undefined,
    content_rights: place % 2 ? card.content_rights : undefined,
  }
}

/** Marta and Ida each have one in every state. */
export const cardProposals = records('cardProposals', (world, random): Proposal[] => {
  const offered = world
    .get(untouched)
    .get(rateCards)
    .filter(({ is_hidden }) => !is_hidden)
  // Both must have a card that isn't hidden, or `sample` would get undefined.
  const told = [MARTA, IDA].map((uid) => offered.find((card) => card.uid === uid)!)
  const others = offered.filter((card) => !told.includes(card))
  return Array.from({ length: SAMPLES }, (_, place) => {
    // Matches "Sign Required" and "Pending Partner Signature". A random card for these must need a
    // contract, or the proposal could never have come to that status.
    const isAboutContract = statuses[place % statuses.length]!.includes('Sign')
    const fitting = others.filter((card) => !isAboutContract || needsContract(card))
    // Place 15 gives floor(15 / 11) = 1, so `IDA`; from place 22 on there is no told card and one
    // is picked at random.
    return sample(world, told[Math.floor(place / statuses.length)] ?? random.pick(fitting), place, random)
  })
})
