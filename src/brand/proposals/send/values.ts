/*
 * Builds the values that the proposal form starts with, from a rate card and, if there is one, a
 * proposal already sent. valuesOf gathers the parts: entriesOf joins the sent tasks with the
 * card's offers, couponOf settles on one reading of several possible fields, and picksOf flattens
 * the creatives. Times become days on the way in, and an empty range means that no days are known.
 */
import { uniqBy } from 'es-toolkit'
import type { CampaignCreativePick } from '@/brand/campaigns'
import { DAY, inZone } from '@/core/dates'
import { type UnixTime, formatTime } from '@/core/format'
import { type Flag, type Id, isSet, sameId } from '@/core/session/records'
import {
  type CollabTask,
  type Deliverable,
  type OfferedCard,
  isGiven,
  numberOf,
} from '@/shared/collab/records'
import { deliverableDisplayName, hasRights, rightsValuesOf } from '@/shared/collab/terms'
import type { DayRange } from '@/shared/dates/days'
import type { ProposalCreative, ProposalDetail } from '../proposals.api'

/** A deliverable that the brand can choose. */
export interface Entry {
  channel_id?: Id
  /** Its real name, also where the card has it as "Custom". */
  deliverable: string
  /**
   * Can hold the task's platform when neither the task nor the card names the channel.
   */
  channel_name?: string
  /** On the rate card. */
  base_price: number | null
  /**
   * What the brand offers, which starts at the task's price or else the card's. Null is a price
   * still to be filled in.
   */
  price: number | null
  /**
   * Entries that aren't selected stay in the form but are not sent.
   */
  selected: boolean
  review: DayRange
  post: DayRange
}

/**
 * Text that isn't a number, such as "2026-04-01", is read as a date in the zone. Unix seconds go
 * to formatTime, even when they come as text.
 */
function dayOf(time: UnixTime) {
  if (typeof time === 'string' && Number.isNaN(Number(time))) return inZone(time).format(DAY)
  return formatTime(time, DAY, '')
}

/** One known end stands for both. */
function rangeOf(start: UnixTime, end: UnixTime): DayRange {
  const [first, last] = [dayOf(start), dayOf(end)]
  return first || last ? [first || last, last || first] : []
}

/**
 * A card has no deadlines, so the days start empty for the brand to fill in.
 */
const offeredEntry = (offer: Deliverable, selected: boolean): Entry => ({
  channel_id: offer.channel_id,
  deliverable: deliverableDisplayName(offer),
  channel_name: offer.channel_name,
  base_price: numberOf(offer.price),
  price: numberOf(offer.price),
  selected,
  review: [],
  post: [],
})

function pickedEntry(task: CollabTask, offers: Deliverable[], proposal: ProposalDetail): Entry {
  // Compares the displayed names, so a task "Live hour" finds the "Custom" offer with that custom
  // name.
  const alike = offers.filter((offer) => deliverableDisplayName(offer) === task.deliverable)
  // The same channel is preferred, but a task without one still gets its channel and price from
  // the first offer of that name.
  const match = alike.find(({ channel_id }) => sameId(channel_id, task.channel_id)) ?? alike[0]
  // The task's own values go first and the card fills the gaps. Prices use ?? so that a 0 is kept,
  // while a deadline's end of 0 gives way to the proposal's common deadline.
  return {
    channel_id: task.channel_id ?? match?.channel_id,
    deliverable: task.deliverable ?? '',
    channel_name: task.channel_name || match?.channel_name || task.platform,
    base_price: numberOf(match?.price) ?? numberOf(task.price),
    price: numberOf(task.price) ?? numberOf(match?.price),
    selected: true,
    review: rangeOf(
      task.deadline_for_review_start,
      Number(task.deadline_for_review_end) || proposal.deadline_for_review,
    ),
    post: rangeOf(
      task.deadline_to_post_start,
      Number(task.deadline_to_post_end) || proposal.deadline_to_post,
    ),
  }
}

