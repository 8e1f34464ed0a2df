import type { GrowthAiReport } from '@/brand/ai/growth/records'
import type { ReportKind, Reports } from '@/brand/ai/report/records'
import { type BrandCall, now, records } from '~sandbox/core'
import { healthReport } from './health'
import { orderReport } from './orders'
import { partnerReport } from './partners'
import { DAY, type Period, periodOf } from './period'
import { productReport } from './products'

const writers: { [Kind in ReportKind]: (of: Period) => Reports[Kind] } = {
  affiliate_health: healthReport,
  order_analysis: orderReport,
  partner_analysis: partnerReport,
  product_analysis: productReport,
}
export const kinds = Object.keys(writers) as ReportKind[]

/** What a brand has of one kind of report. */
export interface Shelf<Report> {
  /** When it was generated. The samples are worked out at their first reading. */
  time?: number
  report?: Report
  /** Questions until the running generation ends. */
  pollsLeft?: number
  willFail?: boolean
  hasFailed?: boolean
}

export const POLLS = 2

const all = { affiliate_health: 2, order_analysis: 3, partner_analysis: 2, product_analysis: 5 }
/** The ages of the sample reports in hours, by brand. */
const samples: Record<number, Partial<Record<ReportKind, number>>> = {
  11842: { ...all, order_analysis: 9 * 24 },
  11843: all,
  13304: { ...all, order_analysis: undefined },
}
/** The brand whose first report fails. */
const UNLUCKY = 12960

export const shelvesOf = ({ world, brand }: BrandCall) =>
  world.get(
    records(`ai-reports ${brand.id}`, () => {
      const sample = (kind: ReportKind) => {
        const hours = samples[brand.id]?.[kind]
        return [kind, { time: hours && now() - hours * 3600, willFail: brand.id === UNLUCKY }]
      }
      return {
        ...(Object.fromEntries(kinds.map(sample)) as Record<ReportKind, Shelf<Reports[ReportKind]>>),
        growth: { time: samples[brand.id] && now() - 3600 } as Shelf<GrowthAiReport>,
      }
    }),
  )

export function reportOf(call: BrandCall, kind: ReportKind) {
  const shelf = shelvesOf(call)[kind]
  if (shelf.time) shelf.report ??= { ...writers[kind](periodOf(call, shelf.time)), updated_at: shelf.time }
  return shelf.report
}

/** Counts a question. Says whether that ended a generation well. */
export function polled(shelf: Shelf<unknown>) {
  if (!shelf.pollsLeft || --shelf.pollsLeft) return false
  shelf.hasFailed = shelf.willFail
  if (!shelf.hasFailed) Object.assign(shelf, { time: now(), report: undefined })
  return !shelf.hasFailed
}

export const stateOf = ({ time, pollsLeft, hasFailed }: Shelf<unknown>) => ({
  generating: Boolean(pollsLeft),
  generation_failed: Boolean(hasFailed),
  expired: Boolean(time && now() - time > 7 * DAY),
})
