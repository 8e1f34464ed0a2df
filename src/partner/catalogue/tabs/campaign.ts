/*
 * Turns a campaign's raw fields into short texts: its platforms, its countries and what it pays.
 * The pay goes through payRanges, which drops ranges that are zero at both ends, and is then
 * worded here in a fixed order.
 */
import { toThousandsWithCurrency } from '@/core/format'
import { payRanges } from './pays'
import type { CampaignSummary } from './records'
import { t } from './texts'

const platforms = [
  'Facebook',
  'Instagram',
  'Twitch',
  'X',
  'Pinterest',
  'TikTok',
  'Wechat',
  'Weibo',
  'RED',
  'Youtube',
  'Linkedin',
  'Other',
]
/**
 * The result follows the order of the list above, not the campaign's, and a name that isn't in
 * that list is dropped.
 */
export const platformsOf = ({ content_platforms }: CampaignSummary) =>
  platforms.filter((name) => content_platforms?.includes(name))

/**
 * "US, Canada,Mexico" gives "US" and the other two, trimmed; a missing country gives an empty
 * first name and no others.
 */
export const countriesOf = ({ country }: CampaignSummary) => {
  const [first = '', ...others] = (country ?? '').split(',').map((name) => name.trim())
  return { first, others }
}

/** All that a campaign pays; what it doesn't is left out. */
export function paysOf(campaign: CampaignSummary, sign: string, isFeatured = false) {
  const { price, cps, gift, hasProduct } = payRanges(campaign, (amount) =>
    toThousandsWithCurrency(amount, sign, false, 'auto'),
  )
  // A gift is told by its upper end alone, as a summary carries no lower one. Absent pays are
  // falsy here and are filtered out.
  return [
    price && `${t('PROPOSAL_PRICE')} ${price.join(' - ')}`,
    cps && `CPS ${cps.join(' - ')}`,
    gift && `${t('FEATURED_TYPE3_SHOW2_2')} ${gift[1]}`,
    hasProduct && t(isFeatured ? 'FEATURED_TYPE3_SHOW2_3' : 'CAMPAIGN_CARD_COPYWRITING6'),
  ].filter(Boolean)
}