function entriesOf(offers: Deliverable[], proposal?: ProposalDetail) {
  // Without a proposal, everything on offer starts out selected.
  if (!proposal) return offers.map((offer) => offeredEntry(offer, true))
  const picked = proposal.tasks.map((task) => pickedEntry(task, offers, proposal))
  const others = offers.map((offer) => offeredEntry(offer, false))
  // Picks must come first, since uniqBy keeps the first entry of each key: a picked "5|Reel" hides
  // the card's unselected one.
  return uniqBy([...picked, ...others], ({ channel_id, deliverable }) => `${channel_id ?? ''}|${deliverable}`)
}

/** A switch that the record has holds; only without one do the terms say whether it is on. */
const isOn = (flag: Flag, hasTerms: boolean) => (isGiven(flag) ? isSet(flag) : hasTerms)

function couponOf(proposal: Partial<ProposalDetail> = {}) {
  const offer = proposal.coupon_offer ?? {}
  // The fields are tried in turn, and || also passes over 0 and empty text.
  const start = dayOf(
    proposal.coupon_duration_start || offer.duration_start || offer.start || proposal.coupon_start,
  )
  const end = dayOf(proposal.coupon_duration_end || offer.duration_end || offer.end || proposal.coupon_end)
  const length = Math.trunc(numberOf(proposal.coupon_duration) ?? numberOf(offer.duration) ?? 0)
  // Today counts as the first day, so a length of 5 on 2026-03-04 ends on 2026-03-08.
  const fromToday = (): DayRange =>
    length > 0
      ? [
          inZone().format(DAY),
          inZone()
            .add(length - 1, 'day')
            .format(DAY),
        ]
      : []
  // One known end is not enough here, unlike in rangeOf: then the length decides, counted from
  // today.
  const days: DayRange = start && end ? [start, end] : fromToday()
  return {
    enabled: isOn(proposal.coupon_enabled, Number(offer.discount) > 0 || Number(offer.duration) > 0),
    discount: numberOf(proposal.coupon_discount) ?? numberOf(offer.discount),
    days,
  }
}

/**
 * The title falls back to the id as text, so a pick always has something to show.
 */
const picksOf = (creatives: ProposalCreative[] = []) =>
  creatives.map(({ creative_id, title, creative_obj: own = {} }): CampaignCreativePick => ({
    creative_id,
    cid: creative_id,
    title: own.title || title || String(creative_id),
    text: own.texts?.[0]?.text || own.title,
    imgUrl: own.images?.[0]?.image_url,
    videoUrl: own.videos?.[0]?.video_url || own.videos?.[0]?.url,
  }))

/** A new proposal begins with all that the card offers; a sent one as it was sent. */
export function valuesOf(card: OfferedCard, proposal?: ProposalDetail) {
  const { text, image, video } = proposal?.creatives ?? {}
  // A commission_rate of 0 is kept, but a cps_amount of 0 counts as not set and becomes null. For
  // a new proposal the card's content rights are filled in but switched off.
  return {
    models: proposal?.collaboration_models ?? card.collaboration_models ?? [],
    entries: entriesOf(card.deliverables ?? [], proposal),
    products: [...(proposal?.free_products ?? []), ...(proposal?.other_products ?? [])],
    commission: numberOf(proposal?.commission_rate) ?? (numberOf(proposal?.cps_amount) || null),
    coupon: couponOf(proposal),
    rights: proposal
      ? rightsValuesOf(
          proposal.content_rights,
          isOn(proposal.enable_content_rights, hasRights(proposal.content_rights)),
        )
      : rightsValuesOf(card.content_rights, false),
    creatives: { text: picksOf(text), image: picksOf(image), video: picksOf(video) },
  }
}
/**
 * Derived from valuesOf, so a field added there reaches the checks and the terms with its type.
 */
export type ProposalValues = ReturnType<typeof valuesOf>
