import { upperFirst } from 'es-toolkit'
import { useRoute } from 'vue-router'
import { DAY, inZone } from '@/core/dates'
import { formatMoney, formatTime } from '@/core/format'
import { useBrandStore } from '@/core/session/brandStore'
import { type Id, sameId } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import { copyText } from '@/shared/display/copyText'
import type { RateKind } from './records'
import { t } from './texts'

/** The frame makes its pages anew for another campaign, so they read this once. */
export const useCampaignId = () => String(useRoute().params.id)

export const signOf = (currencyId?: Id) =>
  useBrandStore().currencies.find(({ id }) => sameId(id, currencyId))?.sign ?? ''
export const countryName = (id?: Id) => useBrandStore().countryMap[id ?? '']?.name_en
export const placeText = ({ city, country }: { city?: string; country?: Id }) =>
  (city ? `${upperFirst(city)}, ` : '') + (countryName(country) ?? '-')

export const rateText = (value: Id | undefined, kind: RateKind | undefined, sign: string) =>
  kind === 'percent' ? `${Number(value ?? 0)}%` : formatMoney(value ?? 0, sign)

export const today = () => inZone().format(DAY)
export const dayOf = (time?: Id) => formatTime(time, DAY, '')
export const daysOf = (start?: Id, end?: Id): DayRange =>
  Number(start) && Number(end) ? [dayOf(start), dayOf(end)] : []

/** From the first second of the first day to the last of the last, in the account's zone. */
export const secondsOf = ([first, last]: DayRange) =>
  [inZone(first).unix(), inZone(`${last} 23:59:59`).unix()] as const

export const numberOrNull = (value?: Id | null) => (value == null || value === '' ? null : Number(value))

export const copyInvitationLink = (id: Id) =>
  copyText(`${location.origin}/partner/campaign_invitation/${id}`, {
    done: t('COMMON_MESSAGE_KEY4'),
    failed: t('COMMON_MESSAGE_KEY5'),
  })
