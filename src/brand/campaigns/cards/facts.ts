/*
 * Turns a campaign's stored settings into rows of translated label and display text. Each group of
 * settings has a function of its own, and those that show money take the currency sign as an
 * argument. Pay is read through `payOf`, so the rows count a kind as offered by the same rule as
 * the form does.
 */
import { formatMDY, formatMoney } from '@/core/format'
import { type Flag, isSet } from '@/core/session/records'
import { countryName, rateText } from '../campaign'
import { type Bounds, payOf } from '../fields/compensation'
import { genderText } from '../fields/targets'
import type { CouponSettings, Guidelines, MainInfo, Targets } from '../records'
import { t } from '../texts'

/**
 * Drops what is false, undefined or empty before joining, so a condition that fails leaves no
 * blank line.
 */
const lines = (some: (string | false | undefined)[]) => some.filter(Boolean).join('\n')
const between = (from: unknown, to: unknown) =>
  `${t('CAMP_CREATE_FROM')} ${from} ${t('CAMP_CREATE_TO')} ${to}`

export function mainFacts(info: MainInfo, sign: string) {
  // A kind whose stored upper bound isn't above 0 comes back as off, so `0.00` leaves its line
  // out.
  const { price, cps, gift, cpsType, isFree } = payOf(info)
  // Percent signs are for a percentage commission: bounds of 5 and 7.5 give `5% - 7.5%`. Other
  // ranges are formatted as money with `sign`.
  const span = ({ lower, upper }: Bounds, isPercent = false) =>
    [lower, upper].map((bound) => (isPercent ? `${bound}%` : formatMoney(bound, sign))).join(' - ')
  return [
    { label: t('CAMP_CREATE_NAME'), value: info.name },
    { label: t('CAMP_CREATE_BUDGET'), value: formatMoney(info.amount_total, sign) },
    {
      label: t('CAMP_CREATE_KEY19'),
      value: lines([
        price.isOn && `${t('PROPOSAL_PRICE')} ${span(price)}`,
        isFree && t('FREE_SAMPLE'),
        cps.isOn && `${t('CAMP_CREATE_CPS')} ${span(cps, cpsType === 'percent')}`,
        gift.isOn && `${t('CAMPAIGN_APPLY_STEP1_TEXT5')} ${span(gift)}`,
      ]),
    },
    {
      label: t('CAMP_CREATE_DURATION'),
      value: between(formatMDY(info.start_time), formatMDY(info.end_time)),
    },
    { label: t('CAMP_CREATE_DESC'), value: info.description },
    { label: t('CAMP_CREATE_GOAL'), value: info.objective },
  ]
}

/**
 * A location whose `country_id` is 0 or not a number becomes `false` and loses its line, even if
 * it names a city. With a country but no city, the country name stands alone, without a comma.
 */
export const targetFacts = (targets: Targets) => [
  {
    label: t('CAMP_CREATE_LOCATION'),
    value: lines(
      (targets.location ?? []).map(
        ({ country_id, city }) =>
          Boolean(Number(country_id)) && [city, countryName(country_id)].filter(Boolean).join(', '),
      ),
    ),
  },
  { label: t('CAMP_CREATE_GENDER'), value: genderText(targets.gender) },
  { label: t('CAMP_CREATE_AGE'), value: between(targets.age_lower, targets.age_upper) },
  { label: t('CAMP_CREATE_INTER'), value: targets.interests },
  { label: t('CAMP_CREATE_TARGET_DESC'), value: targets.target_description, optional: true },
]

export function couponFacts(settings: CouponSettings, sign: string) {
  const state = (flag: Flag) => t(isSet(flag) ? 'CAMP_COUPON_KEY5' : 'CAMP_COUPON_KEY6')
  // Worked out whatever the flag says, but shown, in brackets, only when attribution is set.
  const range = [settings.coupon_commission_lower, settings.coupon_commission_upper]
    .map((bound) => rateText(bound, settings.coupon_commission_type, sign))
    .join(' - ')
  return [
    { label: t('CAMP_COUPON_KEY1'), tip: t('CAMP_COUPON_KEY10'), value: state(settings.is_custom_coupon) },
    {
      label: t('BREAD_COUPON_ATTRBUTION'),
      tip: t('CAMP_COUPON_KEY9'),
      value:
        state(settings.is_coupon_attribution) + (isSet(settings.is_coupon_attribution) ? ` (${range})` : ''),
    },
  ]
}

/**
 * Unlike in the other groups, an entry without text loses its whole row, so the result may be
 * empty.
 */
export const termFacts = (terms: Guidelines) =>
  [
    { label: t('CAMP_CREATE_DOS'), value: terms.dos },
    { label: t('CAMP_CREATE_DONTS'), value: terms.donts },
    { label: t('CAMP_CREATE_TERMS'), value: terms.terms_and_conditions },
  ].filter(({ value }) => value)
