/*
 * Works out the commission lines and prices shown for an Amazon product. `commissionLines`
 * collects up to three lines in a fixed order, taking the first from `attributionOf`; each has a
 * `figure`, the rate or amount, and a `payout` in money.
 */
import { sameId } from '@/core/session/records'
import type { AmazonProduct } from './records'
import { t } from './texts'

export function attributionOf(product: AmazonProduct) {
  // With the sign '£' and a value of 12 this is '£12'; without either it is '0'.
  const payout = `${product.ori_currency_symbol ?? ''}${product.commission_value ?? 0}`
  // For a rate that isn't a percentage there is nothing but the amount to show, so the figure
  // repeats the payout.
  return { figure: sameId(product.commission_type, 1) ? `${product.commission_rate}%` : payout, payout }
}

/** What each programme pays for a product. Lists leave out a campaign that pays nothing; the drawer tells it as it comes. */
export function commissionLines(product: AmazonProduct, hidesAttribution: boolean, isDetail = false) {
  const { cv_comm: vantor, acc_info: campaign } = product
  const lines = []
  if (!hidesAttribution)
    lines.push({
      kind: 'attribution',
      label: t('AMAZON_CARD_ATT_COMM'),
      title: t('AMAZON_DETAIL_ATTRIBUTION'),
      ...attributionOf(product),
    })
  if (vantor?.commission_value)
    lines.push({
      kind: 'vantor',
      label: t('AMAZON_CARD_CV_COMM'),
      title: t('AMAZON_DETAIL_CREATOR_VANTOR'),
      figure:
        vantor.commission_unit === '%' ? `${Number(vantor.commission_rate)}%` : `$${vantor.commission_rate}`,
      payout: `$${vantor.commission_value}`,
    })
  // In the detail a campaign without a payout still gets its line, with '$0', and just an empty or
  // missing one is left out. A rate of '12.50' reads '12.50%' there but '12.5%' in lists.
  if (campaign && (isDetail ? Object.keys(campaign).length : campaign.commission_value))
    lines.push({
      kind: 'connections',
      label: t('AMAZON_CARD_CC_COMM'),
      title: t('AMAZON_DETAIL_CREATOR_CONNECTIONS'),
      figure: `${isDetail ? campaign.commission_rate : Number(campaign.commission_rate)}%`,
      payout: `$${campaign.commission_value ?? 0}`,
    })
  return lines
}

/** As `ProductPrice` takes them. */
export const pricesOf = ({ ori_price, ori_old_price, discount, ori_currency_symbol }: AmazonProduct) => ({
  product: { price: ori_price, old_price: ori_old_price, discount },
  sign: ori_currency_symbol ?? '',
})
