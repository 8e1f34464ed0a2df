/*
 * Judges the values of the proposal form, adds up their price and turns them into the terms of the
 * request. proposalProblems, totalOf and termsOf read the same ProposalValues without changing
 * them, and hasPrices decides in each of them whether the deliverables' prices count. termsOf does
 * not check again: it takes the day ranges as filled in, so proposalProblems has to come first.
 */
import { mapValues, sumBy } from 'es-toolkit'
import { inZone } from '@/core/dates'
import { isSet } from '@/core/session/records'
import { rightsPayload, rightsProblems } from '@/shared/collab/terms'
import { collabText } from '@/shared/collab/texts'
import type { DayRange } from '@/shared/dates/days'
import type { ProposalTerms } from '../proposals.api'
import { t } from '../texts'
import type { Entry, ProposalValues } from './values'

/**
 * Gives false when nothing is lacking, so a falsy entry means no problem.
 */
const lacks = (isLacking: boolean) => isLacking && collabText('COLLAB_REQUIRED')

/**
 * A list without a free product is a problem too, with its own text. False means that at least one
 * product is free.
 */
function samplesProblem(products: ProposalValues['products']) {
  if (!products.length) return t('COLLAB_SAMPLE_REQUIRED')
  return !products.some(({ is_free_product }) => isSet(is_free_product)) && t('CAMP_CREATE_KEY18')
}

/** Only a flat fee has the deliverables paid. */
export const hasPrices = ({ models }: Pick<ProposalValues, 'models'>) => models.includes('Flat Fee')

/** What the partner gets once the proposal is accepted, content rights included. */
export function totalOf(values: Pick<ProposalValues, 'models' | 'entries' | 'rights'>) {
  // Without a flat fee no deliverable counts, though the entries keep their prices.
  const chosen = hasPrices(values) ? values.entries.filter(({ selected }) => selected) : []
  // A price still open adds 0. A chosen price of 80 and rights of 20 make 100.
  return sumBy(chosen, ({ price }) => price ?? 0) + (values.rights.enabled ? (values.rights.price ?? 0) : 0)
}

/**
 * An entry that isn't selected gives false instead of being left out, so the index of a problem
 * stays the index of its entry. Days are compared as text, which works because they are written
 * year first. Posting is too early when its last day lies before the first review day, so ranges
 * that overlap pass.
 */
const entryProblems =
  (isPriced: boolean) =>
  ({ selected, price, review, post }: Entry) =>
    selected && {
      price: lacks(isPriced && price == null),
      review: lacks(!review.length),
      post:
        lacks(!post.length) || (review.length > 0 && post[1]! < review[0]! && t('PROPOSAL_POST_TOO_EARLY')),
    }

/** In the order in which they are said. */
export const proposalProblems = ({
  models,
  entries,
  products,
  commission,
  coupon,
  rights,
}: ProposalValues) => ({
  models: !models.length && collabText('COLLAB_MODEL_REQUIRED'),
  entries: entries.some(({ selected }) => selected)
    ? entries.map(entryProblems(hasPrices({ models })))
    : collabText('COLLAB_DELIVERABLE_REQUIRED'),
  products: models.includes('Free Sample') && samplesProblem(products),
  commission: models.includes('CPAi') && commission == null && collabText('COLLAB_COMMISSION_REQUIRED'),
  coupon: coupon.enabled && { discount: lacks(coupon.discount == null), days: lacks(!coupon.days.length) },
  rights: rightsProblems(rights),
})

/** From the first second of the first day to the last of the last, in the account's zone. */
const secondsOf = ([first, last]: DayRange) =>
  [inZone(first).unix(), inZone(`${last} 23:59:59`).unix()] as const

/**
 * Sends 0 as the price without a flat fee, whatever the entry holds.
 */
function deliverableOf({ channel_id, deliverable, price, review, post }: Entry, isPriced: boolean) {
  const [deadline_for_review_start, deadline_for_review_end] = secondsOf(review)
  const [deadline_to_post_start, deadline_to_post_end] = secondsOf(post)
  return {
    channel_id,
    deliverable,
    price: isPriced ? price : 0,
    deadline_for_review_start,
    deadline_for_review_end,
    deadline_to_post_start,
    deadline_to_post_end,
  }
}

/**
 * Both ends count: from 2026-03-06 to 2026-03-09 the difference is 3 days, so the duration is 4.
 */
function couponTerms({ discount, days }: ProposalValues['coupon']) {
  const [coupon_duration_start, coupon_duration_end] = secondsOf(days)
  // Bare days are read as UTC, where none is an hour short.
  const coupon_duration = (Date.parse(days[1]!) - Date.parse(days[0]!)) / 86_400_000 + 1
  return { coupon_discount: discount, coupon_duration, coupon_duration_start, coupon_duration_end }
}

/**
 * Spreading false adds no keys, so terms that don't apply are absent from the request. Creatives
 * go out with all their lists as soon as one of them has a pick, each pick cut down to its id.
 */
export const termsOf = ({
  models,
  entries,
  products,
  commission,
  coupon,
  rights,
  creatives,
}: ProposalValues): ProposalTerms => ({
  collaboration_models: models,
  deliverables: entries
    .filter(({ selected }) => selected)
    .map((entry) => deliverableOf(entry, hasPrices({ models }))),
  coupon_enabled: Number(coupon.enabled),
  enable_content_rights: Number(rights.enabled),
  ...(coupon.enabled && couponTerms(coupon)),
  ...(products.length > 0 && { product_ids: products.map(({ id }) => id).join() }),
  ...(models.includes('CPAi') && { commission_rate: commission }),
  content_rights: rightsPayload(rights),
  ...(Object.values(creatives).flat().length > 0 && {
    creatives: mapValues(creatives, (picks) => picks.map(({ creative_id }) => ({ creative_id }))),
  }),
})
