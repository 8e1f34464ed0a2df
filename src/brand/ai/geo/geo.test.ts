/*
 * Tests the GEO report from the state of its page down to single figures. The first group runs
 * `useGeoReport` on mocked requests and fake timers: `open` sets the answers, lets the first load
 * end and hands back the page. The tests after it call plain functions with small tables.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type EffectScope, effectScope } from 'vue'
import { done, failed } from '@/core/answer'
import { toast } from '@/core/toast'
import { fetchReport, generateReport } from '../ai.api'
import { readCitations } from './citations'
import { changeDisplayValue } from './formats'
import type { GeoCitationsSection } from './records'
import { matrixRows } from './sections'
import { useGeoReport } from './useGeoReport'

// Vitest moves these calls above the imports, so the composable gets the same mocks as the tests.
vi.mock('../ai.api')
vi.mock('@/core/toast')

describe('the page', () => {
  let scope: EffectScope
  beforeEach(() => {
    vi.useFakeTimers()
    // The reset also drops answers set by the test before, so the default for `generateReport` has
    // to be set after it.
    vi.resetAllMocks()
    vi.mocked(generateReport).mockResolvedValue(done(null))
    // The composable runs outside a component here. This scope owns its computed values, and
    // stopping it ends them with the test.
    scope = effectScope()
  })
  afterEach(() => {
    scope.stop()
    vi.useRealTimers()
  })

  /** Without `later`, every poll is refused. */
  async function open(first: object, later?: object) {
    // The answer set once is used up first, whatever the order of these calls, so the load gets
    // `first` and each poll the lasting answer.
    vi.mocked(fetchReport)
      .mockResolvedValue(later ? done(later) : failed('refused'))
      .mockResolvedValueOnce(done(first))
    const page = scope.run(useGeoReport)!
    // Advancing by 0 lets the pending promises settle, those of an automatic request included,
    // without reaching the first poll.
    await vi.advanceTimersByTimeAsync(0)
    return page
  }
  const report = { current_report: { id: 1 } }
  const generating = { status: 'generating', generating: true }

  // The last column counts requests for a new report. One goes out only for 'ready' without a
  // report, and not when refreshing is forbidden or the last generation failed. The empty list has
  // neither `id` nor `ai_report`, so it counts as no report.
  it.each([
    [{ status: 'ready' }, 'generating', 1],
    [{ status: 'ready', current_report: [] }, 'generating', 1],
    [{ status: 'ready', can_refresh: false }, 'ready', 0],
    [{ status: 'ready', generation_failed: true }, 'failed', 0],
    [{ status: 'ready', ...report }, 'done', 0],
    [{ status: 'expired', ...report }, 'expired', 0],
    [{ status: 'other' }, 'ready', 0],
    [{ status: 'onboarding' }, 'onboarding', 0],
    [{ status: 'not_configured', generating: true }, 'not_configured', 0],
  ])('opens on %j as %s', async (answer, state, requests) => {
    expect((await open(answer)).pageState.value).toBe(state)
    expect(generateReport).toHaveBeenCalledTimes(requests)
  })

  it('shows why its own request failed, without a toast', async () => {
    vi.mocked(generateReport).mockResolvedValue(failed('refused', 'Not now'))
    const { pageState, known } = await open({ status: 'ready' })
    // No timer is left, which shows that the failed request also ended the wait.
    expect([pageState.value, known.generationError, vi.getTimerCount()]).toEqual(['failed', 'Not now', 0])
    expect(toast.error).not.toHaveBeenCalled()
  })

  // The page opens with an old report and a new one under way. Ten seconds are twice the time
  // between polls, yet the toast comes once, because the first finished answer stops the wait.
  it.each([
    [{}, 1, []],
    [{ generation_failed: true, generation_error: 'No answers' }, 0, ['No answers']],
  ])('says how a renewal ended: %j', async (end, successes, errors) => {
    await open({ ...generating, ...report }, { status: 'ready', ...report, ...end })
    await vi.advanceTimersByTimeAsync(10_000)
    expect(toast.success).toHaveBeenCalledTimes(successes)
    expect(vi.mocked(toast.error).mock.calls.map(([text]) => text)).toEqual(errors)
  })

  // 120 questions, one every five seconds, make ten minutes, so eleven are past the limit. Answers
  // that still say 'generating' prolong the wait; refused ones don't, and the page gives up.
  it.each([
    [generating, generating, 'generating'],
    [generating, undefined, 'failed'],
    [{ status: 'onboarding' }, undefined, 'failed'],
  ])('waits from %j by %j, and is %s after eleven minutes', async (first, later, state) => {
    const page = await open(first, later)
    await vi.advanceTimersByTimeAsync(660_000)
    expect([page.pageState.value, page.step.value]).toEqual([state, 4])
  })
})

