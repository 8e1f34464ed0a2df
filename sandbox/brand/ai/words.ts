/*
 * Builds the bilingual pieces of the reports. Texts travel as pairs, English first, and say turns
 * a pair into two fields with the endings _en and _zh; the other builders spread its results into
 * the records the reports send.
 */
import type { Opportunity, SentRecommendation } from '@/brand/ai/report/records'
import { countText } from '~sandbox/world/reports/tally'

export type Both = [en: string, zh: string]

/** A text in both languages, under the two fields that carry it. */
export const say = <Base extends string>(base: Base, [en, zh]: Both) =>
  ({ [`${base}_en`]: en, [`${base}_zh`]: zh }) as Record<`${Base}_${'en' | 'zh'}`, string>

/**
 * The words carry the direction, so the number loses its sign: -12.5 reads as 12.5% less. A change
 * of 0 falls to the "more" side, and null means there was no base.
 */
export function moved(change: number | null): Both {
  if (change === null) return ['with nothing before to compare', '上一周期暂无可比数据']
  const size = countText(Math.abs(change))
  return change < 0
    ? [`${size}% less than before`, `环比下降 ${size}%`]
    : [`${size}% more than before`, `环比增长 ${size}%`]
}

export const recommendation = (impact: string, title: Both, description: Both): SentRecommendation => ({
  impact,
  ...say('title', title),
  ...say('description', description),
})

export const opportunity = (
  growth_potential: string,
  title: Both,
  description: Both,
  action: Both,
): Opportunity => ({
  growth_potential,
  ...say('title', title),
  ...say('description', description),
  ...say('action', action),
})

/** All that is written of a period without orders. */
export const nothingSold = {
  analysis_summary: {
    status: 'attention',
    ...say('summary', [
      'No order came in these 30 days. Invite your first partners.',
      '近 30 天没有订单，建议先邀请合作伙伴。',
    ]),
  },
}
