import dayjs, { type Dayjs } from 'dayjs'
import en from 'dayjs/locale/en'
import zh from 'dayjs/locale/zh-cn'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import { memoize } from 'es-toolkit'
import { $i18n } from './i18n/texts'
import { currentRoute } from './pages/current'
import { type PageName, isAmong } from './pages/pageNames'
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
function activeZone() {
  if (RUNNING_MODE !== 'brand') return undefined
  return isAmong(currentRoute()?.name, gmtPages) ? 'Etc/GMT' : useBrandStore().timezone.name
}

const language = () => ($i18n.locale === 'zh' ? zh.name : en.name)

/**
 * A moment in the active zone and language, now if none is given. A text is read as a day or time of that zone:
 * `inZone('2026-03-01')` is when 1 March begins there.
 */
export function inZone(moment?: number | string | Date | Dayjs): Dayjs {
  const zone = activeZone()
  const local = typeof moment === 'string' && zone ? whenClocksShow(moment) : dayjs(moment)
  return (zone ? local.tz(zone) : local).locale(language())
}

export const fromUnix = (seconds: number | string) => inZone(Number(seconds) * 1000)

const clockOf = memoize((timeZone: string) => {
  const [year, month, day, hour, minute, second] = Array<'numeric'>(6).fill('numeric')
  return new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year,
    month,
    day,
    hour,
    minute,
    second,
  })
})

/**
 * What clocks show at a moment in the active zone: to be written, and to count days from, but no moment itself.
 * `inZone` is too slow for lists, and its `startOf` and `endOf` go wrong where the device's own clock changes.
 */
export function clockAt(ms: number): Dayjs {
  const zone = activeZone()
  if (!zone || !dayjs(ms).isValid()) return dayjs(ms).locale(language())
  const [month, day, year, ...time] = clockOf(zone).format(ms).match(/\d+/g)!.map(Number)
  return dayjs.utc(Date.UTC(year!, month! - 1, day, ...time)).locale(language())
}

/**
 * The moment at which clocks in the active zone show this. `dayjs.tz` is wrong where the device's own clock changes;
 * the zones in use keep their offset all year.
 */
function whenClocksShow(text: string) {
  const shown = dayjs.utc(text)
  return dayjs(shown.valueOf() - clockAt(shown.valueOf()).diff(shown))
}

/** As date fields and requests write a day. */
export const DAY = 'YYYY-MM-DD'

export type { Dayjs }
