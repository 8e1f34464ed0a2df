/*
 * Limits of a programme's settings and the checks of what is typed for them. The checks take text
 * and not numbers, so the spelling counts too: '030' is no lock date.
 */
import type { Id } from '@/core/session/records'
import { type RateUnit, rateFault } from '@/shared/commission/rule'
import { t } from './texts'

export const TRACKING_GAPS = [14, 15, 30, 60, 90, 120, 180]
export const LOCK_DAYS = [15, 90] as const

/** Empty, or written as the number that it reads as. */
export const isPlainNumber = (text: string) =>
  !text || (Number.isFinite(Number(text)) && String(Number(text)) === text)

export const isLockDate = (text: string) =>
  /^[1-9]\d*$/.test(text) && Number(text) >= LOCK_DAYS[0] && Number(text) <= LOCK_DAYS[1]

/**
 * Without a fault it returns the falsy answer of `rateFault`. Only 'format' has a text of its own;
 * other faults get the one that takes the floor.
 */
export function commissionProblem(rate: string, unit: RateUnit, floor: Id = 0) {
  const fault = rateFault(rate, unit, Number(floor))
  return (
    fault &&
    (fault === 'format' ? t('ACCOUNT_DETAIL_SETTING_KEY27') : t('ACCOUNT_DETAIL_SETTING_KEY28_1', [floor]))
  )
}
