/*
 * Reads the price, commission, gift card and samples that a campaign proposal asks for, leaving an
 * amount undefined when it is zero or missing.
 */
import type { Id } from '@/core/session/records'

/** What a campaign proposal asks for; "0.00" is nothing. */
export interface ProposalPay {
  price_money_amount?: Id
  cps_amount?: Id | null
  cps_type?: string
  price_gift_card_amount?: Id
  price_free_product_list?: string | null
}

/** Agreed amounts and percentages keep their decimals. */
export function asksOf(proposal: ProposalPay, sign: string) {
  // The test is numeric but the value stays as sent: "12.50" with "$" reads "$12.50", while "0.00"
  // gives undefined.
  const money = (value?: Id | null) => (Number(value) ? { value, unit: sign, text: sign + value } : undefined)
  const share = (value: number) => (value ? { value, unit: '%', text: `${value}%` } : undefined)
  return {
    price: money(proposal.price_money_amount),
    cps: proposal.cps_type === 'percent' ? share(Number(proposal.cps_amount)) : money(proposal.cps_amount),
    gift: money(proposal.price_gift_card_amount),
    hasSamples: Boolean(proposal.price_free_product_list?.length),
  }
}
