/*
 * Works out a creative's status from its start, its end and the clock, and holds the text keys
 * that go with status and privacy.
 */
import type { Creative, CreativeStatus } from './creatives.api'

/** Active from the second of its start through the second of its end. */
export function getCreativeStatus(
  { start_time, end_time }: Pick<Creative, 'start_time' | 'end_time'>,
  now = Date.now(),
): CreativeStatus {
  // Counts whole seconds since a time; now is in milliseconds, the times in seconds. At second
  // 1000.9 an end of 1000 gives 0, still Active; at 1001 it gives 1, Expired.
  const since = (time: Creative['end_time']) => Math.trunc(now / 1000 - Number(time))
  if (since(start_time) < 0) return 'Scheduled'
  return since(end_time) <= 0 ? 'Active' : 'Expired'
}

export const statusLooks = {
  Scheduled: { text: 'COMPONENT_CREATIVES_FILTERS_KEY3', type: 'primary' },
  Active: { text: 'COMPONENT_CREATIVES_FILTERS_KEY4', type: 'success' },
  Expired: { text: 'COMPONENT_CREATIVES_FILTERS_KEY5', type: 'info' },
} as const

export const privacyTexts = {
  PUBLIC: 'COMPONENT_CREATIVES_FILTERS_KEY7',
  PRIVATE: 'COMPONENT_CREATIVES_FILTERS_KEY8',
} as const

export const nameOf = ({ title, id }: Creative) => title || String(id)
