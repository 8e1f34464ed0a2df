/*
 * Checks how a campaign's pay and countries are turned into what a card can show. Each pay case
 * lays a few fields over a campaign that pays nothing, so the expected lines come from those
 * fields alone.
 */
import { expect, it } from 'vitest'
import { countriesOf, paysOf } from './campaign'
import type { CampaignSummary } from './records'

/**
 * Zero stands here both as a number and as a string, since amounts may come either way; both must
 * count as no pay.
 */
const nothing = {
  pay_per_content_amount_lower: '0',
  pay_per_content_amount_upper: '0',
  cps_lower: 0,
  cps_upper: '0',
  gift_card_amount: '',
  free_product_enable: 0,
  currency_id: '2',
}

it.each([
  [{}, []],
  [
    { pay_per_content_amount_lower: '2500', pay_per_content_amount_upper: '1500000' },
    ['Proposal Price €2,500 - €1,500,000'],
  ],
  [{ cps_type: 'percent', cps_lower: '2.50', cps_upper: '8.00' }, ['CPS 2.5% - 8%']],
  [{ cps_type: 'flat_amount', cps_lower: '0.00', cps_upper: '4.99' }, ['CPS €0 - €4.99']],
  [{ gift_card_amount: '50', free_product_enable: '1' }, ['Gift card €50', 'Free product']],
])('tells what a campaign pays: %j', (changes, pays) => {
  // The changes are spread last so that they win.
  const campaign = { ...nothing, ...changes } as CampaignSummary
  expect(paysOf(campaign, '€')).toEqual(pays)
})

it.each([
  ['US', 'US', []],
  ['US, Canada,Mexico', 'US', ['Canada', 'Mexico']],
])('names the first country of "%s", and keeps the others', (country, first, others) => {
  expect(countriesOf({ country } as CampaignSummary)).toEqual({ first, others })
})
