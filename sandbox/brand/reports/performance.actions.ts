/*
 * Builds the performance report of a brand as a paged table, as cards with a chart, and as an
 * export. Table and export share report, which checks the scope, picks a grouping, fetches the
 * facts for the days asked for and ranks the groups; writtenRow then turns figures into text. The
 * chart goes its own way: it groups the facts by day and can set an earlier span of days beside
 * them.
 */
import dayjs from 'dayjs'
import { groupBy, mapValues, pick } from 'es-toolkit'
import type {
  PerformanceListRow,
  fetchStats,
  listPerformance,
} from '@/brand/reports/performance/performance.api'
import {
  type BrandCall,
  actions,
  brand,
  checkScope,
  csvFile,
  dayOf,
  daysBetween,
  now,
  page,
  refuse,
  startExport,
  toCents,
  todayOf,
  wholeAddress,
} from '~sandbox/core'
import { offsetOf } from '~sandbox/core/days'
import { type Days, type Fact, filteredFacts } from '~sandbox/world/reports/facts'
import {
  type Figures,
  type Tally,
  figuresOf,
  groupsOf,
  ranked,
  secondsOf,
  spanOf,
  tally,
  written,
} from '~sandbox/world/reports/tally'
import { columnsAsked } from './formats.records'

/** A notice is about the last 30 days; without days, all time counts. */
function daysAsked({ brand, input }: BrandCall): Days {
  // Today is one of the 30 days, so only 29 are subtracted. The source is tested first, so dates
  // sent along with a notice have no effect.
  if (input.text('source') === 'notice')
    return { from: dayOf(brand, now() - 29 * 86_400), to: todayOf(brand) }
  // The end is read only when a start is given, so an end_date alone still means all time.
  if (!input.has('start_date')) return {}
  return { from: dayOf(brand, input.number('start_date')), to: dayOf(brand, input.number('end_date')) }
}

/**
 * The first function gives the key by which facts share a row, the second the fields that name the
 * row. The second sees just the first fact of a group, so it should read only what the whole group
 * has in common.
 */
type Grouping = [
  keyOf: (fact: Fact) => string | number,
  rowOf: (fact: Fact, call: BrandCall) => PerformanceListRow,
]

const byGroup = ({ source }: Fact) => source.groupId
/**
 * The name of a row stands under date for time, under country for publisher_location and under
 * group for the others, and the export relies on these three. The groupings partner_group and
 * custom_group split alike and differ only in the field for the id.
 */
const groupings: Record<string, Grouping> = {
  time: [({ day }) => day, ({ day }, { brand }) => ({ date: day, ...secondsOf(day, day, offsetOf(brand)) })],
  mid: [({ brand }) => brand.id, ({ brand }) => ({ group: brand.sitename, m_id: brand.m_id })],
  // Clicks lead to no product: they make a row without one, and the others have no figures of them.
  product: [
    ({ line }) => line?.sku ?? '',
    ({ line }, call) => ({
      group: line?.sku,
      sku_id: line?.sku,
      product_name: line?.name,
      product_image: wholeAddress(call, line?.image),
    }),
  ],
  publisher: [
    ({ source }) => source.partner.uid,
    ({ source }) => ({ group: source.partner.name, u_id: source.partner.uid }),
  ],
  channel: [
    ({ source }) => source.channel.id,
    ({ source }) => ({ group: source.channel.title, site_id: source.channel.id }),
  ],
  partner_group: [byGroup, ({ source }) => ({ group: source.group.name, partner_group_id: source.groupId })],
  custom_group: [byGroup, ({ source }) => ({ group: source.group.name, custom_group_id: source.groupId })],
  channel_type: [
    ({ source }) => source.channel.property_type,
    ({ source }) => ({ group: source.channel.property_type }),
  ],
  device: [({ device }) => device, ({ device }) => ({ group: device })],
  publisher_location: [
    ({ source }) => source.country.id,
    ({ source }) => ({ country: source.country.name_en }),
  ],
}

/** An order stands in the row of every product that it has. */
function countedAnew(facts: Fact[]) {
  // With undefined in the set from the start, a fact without an order counts 0. Two lines of one
  // order within a group count 1 and 0. The set is new for each group, so an order with two
  // products still counts once in the row of each.
  const counted = new Set<Fact['order']>([undefined])
  return facts.map((fact) => {
    const orders = Number(!counted.has(fact.order))
    counted.add(fact.order)
    return { ...fact, orders }
  })
}

function report(call: BrandCall) {
  checkScope(call, 'view_reports_menu')
  const by = call.input.text('arranged_by', 'time')
  const [keyOf, rowOf] = groupings[by] ?? refuse(1, 'The report cannot be arranged like this')
  const facts = filteredFacts(call, daysAsked(call))
  // Only the groups are counted anew. The facts go back untouched, so the total of the table does
  // not count an order again for each of its products.
  const groups = groupsOf(facts, keyOf).map((group) => (by === 'product' ? countedAnew(group) : group))
  return { by, facts, rowOf, groups: ranked(groups, call.input, by === 'time') }
}

function writtenRow({ first, figures }: { first: Fact; figures: Figures }, { input, brand }: BrandCall) {
  const texts = written(figures, brand.currency)
  // The row without a product has no line, so it keeps its click figures; rows with a product show
  // blanks in these columns instead of a misleading 0.
  const isProduct = input.text('arranged_by') === 'product' && first.line
  return isProduct ? { ...texts, clicks: '', epc: '', conversion: '' } : texts
}

