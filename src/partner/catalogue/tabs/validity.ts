/*
 * Writes the period in which something counts. Each end is taken from its timestamp or, when that
 * is zero, from its text, and the two are then joined.
 */
import { inZone } from '@/core/dates'
import { formatDeadline, formatMDY } from '@/core/format'
import type { Id } from '@/core/session/records'
import type { Validity } from './records'
import { t } from './texts'

/**
 * A text that is no date, such as "-", gives an empty day instead of "Invalid Date".
 */
function dayOf(timestamp: Id, text: string, write = formatMDY) {
  if (Number(timestamp)) return write(timestamp)
  const day = text && inZone(text)
  return day && day.isValid() ? day.format('MM/DD/YYYY') : ''
}

/** From when to when something counts, such as "03/01/2026 - 04/30/2026". */
export function periodOf(validity: Validity, separator = ' - ') {
  const start = dayOf(validity.start_timestamp, validity.start_time)
  const end = dayOf(validity.end_timestamp, validity.end_time, formatDeadline)
  // A start alone reads "since 03/01/2026"; an end alone stands without a separator, and with
  // neither the result is empty.
  return start && !end ? t('COMMISSION_SINCE', [start]) : [start, end].filter(Boolean).join(separator)
}
