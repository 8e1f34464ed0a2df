import { sameId } from '@/core/session/records'
import type { ProductPromotion } from './records'

export function formatDiscount(
  { discount_type, discount_value, discount_percent }: ProductPromotion,
  sign = '',
) {
  const percent = discount_percent || (sameId(discount_type, 1) && discount_value)
  if (percent && !sameId(discount_type, 2)) return `${percent}% off`
  return discount_value ? `${sign}${discount_value} off` : ''
}

export function formatDateMMDD(time: string) {
  const [, month, day] = time.split(' ')[0]!.split('-')
  return day ? `${month}/${day}` : time
}

/** A zone's offset at present, such as "UTC+5:30". What is no zone's name stays as it is. */
export function utcOffset(timeZone: string, now = new Date()) {
  try {
    const told = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'shortOffset' }).format(now)
    return `UTC${told.split('GMT')[1] || '+0'}`
  } catch {
    return timeZone
  }
}
