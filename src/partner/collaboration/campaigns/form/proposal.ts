/*
 * Carries a proposal through its form: proposalValues makes the form's values from the campaign
 * and perhaps an earlier proposal, proposalProblems checks them, and proposalOf turns them into
 * what is sent. The form has one task for each of the campaign's tasks in the same order, and the
 * later steps match the two by place alone. Days are kept as text and turned into Unix seconds
 * only on sending. proposalOf checks nothing itself, so the problems have to be looked at before
 * it is called.
 */
import { DAY, inZone } from '@/core/dates'
import { formatTime } from '@/core/format'
import { type Id, isSet, sameId } from '@/core/session/records'
import { entriesOf } from '../campaign'
import type { SentProposal } from '../campaigns.api'
import type { OfferedTask, OwnProposal, PartnerCampaign } from '../records'
import { t } from '../texts'
import { couponProblems, couponValues, isCouponBlank } from './coupon'

export type Deadline = 'review' | 'post'

/**
 * Days are compared and sorted as text below, which works because the year comes first, as in
 * "2030-03-08". A missing time gives ''.
 */
const dayOf = (time?: Id) => formatTime(time, DAY, '')

/** The first and the last day that can be promised: none that is over, and no post before its draft. */
export function openDays(task: OfferedTask, kind: Deadline, draft: string | null): [string, string] {
  const last = dayOf(task[`deadline_${kind}_end`])
  // An empty text sorts before any day, so a missing start or draft sets no limit.
  const limits = [
    dayOf(task[`deadline_${kind}_start`]),
    inZone().format(DAY),
    (kind === 'post' && draft) || '',
  ]
  // The latest limit wins: with a window from March 5, today March 2 and a draft on March 10, the
  // post can be promised from March 10.
  const first = limits.sort().at(-1)!
  // Of a window that is over the last day stays open, so that nobody is locked out.
  return [first < last ? first : last, last]
}
/**
 * Both ends count as open, and no day at all is never open.
 */
export function isOpenDay(day: string | null, ...of: Parameters<typeof openDays>) {
  const [first, last] = openDays(...of)
  return Boolean(day && day >= first && day <= last)
}
/**
 * Gives false for an open day, otherwise a text that names the first and the last open day.
 */
const dayProblem = (day: string | null, ...of: Parameters<typeof openDays>) =>
  !isOpenDay(day, ...of) &&
  t(
    'PROPOSAL_NEEDS_DAY',
    openDays(...of).map((open) => inZone(open).format('MM/DD/YYYY')),
  )

/** The end of that day, but not after the window's: the brand's day may end sooner than the partner's. */
const deadlineOn = (day: string, task: OfferedTask, kind: Deadline) =>
  Math.min(inZone(`${day} 23:59:59`).unix(), Number(task[`deadline_${kind}_end`]))

export const samplesOf = ({ product_list = [] }: PartnerCampaign) =>
  product_list.filter(({ is_free_product }) => isSet(is_free_product))

/** An empty form, or one filled with the proposal to edit. Its tasks stand in the campaign's order. */
export function proposalValues(campaign: PartnerCampaign, edited?: OwnProposal) {
  // "0.00" counts as not asked for: the box is unticked and the amount empty.
  const asked = (amount?: Id | null) => ({
    isOn: Number(amount) > 0,
    amount: Number(amount) ? String(amount) : '',
  })
  // Starting from the campaign's free products drops earlier choices that it no longer offers. The
  // saved ids are comma-joined text, so they are compared as strings.
  const products = samplesOf(campaign)
    .map(({ id }) => id)
    .filter((id) => entriesOf(edited?.price_free_product_list).includes(String(id)))
  return {
    tasks: (campaign.task_list ?? []).map(({ id }) => {
      // A task that the earlier proposal lacks stays in the list as not taken. Leaving it out
      // would shift the places of those after it.
      const taken = edited?.tasks?.find(({ task_id }) => sameId(task_id, id))
      const [review, post] = [dayOf(taken?.deadline_for_review), dayOf(taken?.deadline_for_post)]
      return { isTaken: Boolean(taken), platform: taken?.platform ?? '', review, post }
    }),
    pay: {
      price: asked(edited?.price_money_amount),
      cps: asked(edited?.cps_amount),
      gift: asked(edited?.price_gift_card_amount),
      samples: { isOn: products.length > 0, products, address: edited?.shipping_address_id },
    },
    coupon: couponValues([edited?.coupon_list ?? []].flat()[0]),
    message: edited?.apply_content ?? '',
    mediaKit: edited?.media_kit ?? '',
  }
}
export type ProposalValues = ReturnType<typeof proposalValues>

