/*
 * Turns raw campaign and proposal records into the short texts that are shown: currency signs,
 * rates, pay ranges, date spans, platform names and task descriptions. Values that join several
 * things by commas go through entriesOf first, and amounts take their sign from signOf, which
 * looks in the partner store. Nothing here changes a record.
 */
import { formatDeadline, formatMDY } from '@/core/format'
import { usePartnerStore } from '@/core/session/partnerStore'
import { type Id, sameId } from '@/core/session/records'
import { payRanges } from '@/partner/catalogue'
import { asksOf } from '@/shared/commission/proposalPay'
import { campaignPlatformList } from './options'
import type { CouponOffer, ListedCampaign, ProposalProgress } from './records'
import { t } from './texts'

/**
 * Gives '' while the currency isn't in the store's list, so an amount then stands without a sign.
 */
export const signOf = ({ currency_id }: { currency_id: Id }) =>
  usePartnerStore().currencies.find(({ id }) => sameId(id, currency_id))?.sign ?? ''

export const entriesOf = (joined?: Id | null) =>
  String(joined ?? '')
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

/**
 * Only 'percent' puts the unit after the number; any other kind, even undefined, counts as money.
 * "5.00" becomes "5%" as a percentage but "$5.00" with the sign "$", since only percentages pass
 * through Number.
 */
export const rateText = (kind: string | undefined, value: Id | undefined, sign: string) =>
  kind === 'percent' ? `${Number(value ?? 0)}%` : `${sign}${value ?? 0}`

export const attributionRange = (offer: CouponOffer) =>
  [offer.coupon_commission_lower, offer.coupon_commission_upper].map((end) =>
    rateText(offer.coupon_commission_type, end, signOf(offer)),
  )

export const rangesOf = (campaign: ListedCampaign) =>
  payRanges(campaign, (amount) => signOf(campaign) + Number(amount))

export const daysText = (start: Id, end: Id, dash = ' - ') => formatMDY(start) + dash + formatMDY(end)

/** The days in which a deadline may lie. */
export const windowText = (start: Id, end: Id) => `${formatMDY(start)} - ${formatDeadline(end)}`

/** As our lists write it, whatever the letter case; one that they lack stays as it came. */
export function platformName(given = '') {
  // Both sides are compared in lower case, so " youtube " finds "Youtube". The name 'xiaohongshu'
  // needs its own case, because the list knows only RED.
  const name = given.trim().toLowerCase()
  if (name === 'xiaohongshu') return 'RED'
  return campaignPlatformList.find(({ value }) => value.toLowerCase() === name)?.value ?? given.trim()
}

/** A shop that also sells on Amazon counts as Amazon's; otherwise the first type does. */
export function brandTypeOf(types?: Id) {
  // "1,2" gives '2', "3,1" gives '3', and no types at all give undefined.
  const codes = entriesOf(types)
  return codes.includes('1') && codes.includes('2') ? '2' : codes[0]
}

export function askChips(
  proposal: ProposalProgress,
  sign: string,
  words = { gift: 'Gifting Card', product: t('FREE_PRODUCT') },
) {
  const { price, cps, gift, hasSamples } = asksOf(proposal, sign)
  // An ask that is absent leaves a falsy value in its place, so the result has four entries
  // whatever was asked.
  return [
    price && `Proposal Price ${price.text}`,
    cps && `CPS ${cps.text}`,
    gift && `${words.gift} ${gift.text}`,
    hasSamples && words.product,
  ]
}

/** "DraftUploaded" in words. */
export const statusWords = (status: string) => status.replace(/([a-z])(?=[A-Z])/g, '$1 ')

/** "2 videos" */
export const taskText = ({ quantity, format }: { quantity: Id; format?: string }) =>
  `${quantity} ${(entriesOf(format)[0] ?? '').toLowerCase()}${Number(quantity) > 1 ? 's' : ''}`
