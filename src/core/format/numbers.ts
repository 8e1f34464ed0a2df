import type { Id } from '../session/records'
import type { Amount } from './money'

/** Short forms for large counts; what is below 1000 or no number stays as it is. */
export function formatBigNumber(value: Amount) {
  const number = Number(value ?? 0)
  if (!(number >= 1000)) return value ?? 0
  if (number < 1e6) return `${(number / 1e3).toFixed(1)}K`
  return number < 1e9 ? `${(number / 1e6).toFixed(2)}M` : `${(number / 1e9).toFixed(2)}B`
}

const sizeUnits = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

export function formatFileSize(bytes: Amount) {
  const size = Number(bytes)
  if (!size) return '0 Bytes'
  const unit = Math.floor(Math.log2(size) / 10)
  return (size / 1024 ** unit).toFixed(2) + sizeUnits[unit]
}

export function formatTimeDuration(seconds: Amount) {
  const total = Math.floor(Number(seconds) || 0)
  const hours = Math.floor(total / 3600) % 24
  return [...(hours ? [hours] : []), Math.floor(total / 60) % 60, total % 60].join(':')
}

/** A channel's id as people know it. */
export const siteIdToMediumId = (id: Id | null | undefined) =>
  Number(id ?? 0) === 0 ? '-' : `QX${String(id).padStart(8, '0')}`

/** Missing or no number; 0, false and the empty text are values. */
export const checkNull = (value: unknown) => value === null || value === undefined || Number.isNaN(value)
