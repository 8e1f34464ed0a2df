/*
 * Reports clicks and orders that came through networks as a table, a chart and a file, and lists
 * the networks and publishers open to the brand. For the reports, factsOf brings clicks and orders
 * into one shape and filters them. Table and export then group the facts through rowsOf, while the
 * chart adds them up along the calendar. Totals are worked out from the facts again, not from the
 * rows.
 */
import { groupBy, omit, pick } from 'es-toolkit'
import type {
  PlatformPerformanceRow,
  exportNetworkPerformance,
  fetchNetworkTrend,
  listNetworkPerformance,
  listNetworkPublishers,
  listNetworks,
} from '@/brand/reports/networks/networks.api'
import {
  type BrandCall,
  type Input,
  actions,
  brand,
  checkScope,
  csvFile,
  daysBetween,
  keepFile,
  page,
  refuse,
  toCents,
  wholeAddress,
} from '~sandbox/core'
import { DAY_SECONDS, dayText } from '~sandbox/core/days'
import { countries } from '~sandbox/core/lists'
import {
  connections,
  networkPublishers,
  networkResults,
  networks,
} from '~sandbox/world/reports/networks.records'
import {
  figuresOf,
  filterOf,
  groupsOf,
  nothing,
  ranked,
  secondsOf,
  spanOf,
  tally,
  written,
} from '~sandbox/world/reports/tally'
import { columnsAsked } from './formats.records'

function connectionsOf(call: BrandCall) {
  checkScope(
    call,
    'view_multiplatform_menu',
    'view_multiplatform_performance',
    'view_multiplatform_trans',
    'view_multiplatform_integration',
  )
  return call.world.get(connections).filter((one) => one.brand === call.brand.id)
}

const publisherOf = (id: number) => networkPublishers.find((one) => one.id === id)!

/**
 * Facts carry their day as text, so the seconds asked for are divided by DAY_SECONDS and rounded
 * down: any second of a day stands for that whole day. Text with year, month and day in this order
 * compares as dates do, and the two distant defaults leave a missing side open.
 */
function daysAsked(input: Input) {
  const dayAt = (name: string, otherwise: string) =>
    input.has(name) ? dayText(Math.floor(input.number(name) / DAY_SECONDS)) : otherwise
  return { from: dayAt('trans_time_start', '2000-01-01'), to: dayAt('trans_time_end', '2999-12-31') }
}

/**
 * The name of the network field is a parameter because the chart asks with network_id, the table
 * and the export with network_ids.
 */
function factsOf(call: BrandCall, networkField = 'network_ids') {
  checkScope(call, 'view_multiplatform_performance')
  const { input } = call
  const { clicks, orders } = call.world.get(networkResults)
  const { from, to } = daysAsked(input)
  // The filters are built once and then run on each fact. The names must stay in the sequence of
  // the variables on the left.
  const [ofNetwork, ofPublisher, ofCountry] = [networkField, 'publisher_ids', 'publisher_location'].map(
    (name) => filterOf(input, name),
  )
  // Spreading nothing first gives clicks and orders the same set of fields, with defaults where a
  // record has none. A void order keeps its amount in sales and repeats it in voided, so net sales
  // are the difference: 100 sold with 30 of it void leaves 70.
  return [
    ...clicks.map((some) => ({ ...nothing, ...some })),
    ...orders.map((order) => ({
      ...nothing,
      ...order,
      orders: 1,
      sales: order.amount,
      voided: order.status === 'void' ? order.amount : 0,
    })),
  ].filter(
    ({ brand, day, network, publisher }) =>
      brand === call.brand.id &&
      day >= from &&
      day <= to &&
      ofNetwork!(network) &&
      ofPublisher!(publisher) &&
      ofCountry!(publisherOf(publisher).country),
  )
}

type Fact = ReturnType<typeof factsOf>[number]

/**
 * Each entry writes the fields that tell one row from another. The group name is also the key that
 * rowsOf groups by, so names have to differ within an arrangement for their rows to stay apart.
 */
