/*
 * Sorts the selling channels of a period into three tiers by their place in the sales ranking, and
 * sums up each tier's size, share and average.
 */
import type { Tier } from '@/brand/ai/report/records'
import { sum } from '~sandbox/core'
import { type Period, average, byChannel, rate, salesOf } from './period'
import { type Both, say } from './words'

const tiers: [key: string, upTo: number, name: Both, criteria: Both][] = [
  ['top', 0.1, ['Top', '头部'], ['The best tenth by revenue', '收入前 10%']],
  ['middle', 0.4, ['Middle', '腰部'], ['The next three tenths', '收入排名 10%-40%']],
  ['tail', 1, ['Long tail', '长尾'], ['All others who sold something', '其余有成交的合作伙伴']],
]

export function tiersOf({ facts }: Period) {
  const sellers = byChannel(facts).filter(({ sales }) => sales)
  // Turns a share of the ranking into an index. 25 sellers give 3, 10 and 25, so the tiers hold 3,
  // 7 and 15; place -1 gives 0. Rounding up puts a lone seller at the top, and the empty tiers are
  // filtered out below.
  const cut = (place: number) => Math.ceil(sellers.length * (tiers[place]?.[1] ?? 0))
  return tiers
    .map(([key, , name, criteria], place) => {
      const own = sellers.slice(cut(place - 1), cut(place))
      const revenue = sum(own, 'sales')
      return {
        key,
        ...say('name', name),
        ...say('criteria', criteria),
        count: own.length,
        revenue_share: rate(revenue, salesOf(facts)) / 100,
        avg_revenue: average(revenue, own.length),
      } satisfies Tier
    })
    .filter(({ count }) => count)
}
