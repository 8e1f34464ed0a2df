import { toThousandsWithCurrency } from '@/core/format'
import type { Id } from '@/core/session/records'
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
export const platformsOf = ({ content_platforms }: CampaignSummary) =>
  platforms.filter((name) => content_platforms?.includes(name))

export const countriesOf = ({ country }: CampaignSummary) => {
  const [first = '', ...others] = (country ?? '').split(',').map((name) => name.trim())
  return { first, others }
}

/** All that a campaign pays; what it doesn't is left out. */
export function paysOf(
  campaign: CampaignSummary,
  sign: string,
  cps: (unit: string, value: Id, currency: Id) => string,
  isFeatured = false,
) {
  const { pay_per_content_amount_lower: lower, pay_per_content_amount_upper: upper } = campaign
  const { cps_type, cps_lower, cps_upper, gift_card_amount, currency_id } = campaign
  const money = (amount: Id) => toThousandsWithCurrency(amount, sign)
  const rate = (value: Id) => cps(cps_type, value, Number(currency_id))
  return [
    ...(Number(upper) > 0 ? [`${t('CAMPAIGN_CARD_PRICE')} ${money(lower)} - ${money(upper)}`] : []),
    ...(Number(cps_upper) > 0 ? [`CPS ${rate(cps_lower)} - ${rate(cps_upper)}`] : []),
    ...(Number(gift_card_amount) > 0 ? [`${t('FEATURED_TYPE3_SHOW2_2')} ${money(gift_card_amount)}`] : []),
    ...(Number(campaign.free_product_enable) > 0
      ? [t(isFeatured ? 'FEATURED_TYPE3_SHOW2_3' : 'CAMPAIGN_CARD_COPYWRITING6')]
      : []),
  ]
}
