/*
 * Turns the raw bestseller ranks of a product into display lines with name, rank, trend and
 * change; without two readable ranks the trend is flat and the change empty.
 */
import type { ProductFeedItem } from './feed.api'

function rankOf(value: unknown) {
  // Number turns null and '' into 0, which would then pass for a rank.
  const rank = value === null || value === '' ? NaN : Number(value)
  return Number.isFinite(rank) ? rank : undefined
}

/** A lower rank is the better one: from 12 to 5 is up by 7. */
export function rankLines(ranks: ProductFeedItem['bestsellers_rank'], maxLines = 2) {
  // The cut comes before the filter, so a broken entry among the first maxLines uses up a line.
  return (Array.isArray(ranks) ? ranks : [])
    .slice(0, maxLines)
    .filter((entry) => entry && typeof entry === 'object')
    .map(({ category, rank, prev_rank }) => {
      const [now, before] = [rankOf(rank), rankOf(prev_rank)]
      const gain = now === undefined || before === undefined ? 0 : before - now
      return {
        name: category || '-',
        rank: now === undefined ? '-' : `#${now}`,
        trend: gain > 0 ? ('up' as const) : gain < 0 ? ('down' as const) : ('flat' as const),
        change: gain ? String(Math.abs(gain)) : '',
      }
    })
}