/**
 * Gives one text if no task is taken, otherwise a list with an entry for each task.
 */
function taskProblems({ tasks }: ProposalValues, { task_list = [] }: PartnerCampaign) {
  if (!tasks.some(({ isTaken }) => isTaken)) return t('PROPOSAL_NEEDS_TASK')
  return tasks.map(({ isTaken, platform, review, post }, place) => {
    const task = task_list[place]!
    // A task that isn't taken gives false rather than nothing, which keeps each problem at its
    // task's place.
    return (
      isTaken && {
        platform:
          !task.platform.includes(platform) &&
          t(task.platform.length ? 'PROPOSAL_NEEDS_PLATFORM' : 'CAMPAIGN_APPLY_STEP1_RULE8'),
        review: dayProblem(review, task, 'review', null),
        post: dayProblem(post, task, 'post', review),
      }
    )
  })
}

function payProblems({ pay }: ProposalValues, { cps_type }: PartnerCampaign) {
  const { price, cps, gift, samples } = pay
  // This text stands for the whole pay section; the checks of single fields come only once
  // something is ticked.
  if (!Object.values(pay).some(({ isOn }) => isOn)) return t('PROPOSAL_NEEDS_PAY')
  // The negated comparison also catches what isn't a number: "." becomes NaN, which a test for
  // zero or less would let through.
  const positive = ({ isOn, amount }: typeof price) =>
    isOn && !(Number(amount) > 0) && t('PROPOSAL_ERROR_TEXT1')
  return {
    price: positive(price),
    cps:
      positive(cps) ||
      (cps.isOn && cps_type === 'percent' && Number(cps.amount) > 100 && t('PROPOSAL_OVER_100')),
    gift: positive(gift),
    samples: samples.isOn && {
      products: !samples.products.length && t('CAMPAIGN_APPLY_STEP1_RULE9'),
      address: !samples.address && t('CAMPAIGN_APPLY_STEP1_TEXT8'),
    },
  }
}

/**
 * The result has the same nesting as the values, so a problem is found under its field's path,
 * such as pay.samples.address. Passed checks leave false or undefined in their places.
 */
export const proposalProblems = (values: ProposalValues, campaign: PartnerCampaign) => ({
  tasks: taskProblems(values, campaign),
  pay: payProblems(values, campaign),
  coupon: isSet(campaign.is_custom_coupon) && couponProblems(values.coupon, campaign),
})

/** What isn't ticked isn't sent, whatever was typed there. */
export function proposalOf(
  values: ProposalValues,
  campaign: PartnerCampaign,
  proposal_id?: Id,
): SentProposal {
  const { price, cps, gift, samples } = values.pay
  const { coupon } = values
  const amountOf = ({ isOn, amount }: typeof price) => (isOn ? amount : undefined)
  // The campaign must offer attribution as well, so a tick kept from an earlier proposal doesn't
  // count once the offer is gone.
  const isAttributed = isSet(campaign.is_coupon_attribution) && coupon.isAttributed
  return {
    campaign_id: campaign.id,
    proposal_id,
    tasks: values.tasks.flatMap(({ isTaken, platform, review, post }, place) => {
      // Found by place, so the form's tasks must not be sorted or filtered before this.
      const task = campaign.task_list![place]!
      if (!isTaken) return []
      return {
        task_id: task.id,
        platform,
        deadline_for_review: deadlineOn(review, task, 'review'),
        deadline_for_post: deadlineOn(post, task, 'post'),
      }
    }),
    proposal_price: amountOf(price),
    cps: amountOf(cps),
    gift_card: amountOf(gift),
    product_ids: samples.isOn ? samples.products : [],
    shipping_address_id: samples.isOn ? samples.address : undefined,
    ...(isSet(campaign.is_custom_coupon) &&
      !isCouponBlank(coupon) && {
        custom_coupon_code: coupon.code,
        custom_discount: coupon.discount,
        custom_discount_type: coupon.type,
        is_coupon_attribution: isAttributed ? '1' : '0',
        coupon_attribution: isAttributed ? coupon.commission : '',
      }),
    apply_content: values.message,
    media_kit: values.mediaKit,
  }
}
