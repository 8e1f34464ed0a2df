/*
 * Checks how a period is written from timestamps, or from the dates' texts when a timestamp is
 * "0". An end at 23:59:59 shows the day alone, while one at 15:59:59 shows its time too.
 */
import dayjs from 'dayjs'
import { expect, it } from 'vitest'
import { periodOf } from './validity'

/**
 * Unix seconds as a string, read from the local clock.
 */
const at = (time: string) => String(dayjs(time).unix())

it.each([
  [at('2026-03-01'), '', at('2026-04-30T23:59:59'), '', '03/01/2026 - 04/30/2026'],
  [at('2026-03-01T16:00:00'), '', at('2026-05-01T15:59:59'), '', '03/01/2026 - 05/01/2026 15:59'],
  ['0', '2026-03-01 10:00:00', '0', '2026-04-30', '03/01/2026 - 04/30/2026'],
  ['0', '2026-03-01', '0', '', 'since 03/01/2026'],
  ['0', '', '0', '-', ''],
])(
  'reads a period from %s "%s" to %s "%s"',
  (start_timestamp, start_time, end_timestamp, end_time, period) => {
    expect(periodOf({ start_timestamp, start_time, end_timestamp, end_time })).toBe(period)
  },
)
