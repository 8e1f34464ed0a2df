import type { Id } from '@/core/session/records'

/** Scores come as fractions, tenths or percent; 1 and 100 are perfect. */
export function matchPercent(score?: Id | null) {
  let share = Number(score)
  if (!Number.isFinite(share) || share <= 0) return 0
  if (share === 1 || share === 100) return 100
  while (share >= 1) share /= 10
  // 0.575 times 100 falls just short of its half.
  return Math.round(Number((100 * share).toFixed(6)))
}
