/*
 * Reads what a brand typed about its campaigns and finds the records that it may work on. Lookups
 * start from `ownCampaigns`, so another brand's campaign is refused just like one that doesn't
 * exist. The readers turn input into fields, tasks, coupons and links and refuse what is
 * incomplete; they return new values and leave it to the caller to store them.
 */
import type { CampaignCreativePick } from '@/brand/campaigns'
import type { CampaignCoupon, CampaignTask, Place, RateKind } from '@/brand/campaigns/records'
import { creatives, productsOf, refuse, type BrandCall, type Input } from '~sandbox/core'
import { feedRow } from '../account/feed'
import { withScope } from '../creatives/allowed'
import { campaigns, type Campaign, type Link } from './campaigns.records'

export const campaigner = withScope('view_influencer_campaign')

/**
 * The list is new but the campaigns in it are the world's own, so a change to one of them lasts.
 */
export const ownCampaigns = ({ world, brand }: BrandCall) =>
  world.get(campaigns).filter((one) => one.brand === brand.id)

export const named = (call: BrandCall, field = 'id') =>
  ownCampaigns(call).find(({ fields }) => fields.id === call.input.number(field)) ??
  refuse(1, 'This campaign does not exist')

/** The campaign that has this task, coupon or link. */
export const holderOf = (call: BrandCall, list: 'tasks' | 'coupons' | 'links', id: number) =>
  ownCampaigns(call).find((one) => one[list].some((row) => row.id === id)) ??
  refuse(1, 'This is no part of your campaigns')

/**
 * Amounts are kept as text with two decimals: 12.5 becomes "12.50".
 */
const amount = (input: Input, field: string) => input.number(field).toFixed(2)
/**
 * Whatever isn't "flat_amount" counts as a percentage, also when the field is missing.
 */
const kind = (input: Input, field: string): RateKind =>
  input.text(field) === 'flat_amount' ? 'flat_amount' : 'percent'

/** Each group is read whole, so what is left out is cleared. */
export const groups = {
  basic(input: Input) {
    const [start_time, end_time] = [input.number('start_time'), input.number('end_time')]
    // A start of 0 is refused, and so is an end equal to the start.
    if (!start_time || start_time >= end_time) refuse(1, 'The end must come after the start')
    return {
      name: input.text('name') || refuse(1, 'The name is missing'),
      amount_total: amount(input, 'amount_total'),
      start_time,
      end_time,
      description: input.text('description'),
      objective: input.text('objective'),
      platforms: input.list('platforms'),
      pay_per_content_amount_lower: amount(input, 'pay_per_content_amount_lower'),
      pay_per_content_amount_upper: amount(input, 'pay_per_content_amount_upper'),
      cps_lower: amount(input, 'cps_lower'),
      cps_upper: amount(input, 'cps_upper'),
      cps_type: kind(input, 'cps_type'),
      gift_card_amount_lower: amount(input, 'gift_card_amount_lower'),
      gift_card_amount_upper: amount(input, 'gift_card_amount_upper'),
      free_product_enable: Number(input.flag('free_product_enable')),
    }
  },
  targets(input: Input) {
    const location = input.raw<Place[]>('location') ?? []
    // One place with a country is enough; a `country_id` of 0 doesn't count.
    if (!location.some(({ country_id }) => country_id)) refuse(1, 'A country is missing')
    return {
      location,
      gender: input.text('gender'),
      age_lower: input.number('age_lower'),
      age_upper: input.number('age_upper'),
      interests: input.text('interests'),
      target_description: input.text('target_description'),
    }
  },
  guidelines: (input: Input) => ({
    dos: input.text('dos'),
    donts: input.text('donts'),
    terms_and_conditions: input.text('terms_and_conditions'),
    terms_and_conditions_file: input.text('terms_and_conditions_file'),
  }),
  // These two flags are the texts "1" and "0", whereas `free_product_enable` in `basic` is a
  // number.
  coupon: (input: Input) => ({
    is_custom_coupon: input.flag('is_custom_coupon') ? '1' : '0',
    is_coupon_attribution: input.flag('is_coupon_attribution') ? '1' : '0',
    coupon_commission_lower: amount(input, 'coupon_commission_lower'),
    coupon_commission_upper: amount(input, 'coupon_commission_upper'),
    coupon_commission_type: kind(input, 'coupon_commission_type'),
  }),
}

/**
 * The platforms are joined into one text with commas, the form that the sample tasks have too. The
 * id comes from the caller, so this serves a new task as well as a changed one.
 */
export const taskOf = (input: Input, id: number): CampaignTask => ({
  id,
  format: input.text('format') || refuse(1, 'The format is missing'),
  platform: input.list('platform').join(','),
  quantity: input.number('quantity'),
  suggested_price: amount(input, 'suggested_price'),
  hashtags: input.text('hashtags'),
  at: input.text('at'),
  postcaption: input.text('postcaption'),
  deadline_review_start: input.number('deadline_review_start'),
  deadline_review_end: input.number('deadline_review_end'),
  deadline_post_start: input.number('deadline_post_start'),
  deadline_post_end: input.number('deadline_post_end'),
  allow_delete: 1,
})

/**
 * A code may be used once among all campaigns of the brand, and capitals make a difference.
 * `except` is the id of the coupon being saved: without it, a coupon that keeps its code would
 * clash with itself.
 */
export function freeCode(call: BrandCall, code: string, except?: number) {
  if (!code) refuse(1, 'The code is missing')
  if (ownCampaigns(call).some(({ coupons }) => coupons.some((one) => one.code === code && one.id !== except)))
    refuse(1, 'You use this code already')
  return code
}

/**
 * Passes its own id to `freeCode`, so an unchanged code is accepted.
 */
export const couponOf = (call: BrandCall, input: Input, id: number): CampaignCoupon => ({
  id,
  code: freeCode(call, input.text('code'), id),
  discount: amount(input, 'discount'),
  discount_type: kind(input, 'discount_type'),
  desc: input.text('desc'),
})

/**
 * Each pick gets a new link id, even for a creative that was linked before. One unknown creative
 * refuses the whole list, as the error ends the mapping before anything is returned.
 */
export const linksOf = ({ world, brand }: BrandCall, picks: CampaignCreativePick[]) =>
  picks.map(({ creative_id, isDefault }): Link => {
    // Creatives of other brands aren't found, so they can't be linked.
    const creative = world
      .get(creatives)
      .find((one) => one.brand === brand.id && one.id === Number(creative_id))
    return {
      id: world.newId(),
      creative: creative?.id ?? refuse(1, 'This creative does not exist'),
      isCover: Boolean(isDefault),
    }
  })

/**
 * Keeps the order of `ids`. An id that isn't among the brand's products is dropped without an
 * error, because `flatMap` flattens the empty list away.
 */
export const ownProducts = ({ world, brand }: BrandCall, ids: (number | string)[]) =>
  ids.flatMap((id) => productsOf(world, { brand: brand.id }).find((one) => one.id === Number(id)) ?? [])

/**
 * A product that the brand no longer has is thus missing from the rows, though its id stays in the
 * campaign.
 */
export const productRows = (call: BrandCall, { products }: Campaign) =>
  ownProducts(call, products).map((product) => feedRow(call, product))
