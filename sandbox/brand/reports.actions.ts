/*
 * Works out the sales, clicks and commission that a brand sees on its dashboard. 'report/call'
 * picks a report by name from a table, and lastDays and period turn the request into a range of
 * days in the brand's own calendar, which ordersOf and clicksOf then filter by. The trend chart
 * brings its own dates, and the recent orders look back 60 days.
 */
import type {
  fetchRecentOrders,
  fetchSummary,
  fetchTopPublishers,
  fetchTotals,
  fetchTrend,
} from '@/brand/dashboard/dashboard.api'
import {
  actions,
  brand,
  type BrandCall,
  channels,
  clicksOf,
  commissionIn,
  type Data,
  dayOf,
  daysBetween,
  moneyText,
  ordersOf,
  partners,
  refuse,
  sum,
  sumBy,
  todayOf,
} from '~sandbox/core'

/** The days up to and including today, counted where the brand is. */
function lastDays({ brand }: BrandCall, days: number) {
  const to = todayOf(brand)
  // Today counts as one of the days, so 7 days reach back 6 times 86,400 seconds. Date.now gives
  // milliseconds, hence the division.
  return { brand: brand.id, from: dayOf(brand, Date.now() / 1000 - (days - 1) * 86_400), to }
}

/**
 * Any value other than 'yesterday' and 'week' means 30 days. For yesterday, a range of two days
 * starts on the right day, and that start serves as both ends.
 */
function period(call: BrandCall, groupby: string) {
  if (groupby !== 'yesterday') return lastDays(call, groupby === 'week' ? 7 : 30)
  const { brand, from } = lastDays(call, 2)
  return { brand, from, to: from }
}

type Report = typeof fetchTotals | typeof fetchSummary | typeof fetchTopPublishers

const reports: Record<string, (call: BrandCall) => Data<Report>> = {
  totalStats({ world, brand }) {
    // No dates are passed here or for the clicks, so the figures cover all time. Five orders on
    // 200 clicks give a rate of 2.5; without clicks there is nothing to divide by, hence 'N/A'.
    const orders = ordersOf(world, { brand: brand.id })
    const clicks = sum(clicksOf(world, { brand: brand.id }), 'clicks')
    return {
      amount: sum(orders, 'amount'),
      payments_amount: commissionIn(orders, 'paid'),
      estimated_commission: commissionIn(orders, 'new'),
      conversion_rate: clicks ? (100 * orders.length) / clicks : 'N/A',
    }
  },

  dtcForUnamesTotalInfos(call) {
    const asked = period(call, call.input.text('groupby', 'month'))
    const clicks = clicksOf(call.world, asked)
    // A publisher has many click rows, so active counts distinct uids, not rows.
    return {
      data: {
        sales: sum(ordersOf(call.world, asked), 'amount'),
        clicks: sum(clicks, 'clicks'),
        active: new Set(clicks.map(({ uid }) => uid)).size,
      },
    }
  },

  dtcForMidTopAffiliates(call) {
    const orders = ordersOf(call.world, lastDays(call, 30))
    // Adding 1 for each order counts them. Both maps are built from the same orders and so share
    // their keys, which is why the lookup in counts below can't miss.
    const counts = sumBy(orders, 'channel', () => 1)
    // Sorting by amount has to precede the cut, or the ten would be the first channels met and not
    // the strongest.
    return [...sumBy(orders, 'channel', ({ amount }) => amount)]
      .sort(([, one], [, other]) => other - one)
      .slice(0, 10)
      .map(([uid, amount]) => ({
        // The report that a row leads to takes this as a channel's id.
        uid,
        nickname: call.world.get(channels).find(({ id }) => id === uid)!.title,
        logo: '',
        total_cmsn: moneyText(amount, call.brand.currency),
        total_order: counts.get(uid)!.toLocaleString('en-US'),
      }))
  },
}

export default actions({
  'report/call': brand<Report>((call) => {
    const report = reports[call.input.text('report_name')]
    return report ? report(call) : refuse(1, `There is no report "${call.input.text('report_name')}"`)
  }),

  'performance/charts_v2': brand<typeof fetchTrend>(({ world, brand, input }) => {
    const asked = {
      brand: brand.id,
      from: dayOf(brand, input.number('start_date')),
      to: dayOf(brand, input.number('end_date')),
    }
    const values =
      input.text('type') === 'clicks'
        ? sumBy(clicksOf(world, asked), 'day', ({ clicks }) => clicks)
        : sumBy(ordersOf(world, asked), 'day', ({ amount }) => amount)
    // A range without any orders or clicks gives an empty list, not a row of zeros.
    if (!values.size) return { list: [] }
    // Days without a value are filled in so the chart has no gaps: three days with sales of 40 on
    // the second give 0, 40, 0.
    return {
      list: daysBetween(asked.from, asked.to).map((day) => ({ group: day, num: values.get(day) ?? 0 })),
    }
  }),

  'transaction/nearly_list': brand<typeof fetchRecentOrders>((call) =>
    ordersOf(call.world, lastDays(call, 60))
      .sort((one, other) => other.time - one.time)
      .slice(0, call.input.number('page_size', 10))
      .map(({ number, uid, time, amount }) => ({
        oid: number,
        nickname: call.world.get(partners).find((partner) => partner.uid === uid)!.name,
        trans_time: time,
        amount: moneyText(amount, call.brand.currency),
      })),
  ),
})
