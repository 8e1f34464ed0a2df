/*
 * Reads the terms of a proposal from a partner's form and refuses those that break the campaign's
 * rules. termsOf gathers tasks, pay, samples and address, checks them together, and adds coupons
 * from couponsOf last. It returns plain values and stores nothing, so the caller can run it before
 * changing a proposal.
 */
import { Input, now, productsOf, refuse, type PartnerCall } from '~sandbox/core'
import type { Campaign } from '~sandbox/world/campaigns/campaigns.records'
import { proposalsIn } from '~sandbox/world/campaigns/moves'
import {
  FIRST_TASK,
  type ProposalCoupon,
  type ProposalTask,
} from '~sandbox/world/campaigns/proposals.records'
import { settingsOf } from '~sandbox/world/catalogue/account.records'
import { entriesOf } from '~sandbox/world/collaboration/campaigns'

function tasksOf({ world, input }: PartnerCall, campaign: Campaign) {
  // Worked out once over the proposals' tasks, so nth keeps new ids apart: if the highest is 40,
  // two tasks get 41 and 42. An edited proposal gets new ids as well.
  const last = Math.max(FIRST_TASK, ...proposalsIn(world).flatMap(({ tasks }) => tasks.map(({ id }) => id)))
  return (input.raw<Record<string, unknown>[]>('tasks') ?? []).map((fields, nth): ProposalTask => {
    const sent = new Input(fields)
    const task =
      campaign.tasks.find(({ id }) => id === sent.number('task_id')) ?? refuse(1, 'This task is gone')
    const platform = sent.text('platform')
    if (!entriesOf(task.platform).includes(platform)) refuse(1, 'This task is not for that platform')
    // Both ends of the window are allowed. If an end is not a number, its comparison is false and
    // the deadline is refused.
    function deadline(kind: 'review' | 'post') {
      const time = sent.number(`deadline_for_${kind}`)
      const fits =
        time >= Number(task[`deadline_${kind}_start`]) && time <= Number(task[`deadline_${kind}_end`])
      return fits ? time : refuse(1, 'A deadline lies outside its window')
    }
    return {
      ...{ id: last + 1 + nth, task: Number(task.id), platform, status: 'unstarted', posts: [] },
      ...{ review: deadline('review'), post: deadline('post') },
    }
  })
}

/** A proposal and `save_coupon` name the discount's field differently. */
export function couponsOf(
  { world, input }: PartnerCall,
  { fields }: Campaign,
  discount = 'custom_discount',
): ProposalCoupon[] {
  // No code means no coupon, whatever the campaign allows.
  if (!input.has('custom_coupon_code')) return []
  if (fields.is_custom_coupon !== '1') refuse(1, 'This campaign takes no custom coupons')
  if (input.number(discount) <= 0) refuse(1, 'The discount must be a number above 0')
  // The commission counts when attribution is switched on; otherwise it is stored as 0.00.
  const commission = input.flag('is_coupon_attribution') ? input.number('coupon_attribution') : 0
  return [
    {
      ...{
        id: world.newId(),
        code: input.text('custom_coupon_code'),
        status: 'pending',
        created_time: now(),
      },
      discount: input.number(discount).toFixed(2),
      discount_type: input.text(`${discount}_type`) === 'percent' ? 'percent' : 'flat_amount',
      attribution_commission: commission.toFixed(2),
      attribution_commission_type: fields.coupon_commission_type ?? 'percent',
    },
  ]
}

/** What a proposal that was sent asks and offers, once it is found sound. */
export function termsOf(call: PartnerCall, campaign: Campaign) {
  const { world, input } = call
  const tasks = tasksOf(call, campaign)
  // Negative amounts become 0 and so do not count as pay in the check below.
  const [price = 0, cps = 0, giftCard = 0] = ['proposal_price', 'cps', 'gift_card'].map((field) =>
    Math.max(0, input.number(field)),
  )
  const products = input.list('product_ids').map(Number)
  // A sample must be the brand's own, marked as free, and part of this campaign.
  const samples = productsOf(world, { brand: campaign.brand }).filter(
    ({ id, isFreeSample }) => isFreeSample && campaign.products.includes(id),
  )
  const address = settingsOf(call).addresses.find(({ id }) => id === input.number('shipping_address_id'))

  if (!tasks.length) refuse(1, 'A proposal needs a task')
  if (!price && !cps && !giftCard && !products.length) refuse(1, 'A proposal needs some kind of pay')
  // The limit holds for percentages; a flat commission may be above 100.
  if (campaign.fields.cps_type === 'percent' && cps > 100) refuse(1, 'A commission is 100% at most')
  if (products.some((id) => !samples.some((one) => one.id === id)))
    refuse(1, 'This product is no free sample')
  if (products.length && !address) refuse(1, 'Samples need an address')
  // The address is copied, so later edits to the saved one do not alter the proposal. It may be
  // missing when no samples are asked for.
  return {
    ...{ tasks, price, cps, giftCard, products, address: address && { ...address } },
    ...{ message: input.text('apply_content'), mediaKit: input.text('media_kit') },
    coupons: couponsOf(call, campaign),
  }
}
