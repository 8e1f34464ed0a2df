/*
 * Splits a brand's facts into a 30-day period and the 30 days before it, and holds the arithmetic
 * built on them. periodOf reads both spans once and returns them with closures; a caller hands kpi
 * or points a function of facts, which is run over both spans so that value and change are
 * measured alike. The ranking helpers work on a plain list of facts and hang shares and conversion
 * on each group's sums.
 */
import dayjs from 'dayjs'
import { clamp, orderBy, round } from 'es-toolkit'
import { type BrandCall, dayOf, daysBetween, moneyText } from '~sandbox/core'
import { promotionMethods } from '~sandbox/core/lists'
import { type Fact, factsOf } from '~sandbox/world/reports/facts'
import { groupsOf, tally } from '~sandbox/world/reports/tally'

export const DAY = 86_400

/**
 * An empty whole gives 0 instead of NaN or Infinity; 1 of 3 gives 33.33.
 */
export const rate = (part: number, whole: number) => (whole ? round((100 * part) / whole, 2) : 0)
export const average = (amount: number, count: number) => (count ? round(amount / count, 2) : 0)
/** Fewer orders prove nothing. */
export const PROVEN = 10

/**
 * Values beyond the scale are cut to it: 112.4 becomes 100 and -3 becomes 0.
 */
export const score = (value: number) => clamp(Math.round(value), 0, 100)
/**
 * The bounds belong to the better word: 70 is good, 69 and 50 are attention, 49 is a warning.
 */
export const statusFor = (points: number) => (points >= 70 ? 'good' : points >= 50 ? 'attention' : 'warning')
/**
 * From 120 to 150 is 25. A base of 0 gives null, not 0, so that "nothing to compare" stays
 * distinct from "no change".
 */
export const changeOf = (value: number, before: number) => (before ? rate(value - before, before) : null)

/** The 30 whole days before a report's generation, and the 30 before those. */
export function periodOf(call: BrandCall, time: number) {
  const { brand } = call
  // Counts back in steps of 86,400, so time has to be in seconds.
  const back = (days: number) => dayOf(brand, time - days * DAY)
  const [start, end] = [back(30), back(1)]
  const facts = factsOf(call, brand, { from: start, to: end })
  // Ends on the day before start, so no day counts in both spans.
  const earlier = factsOf(call, brand, { from: back(60), to: back(31) })
  return {
    call,
    time,
    period: { start, end },
    facts,
    earlier,
    money: (amount: number) => moneyText(amount, brand.currency),
    /** A figure with its change in percent. */
    kpi: (of: (facts: Fact[]) => number) => ({ value: of(facts), change: changeOf(of(facts), of(earlier)) }),
    /** A percentage with its change in points. */
    points: (of: (facts: Fact[]) => number) => ({
      value: of(facts),
      change: earlier.length ? round(of(facts) - of(earlier), 2) : null,
    }),
    days: () =>
      daysBetween(start, end).map((date) => ({ date, facts: facts.filter(({ day }) => day === date) })),
    /** The last six, of which the latest ends with the period. */
    months() {
      // Going to the first of the month before subtracting keeps the day valid in each month: an
      // end of 14 May gives 1 December, and the list runs from December to May.
      const first = dayjs(end).startOf('month').subtract(5, 'month')
      // One reading serves all six months, as they reach further back than the period's own facts.
      // A month without facts still gets its entry, with an empty list.
      const all = factsOf(call, brand, { from: first.format('YYYY-MM-DD'), to: end })
      return Array.from({ length: 6 }, (_, nth) => first.add(nth, 'month').format('YYYY-MM')).map(
        (month) => ({ month, facts: all.filter(({ day }) => day.startsWith(month)) }),
      )
    },
  }
}
export type Period = ReturnType<typeof periodOf>

export const salesOf = (facts: Fact[]) => tally(facts).sales
export const channelsIn = (facts: Fact[]) => new Set(facts.map(({ source }) => source.channel.id))

/** Groups with their sums, the biggest sales first. */
export function rankedBy(facts: Fact[], keyOf: (fact: Fact) => string | number) {
  // Shares are of the facts passed in, so a caller that filters first changes what 100% means.
  const total = salesOf(facts)
  const groups = groupsOf(facts, keyOf).map((own) => {
    const sums = tally(own)
    return {
      ...sums,
      facts: own,
      first: own[0]!,
      share: rate(sums.sales, total),
      conversion: rate(sums.orders, sums.clicks),
    }
  })
  return orderBy(groups, ['sales'], ['desc'])
}

export const byChannel = (facts: Fact[]) => rankedBy(facts, ({ source }) => source.channel.id)

export const byMethod = (facts: Fact[]) =>
  rankedBy(facts, ({ source }) => source.channel.main_c_id).map((group) => {
    // A channel whose method is not in the list keeps its group and gets the fallback names.
    const method = promotionMethods.find(({ id }) => id === group.first.source.channel.main_c_id)
    return { ...group, name: method?.en_title ?? 'Other', nameZh: method?.title ?? '其他' }
  })

/**
 * Facts without a product line are dropped before ranking, so shares are of product sales alone.
 * The orders from the tally are replaced by a count of distinct orders, so that an order with
 * several rows of one product counts once.
 */
export const byProduct = (facts: Fact[]) =>
  rankedBy(
    facts.filter(({ line }) => line),
    ({ line }) => line!.sku,
  ).map((group) => ({
    ...group,
    line: group.first.line!,
    // Whichever of an order's rows it is.
    orders: new Set(group.facts.map(({ order }) => order)).size,
  }))