/**
 * Splits the facts of one publisher by channel, with the key function of the channel grouping and
 * the request's own sorting.
 */
const channelRows = (call: BrandCall, facts: Fact[]) =>
  ranked(groupsOf(facts, groupings.channel![0]), call.input, false).map(({ first: { source }, figures }) => ({
    title: source.channel.title,
    site_id: source.channel.id,
    ...written(figures, call.brand.currency),
  }))

/**
 * These keys are also the values that a request may send as dimension for the chart, so renaming
 * one changes both the cards and what the chart accepts.
 */
const cardsOf = ({ clicks, orders, quantity, sales, commission, fee }: Tally) => ({
  clicks,
  transactions: orders,
  quantities: quantity,
  sales,
  commissions: commission,
  network_fee: fee,
  total_spend: toCents(commission + fee),
})

/**
 * With pop both ends move back by the length of the span: the 8th to the 14th are 7 days and
 * become the 1st to the 7th. With mom they move back a month, with any other mode a year. Such a
 * span can differ in length, since dayjs turns the 31st into the last day of a shorter month. No
 * mode gives no days.
 */
function comparedWith(mode: string, days: string[]) {
  const back = (day: string) =>
    dayjs(day)
      .subtract(mode === 'pop' ? days.length : 1, mode === 'pop' ? 'day' : mode === 'mom' ? 'month' : 'year')
      .format('YYYY-MM-DD')
  return mode && days.length ? daysBetween(back(days[0]!), back(days.at(-1)!)) : []
}

export default actions({
  'performance/list_v2': brand<typeof listPerformance>((call) => {
    const { by, facts, groups, rowOf } = report(call)
    const { currency } = call.brand
    const { data, ...counts } = page(groups, call.input)
    return {
      ...counts,
      current_size: data.length,
      total: written(figuresOf(facts), currency),
      data: data.map((group) => ({
        ...rowOf(group.first, call),
        ...writtenRow(group, call),
        ...(by === 'publisher' && { group_list: channelRows(call, group.facts) }),
      })),
    }
  }),

  'performance/charts_stats': brand<typeof fetchStats>((call) => {
    checkScope(call, 'view_reports_menu')
    const { input } = call
    const asked = daysAsked(call)
    const facts = filteredFacts(call, asked)
    const byDay = groupBy(facts, ({ day }) => day)
    // Days written as text sort as dates, so known[0] is the first day with facts. A chart of all
    // time begins there, or today if there are no facts.
    const known = Object.keys(byDay).sort()
    const days = daysBetween(asked.from ?? known[0] ?? todayOf(call.brand), asked.to ?? todayOf(call.brand))

    // All time has nothing before it.
    const pastDays = asked.from ? comparedWith(input.text('compare_period'), days) : []
    // The test for length is needed: with no past days both bounds would be undefined, and that
    // stands for all time.
    const pastFacts = pastDays.length ? filteredFacts(call, { from: pastDays[0], to: pastDays.at(-1) }) : []
    const pastByDay = groupBy(pastFacts, ({ day }) => day)
    const past = pastDays.length ? cardsOf(tally(pastFacts)) : undefined

    const dimension = input.text('dimension', 'clicks') as keyof ReturnType<typeof cardsOf>
    const valueOf = (some: string[], of: typeof byDay) =>
      cardsOf(tally(some.flatMap((day) => of[day] ?? [])))[dimension]
    const nameOf = (day: string) => spanOf(day, input.text('time_group')).name
    const list = Object.entries(groupBy(days, nameOf)).map(([group, own]) => {
      // The group is compared by position: if it covers places 7 to 13 of the days, it is set
      // against places 7 to 13 of pastDays. This takes the days of a group to be consecutive.
      const start = days.indexOf(own[0]!)
      // A shorter past can leave nothing at these places, which gives null and not 0. Otherwise
      // the middle day names the compared group, as the moved days may straddle two groups: of 7
      // days it is the one at index 3.
      const compared = pastDays.slice(start, start + own.length)
      return {
        group,
        num: valueOf(own, byDay),
        compare_num: compared.length ? valueOf(compared, pastByDay) : null,
        compare_date: compared.length ? nameOf(compared[Math.floor(compared.length / 2)]!) : '',
      }
    })

    // The rate is a percentage of the past value: 150 after 120 gives 25. A past value that is
    // missing or 0 gives null, as there is nothing to divide by.
    return {
      ...mapValues(cardsOf(tally(facts)), (value, key) => ({
        value,
        compare_value: past?.[key],
        growth_rate: past?.[key] ? toCents((100 * (value - past[key])) / past[key]) : null,
      })),
      list: facts.length || pastFacts.length ? list : [],
    }
  }),

  'performance/list_export_v2': brand((call) => {
    const { by, groups, rowOf } = report(call)
    const rows = groups.map((one) => {
      const { date, country, group } = rowOf(one.first, call)
      const texts = writtenRow(one, call)
      // The first column is headed by the arrangement itself, such as device, and takes whichever
      // name the grouping wrote. The saved format narrows the columns after it, but total_payout
      // is added in any case.
      return {
        [by]: date ?? country ?? group,
        ...pick(texts, columnsAsked(call, texts)),
        total_payout: texts.total_payout,
      }
    })
    startExport(call, 'Performance', csvFile('performance.csv', rows))
  }),
})
