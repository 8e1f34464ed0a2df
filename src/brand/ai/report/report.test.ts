/*
 * Pins down the rules of the report helpers by example: rewording of AI texts, language fallbacks,
 * scores, KPI cards, trend sentences, and the rows and slices of the single reports. Each test
 * calls the helpers directly, without rendering a page. They share the active Pinia and the
 * locale, which are renewed or reset around each test.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { $i18n } from '@/core/i18n/texts'
import { normalizedRecommendations, opportunityTexts } from './advice'
import { normalizeAiText, pickLocalizedText } from './aiText'
import { metricCard } from './figures'
import { methodRows, methodSlices } from './health/health'
import { localizeChannelType } from './methods'
import { statusSlices } from './orders/orders'
import { ecosystem } from './partners/partners'
import { concentrationAlert } from './products/products'
import { computeHealthScore } from './score'
import { summarizeTrend } from './trend'

// methodRows reads the brand store through methodName, which fails without an active Pinia. A
// fresh one also keeps state from leaking between tests.
beforeEach(() => void setActivePinia(createPinia()))
afterEach(() => $i18n.setLocale('en'))

// Null and 0 become an empty text, but 7 comes back as a number, which toBe would tell from '7'.
it.each([
  ['1 Dormant Partner, an inactive partnership', '1 potential partners, an inactive partnership'],
  ['休眠伙伴和不活跃合作伙伴', '潜力合作伙伴和潜力合作伙伴'],
  ['作废率上升，作废订单，订单作废', '无效订单占比上升，无效订单，订单无效'],
  ['1,250.5 元和300元', '$1,250.5和$300'],
  ['提供5%至12%多档费率支持灵活激励', '提供存在5%-12%的多层次佣金激励'],
  ['12 单待审，请尽快审核，请尽快审', '12 单 New，无需商家审核，无需商家审核'],
  ['关注待确认订单进度，关注待确认订单', '订单状态分布仅供参考，订单状态分布（含 New）'],
  [
    '25 orders pending review. Please review them as soon as possible.',
    '25 New orders. No merchant review required.',
  ],
  [null, ''],
  [0, ''],
  [7, 7],
])('rewords %s', (written, shown) => expect(normalizeAiText(written)).toBe(shown))

it('falls back to English for what has no Chinese', async () => {
  $i18n.setLocale('zh')
  // The Chinese texts have to be loaded before `t` is used for the numbered title below.
  await $i18n.ready()
  const items = normalizedRecommendations({
    recommendations: [{ title_en: 'Sell more', reason_en: 'It pays' }, {}],
  })
  // The second recommendation is empty, so it gets a title from its place in the list.
  expect(items.map((item) => pickLocalizedText(item, 'title'))).toEqual(['Sell more', '建议 2'])
  expect(pickLocalizedText(items[0], 'description')).toBe('It pays')
  // An English potential goes before a Chinese description, even in the Chinese locale.
  expect(opportunityTexts({ potential_en: 'Large', description_zh: '描述' }).description).toBe('Large')
})

/**
 * The order matters, as scores are paired with keys by place. The last key matches no weight, so
 * its score never counts.
 */
const keys = [
  'partner_quality',
  'transaction_performance',
  'commission_strategy',
  'growth_potential',
  'product_strategy',
]
// In the first row the weighted sum is 9 + 12.5 + 14 + 6 = 41.5, and 41.5 / 0.75 rounds to 55;
// revenue lifts it to the floor of 70. A mean of 63.7 is lifted to 72, and one of 66 to 75. In the
// last row no weight is left, so the total of 31 stands, without any floor.
it.each([
  [[60, 50, 70, 40, 90], 0, 55],
  [[60, 50, 70, 40, 90], 1, 70],
  [[70, 60, 65, 62], 0, 64],
  [[70, 60, 65, 62], 1, 72],
  [[66, null], 1, 75],
  [['85', 120], 1, 94],
  [[null, null, null, null, 90], 1, 31],
])('scores %j with a revenue of %d as %d', (scores, value, expected) => {
  const dimensions = scores.map((score, place) => ({ key: keys[place], score }))
  expect(computeHealthScore({ dimensions, total: 31 }, { revenue: { value } })).toBe(expected)
})

