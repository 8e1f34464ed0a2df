import dayjs, { type Dayjs } from 'dayjs'
import en from 'dayjs/locale/en'
import zh from 'dayjs/locale/zh-cn'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import { $i18n } from './i18n/texts'
import { currentRoute } from './router/current'
import { type PageName, isAmong } from './router/pageNames'
import { RUNNING_MODE } from './runMode'
import { useBrandStore } from './session/brandStore'

dayjs.extend(utc)
dayjs.extend(timezone)
dayjs.extend(localizedFormat)
// "ll", the short form of "LL", is made from it.
const english = { ...en, formats: { ...en.formats, L: 'MM/DD/YYYY', LT: 'HH:mm', LL: 'D MMMM YYYY' } }
dayjs.locale(english, undefined, true)

const gmtPages: PageName[] = ['platform-transaction', 'platform-performance']

/**
 * The zone whose days count here: the merchant's for brands, GMT for what other networks report.
 * Partners see their device's time, which needs no name.
 */
export function activeZone() {
  if (RUNNING_MODE !== 'brand') return undefined
  return isAmong(currentRoute()?.name, gmtPages) ? 'Etc/GMT' : useBrandStore().timezone.name
}

/**
 * A moment in the active zone and language, now if none is given. A text is read as a day or time of that zone:
 * `inZone('2026-03-01')` is when 1 March begins there.
 */
export function inZone(moment?: number | string | Date | Dayjs): Dayjs {
  const zone = activeZone()
  const local = typeof moment === 'string' && zone ? dayjs.tz(moment, zone) : dayjs(moment)
  return (zone ? local.tz(zone) : local).locale($i18n.locale === 'zh' ? zh.name : en.name)
}

export const fromUnix = (seconds: number | string) => inZone(Number(seconds) * 1000)

/** As date fields and requests write a day. */
export const DAY = 'YYYY-MM-DD'

export type { Dayjs }