const arrangements: Record<string, (fact: Fact, input: Input) => PlatformPerformanceRow> = {
  dateTime({ day }, input) {
    const { name, from, to } = spanOf(day, input.text('time_group'))
    // When the days asked for begin on the 10th, the row of that month starts on the 10th too,
    // while its name stays that of the whole month.
    const asked = daysAsked(input)
    // A month at the edge of the days asked for holds only those.
    return { group: name, ...secondsOf(from > asked.from ? from : asked.from, to < asked.to ? to : asked.to) }
  },
  network: ({ network }) => ({ group: networks.find(({ id }) => id === network)!.name, network_id: network }),
  publisher: ({ publisher }) => ({ group: publisherOf(publisher).name, publisher_id: publisher }),
  publisherCountry({ publisher }) {
    const { id, name_en } = countries.find((one) => one.id === publisherOf(publisher).country)!
    return { group: name_en, publisher_location: id }
  },
}

const textsOf = (call: BrandCall, facts: Fact[]) =>
  omit(written(figuresOf(facts), call.brand.currency), ['quantity', 'performance_bonus_payouts'])

/** A publisher's row opens to its networks. */
function rowsOf(
  call: BrandCall,
  facts: Fact[],
  by = call.input.text('arranged_by'),
): PlatformPerformanceRow[] {
  const rowOf = arrangements[by] ?? refuse(1, 'The report cannot be arranged like this')
  // Only the name is used at this point. The row is built again below from the first fact of its
  // group, which works because all facts of a group share these fields.
  const groups = groupsOf(facts, (fact) => rowOf(fact, call.input).group!)
  // The nested call goes one level deep: it passes network, and rows arranged by network get an
  // empty group_list. Own holds just the publisher's facts, so the inner rows split the figures of
  // the outer one.
  return ranked(groups, call.input, by === 'dateTime').map(({ first, facts: own }) => ({
    ...rowOf(first, call.input),
    ...textsOf(call, own),
    group_list: by === 'publisher' ? rowsOf(call, own, 'network') : [],
  }))
}

export default actions({
  'multiplatform/network_list': brand<typeof listNetworks>((call) => {
    const auth_list = connectionsOf(call)
    // Filtering the networks, not the connections, names a network once even if the brand has
    // several connections to it.
    const auth_network = networks.filter(({ id }) => auth_list.some(({ network_id }) => network_id === id))
    return { network_list: networks, auth_list, auth_network }
  }),

  'multiplatform/publisher_list': brand<typeof listNetworkPublishers>((call) => {
    // One connected network is enough for a publisher to be listed, whatever its other networks
    // are.
    const connected = connectionsOf(call).map(({ network_id }) => network_id)
    return networkPublishers
      .filter(
        (one) => one.networks.some((id) => connected.includes(id)) && call.input.finds('word', one.name),
      )
      .map(({ id, name }) => ({ id, name }))
  }),

  'multiplatform/performance_charts': brand<typeof fetchNetworkTrend>((call) => {
    const { input } = call
    const facts = factsOf(call, 'network_id')
    // Both ends must be given, since the defaults of daysAsked would otherwise make the chart run
    // from the year 2000 to 2999.
    if (!facts.length || !input.has('trans_time_start') || !input.has('trans_time_end')) return []
    // Facts and calendar days have to be named by this same function, or the lookup in byName
    // would miss.
    const nameOf = (day: string) => spanOf(day, input.text('group')).name
    const byName = groupBy(facts, ({ day }) => nameOf(day))
    const { from, to } = daysAsked(input)
    // The groups come from the calendar and not from the facts, so a span without any facts still
    // has its point. The Set keeps each name once, in the sequence of the days.
    return [...new Set(daysBetween(from, to).map(nameOf))].map((group) => {
      const { clicks, orders, commission, sales, voided } = tally(byName[group] ?? [])
      const values = {
        clicks,
        orders,
        commissions: commission,
        gross_sales: sales,
        net_sales: toCents(sales - voided),
      }
      return { group, num: values[input.text('type') as keyof typeof values] ?? 0 }
    })
  }),

  'multiplatform/performance_table': brand<typeof listNetworkPerformance>((call) => {
    // The facts are fetched once for both uses, so the total covers all pages of the table.
    const facts = factsOf(call)
    return { ...page(rowsOf(call, facts), call.input, 10), total: textsOf(call, facts) }
  }),

  'multiplatform/performance_export': brand<typeof exportNetworkPerformance>((call) => {
    // An empty list of facts will do, as only the keys of this row are read: group and the names
    // of the figures. Picking by them also drops fields such as group_list and network_id from the
    // file.
    const columns = columnsAsked(call, { group: '', ...textsOf(call, []) })
    const rows = rowsOf(call, factsOf(call)).map((row) => pick(row, columns))
    return wholeAddress(call, keepFile(csvFile('network-performance.csv', rows)))
  }),
})