// Earlier counts and amounts divide the growth out: 120 / 1.2 = 100. Percentages subtract points:
// 3.5 - 1.25 = 2.25. After a fall of 100 percent the earlier value can't be recovered and stays
// blank.
it.each([
  ['count', { value: 100, change: 5 }, '100', '95'],
  ['money', { value: 120, change: 20 }, '$120.00', '$100.00'],
  ['money', { value: 0, change: -100 }, '$0.00', ''],
  ['percent', { value: 3.5, change: 1.25 }, '3.5%', '2.25%'],
  ['count', { value: 8, change: null }, '8', undefined],
  ['count', 1200, '1,200', undefined],
] as const)('shows the %s %j as %s after "%s"', (kind, entry, value, earlier) => {
  const card = metricCard({ key: 'k', label: 'AI_REPORT_ORDERS', tooltip: 'AI_REPORT_ORDERS', kind, entry })
  expect([card.value, card.compareValue]).toEqual([value, earlier])
})

// Null counts as a day of 0, while undefined is left out: 1.234 and null make two days with an
// average of 0.62.
it.each([
  [[10, 20, 30], {}, 'Over 3 days, Orders ranged from 10 to 30 (avg 20).'],
  [[1500.5, -20], { sign: '€' }, 'Over 2 days, Orders ranged from -€20 to €1,500.5 (avg €740.25).'],
  [[1.234, null, undefined], { isPercent: true }, 'Over 2 days, Orders ranged from 0% to 1.23% (avg 0.62%).'],
  [[1000, 2001], { isMonthly: true }, 'Over 2 months, Orders ranged from 1,000 to 2,001 (avg 1,501).'],
  [[undefined], {}, 'No daily trend data for Orders'],
])('sums up %j', (values, options, sentence) =>
  expect(
    summarizeTrend(
      values.map((value) => ({ value })),
      { ...options, metricLabel: 'Orders' },
    ),
  ).toBe(sentence),
)

// `Search` is in the built-in table too, so the result shows that the configured title wins. An
// unknown id keeps its raw name.
it('names methods by the configuration first', () => {
  const types = [{ id: 7, en_title: 'Search', title: '搜索引擎' }]
  const names = ['Search', 'Email', 'PROMOTION_ID_7', 'PROMOTION_ID_8', ''].map((name) =>
    localizeChannelType(name, 'zh', types),
  )
  expect(names).toEqual(['搜索引擎', '邮件市场', '搜索引擎', 'PROMOTION_ID_8', '-'])
})

it('merges methods of a tenth or less, and drops those with nothing', () => {
  // B has no figures and is dropped. A has a conversion but no clicks, so its rate is withheld,
  // and its share of exactly 10 puts it under Other.
  const rows = methodRows({
    channel_breakdown: [
      { name: 'A', revenue: 10, conversion: 3 },
      { name: 'B' },
      { method: 'C', revenue: 90 },
    ],
  })
  expect(rows[0]!.conversion).toBeUndefined()
  expect(methodSlices(rows)).toMatchObject([
    { name: 'C', share: 90 },
    { name: 'Other', parts: [{ name: 'A', share: 10 }] },
  ])
})

it('reads statuses under their older names, unless the present one is there', () => {
  // Shares follow from 3 and 1 of 4. In the next case the `new` of 0 hides the 5 under the older
  // name, leaving a total of 10.
  expect(statusSlices({ pending: 3, approved: 1 }).slices.map(({ share }) => share)).toEqual([75, 25])
  expect(statusSlices({ new: 0, awaiting_confirmation: 5, effective: 10 }).total).toBe(10)
  expect(statusSlices().slices).toHaveLength(4)
})

it('scores the partners by their counts where the AI does not', () => {
  const partner_overview = {
    total: 100,
    active: 40,
    dormant: 30,
    new: 5,
    by_type: { publisher: 80, influencer: 20 },
  }
  const { dimensions } = ecosystem({ stats: { partner_overview }, ai_report: {} })
  // In order: diversity, activity, retention, growth and quality. The last is derived from the
  // active share because the AI gives no score.
  expect(dimensions.map(({ score }) => score)).toEqual([20, 69, 90, 70, 55])
})

// Covers both sides of the limit of 50, then a stated risk that overrules the share in either
// direction, and finally a risk that brings its own text.
it.each([
  [undefined, 49, undefined],
  [undefined, 50, { metric: 'Top: 50%', detail: expect.stringContaining('Consider diversifying') }],
  ['medium', 80, undefined],
  ['high', 0, { metric: 'High', detail: 'High Concentration Risk' }],
  [{ risk_level: 'high', detail_en: 'Narrow' }, 20, { metric: 'Top: 20%', detail: 'Narrow' }],
])('warns of the risk %j at a share of %d', (concentration_risk, revenue_share, alert) =>
  expect(
    concentrationAlert({
      stats: { category_breakdown: [{ revenue_share }] },
      ai_report: { portfolio_health: { concentration_risk } },
    }),
  ).toEqual(alert),
)
