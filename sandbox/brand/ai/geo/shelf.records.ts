/*
 * Keeps one report record per brand and answers two calls on it: reading the report's state and
 * starting a new one. Both reach the same record in the call's world, so what generateGeo writes
 * is what later reads of geoState work from. A read is not passive, since it can spend the renewal
 * or clear a planned failure.
 */
import type { AiCenterReportState } from '@/brand/ai/ai.api'
import type { GeoReport } from '@/brand/ai/geo/records'
import { type BrandCall, checkScope, now, records, refuse } from '~sandbox/core'
import { DAY } from '../period'
import { POLLS, type Shelf, polled, stateOf } from '../reports.records'
import { geoReport } from './report'

interface Sample {
  /** The report's age in days. */
  age?: number
  setUp?: 'onboarding' | 'not_configured'
  /** Has had this week's renewal. */
  isSpent?: boolean
  willFail?: boolean
}

/** By brand; the others have no report yet. */
const samples: Record<number, Sample> = {
  11842: { age: 1 },
  11843: { age: 9 },
  11093: { age: 8, isSpent: true },
  12960: { age: 12, willFail: true },
  13517: { setUp: 'onboarding' },
  12644: { setUp: 'not_configured' },
}

function shelfOf(call: BrandCall) {
  checkScope(call, 'view_ai_center')
  return call.world.get(
    records(`geo-report ${call.brand.id}`, (): Sample & Shelf<never> => {
      const sample = samples[call.brand.id] ?? {}
      // A brand without an age gets no time, which later turns into a current_report of null. An
      // age of 9 puts the report nine days before now.
      return { ...sample, time: sample.age && now() - sample.age * DAY }
    }),
  )
}

export function geoState(call: BrandCall): AiCenterReportState<GeoReport> {
  const shelf = shelfOf(call)
  // This runs before the fields are read out, so the same answer already has can_refresh false.
  if (polled(shelf)) shelf.isSpent = true
  // Clearing willFail leaves hasFailed standing, so the error text stays until generateGeo resets
  // it.
  if (shelf.hasFailed) shelf.willFail = false
  const { time, setUp, isSpent, hasFailed } = shelf
  const state = stateOf(shelf)
  return {
    ...state,
    status: setUp ?? (state.generating ? 'generating' : state.expired ? 'expired' : 'ready'),
    can_refresh: !isSpent,
    generation_error: hasFailed ? 'Two AI platforms did not answer' : null,
    current_report: time ? { id: time, updated_at: time, ai_report: geoReport(call, time) } : null,
  }
}

export function generateGeo(call: BrandCall) {
  const shelf = shelfOf(call)
  // The first refusal that applies gives the message, and the shelf is written only after all
  // three checks.
  if (shelf.setUp) refuse(1, 'Monitoring is not set up for this brand')
  if (shelf.pollsLeft) refuse(1, 'A report is being written already')
  if (shelf.isSpent) refuse(1, "This week's report has been made already")
  Object.assign(shelf, { pollsLeft: POLLS, hasFailed: false })
}
