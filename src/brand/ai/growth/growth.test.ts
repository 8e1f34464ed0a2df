/*
 * Puts each sample report through both dotStatus and subReportWarnings, so that the dot and the
 * warning list are checked against the same advice. A second table checks formatRelativeTime
 * around the edges of its units, with the clock set by hand.
 */
import { afterEach, expect, it, vi } from 'vitest'
import type { Advice } from '../report/records'
import { dotStatus, formatRelativeTime, subReportWarnings } from './growth'

// The date set in the second table would otherwise outlast the case that set it.
afterEach(() => void vi.useRealTimers())

/**
 * The closing semicolon has to go: the expected warning is "Few orders".
 */
const finding = { status: 'warning', text_en: 'Few orders;' }
it.each<[Advice, string, string[]]>([
  [{}, 'good', []],
  [{ analysis_summary: { status: 'needs_attention' } }, 'attention', []],
  [
    { analysis_summary: { status: 'good' }, key_findings: [finding, { status: 'good', text_en: 'Fine' }] },
    'good',
    ['Few orders'],
  ],
  [
    { diagnosis_status: 'critical', summary_en: 'Many voids；', key_findings: [finding] },
    'warning',
    ['Many voids'],
  ],
  [{ diagnosis_status: 'warning' }, 'warning', ['Needs attention']],
  [{ key_findings: [{ status: 'critical' }] }, 'good', ['Some sub-reports need attention']],
])('gives %j its dot and its warnings', (ai_report, dot, warnings) => {
  const dashboard = { sub_reports: { order_analysis: { ai_report } } }
  expect(dotStatus(dashboard, 'order_analysis')).toBe(dot)
  expect(subReportWarnings(dashboard).map(({ text }) => text)).toEqual(warnings)
})

it.each([
  [59, 'Updated just now'],
  [3599, 'Updated 59m ago'],
  [86_399, 'Updated 23h ago'],
  [86_400, 'Updated 1d ago'],
])('says the age of %d seconds', (seconds, text) => {
  // The clock then stands exactly `seconds` past 1000, so 3599 makes 59 full minutes.
  vi.setSystemTime((1000 + seconds) * 1000)
  expect(formatRelativeTime(1000)).toBe(text)
})
