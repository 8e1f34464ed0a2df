import type { Flag, Id } from '@/core/session/records'

/** What a campaign offers; a range of nothing at both ends isn't offered. */
export interface CampaignPay {
  pay_per_content_amount_lower?: Id
  pay_per_content_amount_upper?: Id
  cps_type?: string
  cps_lower?: Id
  cps_upper?: Id
  gift_card_amount_lower?: Id
  /** The upper end. */
  gift_card_amount?: Id
  free_product_enable?: Flag
}

/** Both ends of all that a campaign pays. `money` writes an amount; a percentage keeps its decimals. */
export function payRanges(campaign: CampaignPay, money: (amount: Id) => string) {
  const range = (lower: Id = 0, upper: Id = 0, write = money) =>
    Number(lower) || Number(upper) ? [write(lower), write(upper)] : undefined
  const rate = campaign.cps_type === 'percent' ? (value: Id) => `${Number(value)}%` : money
  return {
    price: range(campaign.pay_per_content_amount_lower, campaign.pay_per_content_amount_upper),
    cps: range(campaign.cps_lower, campaign.cps_upper, rate),
    gift: range(campaign.gift_card_amount_lower, campaign.gift_card_amount),
    hasProduct: Number(campaign.free_product_enable) > 0,
  }
}