/**
 * The counts mix numbers and text as reports may. The 0 of `c` keeps it out of the top domains,
 * though its row stays.
 */
const domains = [
  { domain: 'a', source_type: 'owned', citation_count: 2, citation_percentage: 7 },
  { domain: 'b', source_type: 'forum', citation_count: '6' },
  { domain: 'c', source_type: 'owned', citation_count: 0 },
]

// With a total of 8, the counts 2 and 6 give 25 and 75. Without a total, the rows fall back on the
// percentage sent, or 0. Without details, that percentage is shown as it came, or nothing.
it.each<[GeoCitationsSection, unknown[], number | undefined, string[]]>([
  [{}, [], undefined, []],
  [{ total_citation_count: 8, domains_detail: domains }, [25, 75, 0], 25, ['b', 'a']],
  [{ domains_detail: domains }, [7, 0, 0], undefined, ['b', 'a']],
  [{ total_citation_count: 8, top_domains: domains }, [7, undefined, undefined], undefined, ['b', 'a']],
])('reads the shares of %j', (section, shares, ownedShare, top) => {
  const read = readCitations(section)
  expect(read.rows.map((row) => row.citation_share_percentage)).toEqual(shares)
  expect([read.ownedShare, read.topDomains.map(({ domain }) => domain)]).toEqual([ownedShare, top])
})

// The empty list sums the rows, 2 and 6 of 8, while the empty object gives no slices. In the third
// case 'video' has no count and drops out, which leaves 1 and 2 of 3.
it.each<[GeoCitationsSection['source_types'], string]>([
  [[], 'Brand 25, forum 75'],
  [{}, ''],
  [
    [{ type: 'news', value: 1 }, { name: '', count: 2 }, { source_type: 'video' }],
    'News & Media 33.33, Other 66.67',
  ],
  [{ owned: 1, review: { count: 3 } }, 'Brand 25, Review 75'],
])('slices %j', (source_types, slices) => {
  expect(
    readCitations({ top_domains: domains, source_types })
      .slices.map(({ name, share }) => `${name} ${share}`)
      .join(', '),
  ).toBe(slices)
})

it.each([
  [{ relative_change_percentage: -4.26, absolute_change: 1 }, '4.3%'],
  [{ relative_change_percentage: 0 }, '0.0%'],
  [{ relative_change_percentage: 'x', absolute_change: -1.25 }, '1.3'],
  [{}, ''],
])('writes the change %j', (change, text) => expect(changeDisplayValue(change)).toBe(text))

// Brand x has no id, so its name joins its entries from both platforms. The own brand comes last
// in the data and still leads the rows.
it('gives a brand one row over all platforms, the own one first', () => {
  const rows = matrixRows([
    { ai_platform_id: 1, ai_platform_name: 'A', brand_visibility: [{ brand_name: 'x' }] },
    {
      ai_platform_id: 2,
      ai_platform_name: 'B',
      brand_visibility: [{ brand_name: 'x' }, { competitor_id: 5, is_self: true }],
    },
  ])
  expect(rows.map(({ key, on }) => `${key}: ${Object.keys(on).join()}`)).toEqual(['5: 2', 'x: 1,2'])
})
