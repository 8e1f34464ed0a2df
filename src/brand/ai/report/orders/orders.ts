/*
 * Prepares the order report for display: KPI cards with their daily lines, the slices of the
 * status ring, and the attribution rows. The three exports work independently on the same report.
 * They share one habit: where a figure or name has several possible fields, the preferred one is
 * tried first and the others fill in for it.
 */
import { sumBy } from 'es-toolkit'
import { t } from '../../texts'
import { pickLocalizedText } from '../aiText'
import { type Kpi, numberOf, per, pointsOf, shareOf } from '../figures'
import { methodName } from '../methods'
import type { OrderReport } from '../records'

type Stats = OrderReport['stats']

/**
 * A day's own average, void rate or commission total is preferred; otherwise it comes from the
 * day's other fields. With 2 voids among 50 orders the void rate becomes 100 * 2 / 50 = 4.
 */
export const orderKpis = ({ daily_trend: days, ...stats }: Stats): Kpi[] => [
  {
    key: 'total_orders',
    label: 'AI_REPORT_ORDERS',
    tooltip: 'AI_ORDERS_TIP_ORDERS',
    kind: 'count',
    entry: stats.total_orders,
    points: pointsOf(days, (day) => day.orders),
  },
  {
    key: 'revenue',
    label: 'AI_REPORT_REVENUE',
    tooltip: 'AI_ORDERS_TIP_REVENUE',
    kind: 'money',
    entry: stats.revenue,
    points: pointsOf(days, (day) => day.revenue),
  },
  {
    key: 'avg_order_value',
    label: 'AI_ORDERS_AVG_PRICE',
    tooltip: 'AI_ORDERS_TIP_AVG_PRICE',
    kind: 'money',
    entry: stats.avg_order_value,
    points: pointsOf(days, (day) => day.avg_order_value ?? per(day.revenue, day.orders)),
  },
  {
    key: 'void_rate',
    label: 'AI_ORDERS_VOID_RATE',
    tooltip: 'AI_ORDERS_TIP_VOID_RATE',
    kind: 'percent',
    entry: stats.void_rate,
    points: pointsOf(days, (day) => day.void_rate ?? 100 * per(day.voids, day.orders)),
  },
  {
    key: 'commission_total',
    label: 'AI_ORDERS_COMMISSION',
    tooltip: 'AI_ORDERS_TIP_COMMISSION',
    kind: 'money',
    entry: stats.commission_total,
    points: pointsOf(days, (day) => day.commission_total ?? day.commissions),
  },
]

/** Statuses without orders are left out, unless all are so. */
export function statusSlices(counts?: Stats['status_distribution']) {
  // The older names count only where the newer one is null or missing. A `new` of 0 therefore
  // stands, even beside an `awaiting_confirmation` of 5.
  const all = [
    {
      name: t('AI_ORDERS_NEW'),
      colour: 'chart-2',
      value: counts?.new ?? counts?.awaiting_confirmation ?? counts?.pending,
    },
    {
      name: t('AI_ORDERS_EFFECTIVE'),
      colour: 'chart-1',
      value: counts?.effective ?? counts?.confirmed ?? counts?.approved,
    },
    { name: t('AI_ORDERS_VOID'), colour: 'bad-solid', value: counts?.void },
    { name: t('AI_ORDERS_PAID'), colour: 'good-solid', value: counts?.paid },
  ].map((slice) => ({ ...slice, value: numberOf(slice.value) }))
  // With a total of 0 the filter below lets all four slices through, so the legend still has its
  // entries.
  const total = sumBy(all, ({ value }) => value)
  return {
    total,
    slices: all
      .filter(({ value }) => value || !total)
      .map((slice) => ({ ...slice, share: shareOf(slice.value, total) })),
  }
}

export const attributionRows = ({ stats, ai_report }: OrderReport) =>
  (stats.channel_orders ?? stats.channel_breakdown ?? []).map((row) => {
    // The raw name is kept for the match with the AI's channels and translated only for display; a
    // translated one would no longer match.
    const name = row.channel || row.name || row.method
    // The first test keeps an insight without a channel from matching a row without a name.
    const insight = ai_report.channel_attribution?.find(({ channel }) => channel && channel === name)
    return { ...row, name: methodName(name), quality: pickLocalizedText(insight, 'quality') || row.quality }
  })
