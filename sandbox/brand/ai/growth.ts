/*
 * Builds the growth dashboard out of data other modules own: quick counts of things that need
 * attention, a billing summary, and a report condensed from the other AI reports. The three
 * exported functions are independent and only read. growthReport computes little itself: it takes
 * the leading advice of each report and derives a forecast from the commission figures of the
 * affiliate health report.
 */
import { maxBy, orderBy } from 'es-toolkit'
import type { AiGrowthDashboard, GrowthAiReport } from '@/brand/ai/growth/records'
import type { ReportKind, Reports } from '@/brand/ai/report/records'
import {
  type BrandCall,
  commissionIn,
  dayOf,
  moneyText,
  now,
  ordersOf,
  partsOf,
  toCents,
} from '~sandbox/core'
import { billsOf, isCredit, ordersOfBill } from '~sandbox/world/billing/bills.records'
import { ongoingCampaigns } from '~sandbox/world/campaigns/campaigns.records'
import { unreadNotices } from '~sandbox/world/messaging/notices.records'
import { promoCodes } from '~sandbox/world/offers/promotions.records'
import { listed } from '~sandbox/world/partners/partners'
import { countText } from '~sandbox/world/reports/tally'
import { DAY } from './period'
import { moved, say } from './words'

/**
 * A time that has passed is excluded, while one exactly seven days ahead still counts.
 */
const endsSoon = (time: number) => time > now() && time <= now() + 7 * DAY

export function quickLook(call: BrandCall): AiGrowthDashboard['ops_quick_look'] {
  const { world, brand } = call
  // Campaigns that are yet to start are dropped here, so both campaign counts below cover started
  // ones only.
  const running = ongoingCampaigns(world, brand.id).filter(({ fields }) => Number(fields.start_time) <= now())
  return {
    unread_messages: unreadNotices(call),
    pending_partners: listed(call).new_partners.length,
    expiring_coupons: world
      .get(promoCodes)
      .filter((code) => code.brand === brand.id && !code.isOffline && endsSoon(code.end)).length,
    campaigns_running: running.length,
    campaigns_expiring_7d: running.filter(({ fields }) => endsSoon(Number(fields.end_time))).length,
  }
}

/** Pending is what is billed and unpaid; in flight, what isn't approved yet. */
export function billingData({ world, brand }: BrandCall): AiGrowthDashboard['billing_data'] {
  const bills = billsOf(world, brand).filter((bill) => !isCredit(bill))
  // Credits are already out, so they can't lower the pending amount.
  const unpaid = bills.filter(({ type, paid_status }) => type === 'withdraw' && paid_status === 'unpaid')
  const last = maxBy(
    bills.filter(({ paid_status }) => paid_status === 'paid'),
    ({ time }) => time,
  )
  // One part with the status new is enough to make the whole order open, but the amount below asks
  // commissionIn for the new status only.
  const open = ordersOf(world, { brand: brand.id }).filter((order) =>
    partsOf(order).some(({ status }) => status === 'new'),
  )
  // The pending count is of orders within the unpaid bills, not of the bills. With no paid bill
  // last_payment is undefined, and with no open order in_flight is null.
  return {
    pending_amount: toCents(unpaid.reduce((total, { amount }) => total + amount, 0)),
    pending_count: unpaid.flatMap((bill) => ordersOfBill(world, bill)).length,
    last_payment: last && { amount: last.amount, date: dayOf(brand, last.time) },
    in_flight: open.length ? { amount: commissionIn(open, 'new'), count: open.length } : null,
  }
}

/**
 * The order matters twice: the index sorts the actions by impact, and the same index by place
 * gives their urgency.
 */
const impacts = ['high', 'medium', 'low']

/** Takes the first recommendation and the first opportunity of each report. */
export function growthReport({ brand }: BrandCall, reports: Reports): GrowthAiReport {
  const all = (Object.keys(reports) as ReportKind[]).map((source) => ({
    source,
    ...reports[source].ai_report,
  }))
  const { stats, ai_report: health } = reports.affiliate_health
  const { value, change } = stats.commissions as { value: number; change: number | null }
  // Half of the last change is assumed to carry on, hence the 200. A value of 1000 with a change
  // of 20 gives 1100, and so a range of 990 to 1210. A null change leaves the value as it is.
  const expected = value * (1 + (change ?? 0) / 200)
  const [en, zh] = moved(change)
  const partners = reports.partner_analysis.ai_report.analysis_summary
  // The empty default lets a report without recommendations pass through and add nothing.
  const actions = all.flatMap(({ source, recommendations: [first] = [] }) =>
    first ? { ...first, source } : [],
  )
  // The Set keeps a sentence from appearing twice when both reports say the same, and join writes
  // a missing summary as empty text.
  const summaryIn = (field: 'summary_en' | 'summary_zh') =>
    [...new Set([health.analysis_summary?.[field], partners?.[field]])].join(' ')

  // Urgency follows the place after sorting, not the impact: first is high, second medium, the
  // rest low. The trend is stable for changes under 3 either way, so the non-null assertion on
  // change is reached only with a real number.
  return {
    executive_summary: {
      status: health.analysis_summary?.status,
      period: stats.period,
      ...say('summary', [summaryIn('summary_en'), summaryIn('summary_zh')]),
    },
    priority_actions: orderBy(actions, [({ impact }) => impacts.indexOf(impact!)], ['asc']).map(
      ({ title_en, title_zh, impact, source }, place) => ({
        rank: place + 1,
        title_en,
        title_zh,
        impact,
        source,
        urgency: impacts[place] ?? 'low',
      }),
    ),
    growth_opportunities: all.flatMap(({ source, opportunities: [first] = [] }) =>
      first ? { ...first, source_areas: [source] } : [],
    ),
    billing_forecast: {
      ...say('period_label', ['Next 30 days', '未来 30 天']),
      range_low: Math.round(expected * 0.9),
      range_high: Math.round(expected * 1.1),
      trend: Math.abs(change ?? 0) < 3 ? 'stable' : change! > 0 ? 'up' : 'down',
      drivers: [
        say('text', [
          `Commission was ${moneyText(value, brand.currency)}, ${en}.`,
          `本期佣金 ${moneyText(value, brand.currency)}，${zh}。`,
        ]),
        say('text', [
          `${countText(Number(stats.partners?.active))} partners are active.`,
          `${stats.partners?.active} 个合作伙伴保持活跃。`,
        ]),
      ],
    },
  }
}
