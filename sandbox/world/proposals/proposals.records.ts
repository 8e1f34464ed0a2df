/*
 * Makes the sample proposals of one brand, spread evenly over every status. Each place in the
 * sequence fixes the id, the status and, for the first 22, the partner; sample fills in terms that
 * suit the card, and withStory gets the result last. The ids and the order of the statuses are
 * tied together, so changing either shifts which sample is in which state.
 */
import { creatives, daysAgo, productsOf, records, type Random, type World } from '~sandbox/core'
import { untouched } from '~sandbox/core/untouched'
import { IDA, MARTA, rateCards, type Card } from './cards.records'
import { needsContract, statuses, type Proposal } from './proposal'
import { withStory } from './stories'

const HOLLIN = 11842
/**
 * 11 statuses times 11 rounds.
 */
const SAMPLES = 121
/** Marta's completed one, which a sample bill pays. */
export const PAID_PROPOSAL = 600_001
/** A draft, a parcel and a coupon wait for the brand. */
const IDAS_DRAFT = 600_018

function sample(world: World, card: Card, place: number, random: Random): Proposal {
  const id = PAID_PROPOSAL + place
  const status = statuses[place % statuses.length]!
  const isPlain = id === PAID_PROPOSAL
  const chosen = isPlain ? ['Flat Fee'] : card.collaboration_models
  // Finished work has to be old enough for its deadlines, which lie up to 45 days after the start,
  // to be past.
  const age = ['Completed', 'Content Posted'].includes(status) ? random.whole(75, 200) : random.whole(2, 20)
  // Counts days from the proposal's creation: at an age of 100, after(25) is 75 days ago.
  const after = (days: number, time?: string) => daysAgo(age - days, time).unix()
  // The cast takes it for granted that the brand has at least two products.
  const [product, other] = random.some(productsOf(world, { brand: HOLLIN }), 2).map((one) => one.id) as [
    number,
    number,
  ]
  const hasSample = chosen.includes('Free Sample')
  const banners = world.get(creatives).filter(({ brand, type }) => brand === HOLLIN && type === 'IMAGE')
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
      price: chosen.includes('Flat Fee') ? offer.price : 0,
      ...{ id: 800_001 + place * 10 + nth, status: 'unstarted', posts: [], returns: 0 },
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
      place % 4 === 3 || id === IDAS_DRAFT
        ? { discount: 15, duration: 14, duration_start: after(35), duration_end: after(48) }
        : undefined,
    content_rights: place % 2 ? card.content_rights : undefined,
    ...{ files: [], coupons: [], log: [] },
  }
}

/** Marta and Ida each have one in every state. */
export const cardProposals = records('cardProposals', (world, random): Proposal[] => {
  const offered = world
    .get(untouched)
    .get(rateCards)
    .filter(({ is_hidden }) => !is_hidden)
  // Both must have a card on show, as the result is typed as found.
  const told = [MARTA, IDA].map((uid) => offered.find((card) => card.uid === uid)!)
  const others = offered.filter((card) => !told.includes(card))
  return Array.from({ length: SAMPLES }, (_, place) => {
    const status = statuses[place % statuses.length]!
    // Statuses about signing need a card that calls for a contract, and "Payment Required" needs a
    // Flat Fee, because without one the tasks are priced at 0.
    const fitting = others.filter(
      (card) =>
        (!status.includes('Sign') || needsContract(card)) &&
        (status !== 'Payment Required' || card.collaboration_models.includes('Flat Fee')),
    )
    return withStory(
      sample(world, told[Math.floor(place / statuses.length)] ?? random.pick(fitting), place, random),
    )
  })
})
