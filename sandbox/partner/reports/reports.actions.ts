/*
 * Answers a partner's performance and transaction reports and the list of brands to filter them
 * by. Both reports take the facts of the asked days, narrow them with isAsked and group them, the
 * first by day, brand, channel or country and the second by order. Sorting comes next, and the
 * excel flag then sends all rows as a file before any page is cut. Totals are worked out from the
 * filtered facts, not from the rows of the page.
 */
import dayjs from 'dayjs'
import type { PerformanceAnswer } from '@/partner/reports/performance/performance.api'
import type { ReportBrand } from '@/partner/reports/table/report'
import type { TransactionsAnswer } from '@/partner/reports/transactions/transactions.api'
import {
  actions,
  billOf,
  channels,
  checkRight,
  day,
  partner,
  paymentOf,
  sum,
  toCents,
  xlsxFile,
  type Order,
  type PartnerCall,
} from '~sandbox/core'
import {
  type Fact,
  brandsWithOrders,
  currencyAsked,
  factsOf,
  grouped,
  percentOf,
  sorted,
  sumsOf,
  weekOf,
} from '~sandbox/world/earnings/facts'

/**
 * Either end falls back to day(0) when it is not given, so a call without days covers that one
 * day.
 */
const daysAsked = ({ input }: PartnerCall) => ({
  from: input.text('startdate') || day(0),
  to: input.text('enddate') || day(0),
})

/**
 * medium_id is the channel's id filled up with zeros to eight digits: 123 becomes QX00000123.
 */
const channelsOf = ({ world, partner }: PartnerCall) =>
  world
    .get(channels)
    .filter(({ uid }) => uid === partner.uid)
    .map(({ id, title }) => ({ id, title, medium_id: `QX${String(id).padStart(8, '0')}` }))

/** The filters that both reports have. */
const isAsked =
  ({ input }: PartnerCall) =>
  ({ brand, channel, country, tags }: Fact) =>
    input.allows('m_id', brand.m_id) &&
    (!input.number('site_id') || input.number('site_id') === channel) &&
    input.allows('addr', country) &&
    input.finds('tag', tags[0])

/**
 * Pages count from 1. With 25 rows and 10 to a page, page 3 takes rows 20 to 29 and gets the last
 * five; a page past the end is an empty list.
 */
function pageOf<Row>({ input }: PartnerCall, rows: Row[]) {
  const [per_page, page] = [input.number('per_page', 10), input.number('page', 1)]
  return {
    list: rows.slice((page - 1) * per_page, page * per_page),
    pageInfo: { total: String(rows.length), per_page, page },
  }
}

/**
 * The name labels the row and, except for brands, also decides which facts share it. The link
 * holds the parameters that narrow the report down to that row.
 */
type Grouping = (fact: Fact) => { name: string; link: Record<string, string | number> }

function groupings(call: PartnerCall): Record<string, Grouping> {
  const { from, to } = daysAsked(call)
  // Cuts a period down to the asked days. If a week runs from the 3rd to the 9th and the report
  // starts on the 5th, the link covers the 5th to the 9th.
  const within = (first: string, last: string) => ({
    startdate: first < from ? from : first,
    enddate: last > to ? to : last,
  })
  const own = channelsOf(call)
  return {
    dayly: ({ day }) => ({ name: day, link: within(day, day) }),
    weekly: ({ day }) => {
      // The name uses the cut days. All days of one week are cut alike, so they still end up under
      // one name.
      const link = within(...weekOf(day))
      return { name: `${link.startdate} ~ ${link.enddate}`, link }
    },
    monthly: ({ day }) => ({
      name: day.slice(0, 7),
      link: within(`${day.slice(0, 7)}-01`, dayjs(day).endOf('month').format('YYYY-MM-DD')),
    }),
    // Two brands can have the same sitename, which is why the report groups this case by brand id
    // and uses the name as a label.
    mid: ({ brand }) => ({ name: brand.sitename, link: { m_id: brand.m_id } }),
    mediumid: ({ channel }) => {
      // A fact's channel must be among the partner's own, or there is no title to read.
      const { title, medium_id } = own.find(({ id }) => id === channel)!
      return { name: `${title} ${medium_id}`, link: { site_id: channel } }
    },
    // Facts without a country share the '-' row, and their link carries the empty value itself.
    addr: ({ country }) => ({ name: country || '-', link: { addr: country } }),
  }
}

/** A status narrows the orders; clicks have none. */
function figures({ input }: PartnerCall, facts: Fact[]) {
  // Clicks have an empty status, so they are added up from all facts below, not from the narrowed
  // ones. Filtering for pending orders therefore lowers the conversion rate and leaves the clicks
  // alone.
  const counted = facts.filter(({ status = '' }) => input.allows('status', status))
  const { orders, sales, commission } = sumsOf(counted)
  const clicks = sum(facts, 'clicks')
  // Taken from the narrowed facts, so a filter for pending orders makes the approved commission 0.
  const approved = sum(
    counted.filter(({ status }) => status === 'effective'),
    'commission',
  )
  // epc is the commission for one click: 30 from 200 clicks is 0.15. Without clicks it is set to
  // 0, as the division would give no usable number.
  return {
    total_click: clicks,
    cps_total_order: orders,
    conversion_rate: percentOf(orders, clicks),
    sale_amount: sales,
    est_commission: commission,
    average_payout: percentOf(commission, sales),
    epc: clicks ? toCents(commission / clicks) : 0,
    approved_commission: approved,
    approved_rate: percentOf(approved, commission),
  }
}

/**
 * Translates the order_field of the call into the name of a cell. A value that is not listed sorts
 * by date, the cell that holds the row's name.
 */
const sortFields = {
  total_click: 'total_click',
  order_count: 'cps_total_order',
  cps_cmsn: 'sale_amount',
  aff_cmsn: 'est_commission',
} as const

/**
 * The payment day counts first, then the approval day; an order with neither shows the day it was
 * placed.
 */
const updated = ({ paid, approved, day }: Order) => paid || approved || day

/**
 * Makes one row of an order from the facts that passed the filters. Its amounts cover those facts
 * alone, so a search for one sku leaves out the order's other lines. One pending line makes the
 * whole order pending; it is expired only if no line is pending or effective.
 */
function transaction(order: Order, facts: Fact[]) {
  const { brand } = facts[0]!
  const { quantity, sales, commission } = sumsOf(facts)
  // Tags that an order lacks become empty texts, so the row has all five fields.
  const [tag = '', tag2 = '', tag3 = '', tag4 = '', tag5 = ''] = order.tags
  return {
    merchant_id: brand.id,
    sitename: brand.sitename,
    link: brand.site_url,
    m_id: brand.m_id,
    c_transaction_date: order.time,
    validation_date: order.approved,
    updated_date: updated(order),
    c_order_id: order.number,
    c_quantity: quantity,
    commission_id: facts.flatMap(({ line }) => line?.sku ?? []).join(', '),
    amount: sales,
    aff_brokerage: commission,
    status: ['pending', 'effective'].find((one) => facts.some(({ status }) => status === one)) ?? 'expired',
    promo_code: order.coupon,
    customer_country: order.country,
    client_type: order.device,
    voucher_code: order.coupon,
    note: facts.find(({ line }) => line?.void_reason)?.line?.void_reason ?? '',
    sign_id: order.id,
    tag,
    tag2,
    tag3,
    tag4,
    tag5,
    payment_sn: billOf(order) || '',
    payment_id: paymentOf(order) || '',
    order_type: order.type,
  }
}

export default actions({
  'reports/select_brand': partner<ReportBrand[]>((call) => {
    checkRight(call, 'reports')
    return brandsWithOrders(call)
  }),

  'reports/report_information': partner<PerformanceAnswer>((call) => {
    checkRight(call, 'reports')
    const { input } = call
    const { from, to } = daysAsked(call)
    // Kept apart from the filtered facts because the country choices are drawn from it. Otherwise
    // choosing one country would take the others off the list.
    const all = factsOf(call, { from, to })
    const facts = all.filter(isAsked(call))
    const groupby = input.text('groupby', 'dayly')
    // An unknown groupby falls back to days.
    const groupOf = groupings(call)[groupby] ?? groupings(call).dayly!
    // Several values of one filter are joined with commas, so 1 and 2 become '1,2' in the link.
    const filters = Object.fromEntries(
      ['m_id', 'site_id', 'status', 'tag'].map((name) => [name, input.list(name).join()]),
    )
    // Later entries win, so a row's own days, brand or channel replace those of the whole report.
    // An empty site_id is written as 0, which isAsked reads as no choice.
    const linkTo = (group: Record<string, string | number> = {}) =>
      Object.entries({
        startdate: from,
        enddate: to,
        ...filters,
        site_id: filters.site_id || 0,
        ...group,
      })
        .map((pair) => pair.join('='))
        .join('&')
    const groups = grouped(facts, (fact) => (groupby === 'mid' ? fact.brand.id : groupOf(fact).name)).map(
      ([, own]) => {
        // All facts of a group give the same name and link, so the first one can speak for them. A
        // group has at least one fact.
        const { name, link } = groupOf(own[0]!)
        return {
          cells: { date: name, ...figures(call, own) },
          url_param: linkTo(link),
          group_info: groupby === 'mid' ? { merchant_id: own[0]!.brand.id } : undefined,
        }
      },
    )
    const field = sortFields[input.text('order_field') as keyof typeof sortFields] ?? 'date'
    // Sorts the raw cells, before the page is cut, so the order runs through the whole report.
    const rows = sorted(groups, input.text('order_seq'), ({ cells }) => cells[field])
    if (input.flag('excel'))
      return xlsxFile(
        'performance.xlsx',
        rows.map(({ cells }) => cells),
      )

    // Worked out again from all facts, because rates and averages of the rows cannot be added up.
    // The two counts keep their names, and the other figures get the prefix total_.
    const { total_click, cps_total_order, ...sums } = figures(call, facts)
    const named = Object.fromEntries(Object.entries(sums).map(([name, value]) => [`total_${name}`, value]))
    return {
      ...pageOf(
        call,
        rows.map(({ cells, ...links }) => ({ ...cells, ...links })),
      ),
      payment_currency: currencyAsked(call),
      groupby_array: {
        dayly: 'Day',
        weekly: 'Week',
        monthly: 'Month',
        mid: 'Brand',
        mediumid: 'Channel',
        addr: 'Country',
      },
      medium_array: channelsOf(call),
      addr_array: Object.fromEntries(
        all.flatMap(({ country }) => (country ? [[country, country]] : [])).sort(),
      ),
      total: {
        date: 'Total',
        total_click,
        cps_total_order,
        ...(named as Record<`total_${keyof typeof sums}`, number>),
      },
      totalJumpUrl: linkTo(),
    }
  }),

  'reports/transaction': partner<TransactionsAnswer>((call) => {
    checkRight(call, 'reports')
    const { input } = call
    const { from, to } = daysAsked(call)
    // Type 2 looks at the approval day and type 3 at the last update. Any other value leaves this
    // undefined, and the day of the order counts.
    const dayOf = { 2: ({ approved }: Order) => approved, 3: updated }[input.text('date_type')]
    // An order can be approved or paid after the asked span has begun though it was placed before.
    // For those two types only the end goes to factsOf, and the filter tests the chosen day
    // against both ends. An empty approval day comes before any start and drops out.
    const facts = factsOf(call, dayOf ? { to } : { from, to })
      .filter(isAsked(call))
      .filter(
        ({ order, line, status = '', tags: [uid1 = '', uid2 = ''] }) =>
          order &&
          (!dayOf || (dayOf(order) >= from && dayOf(order) <= to)) &&
          input.allows('status', status) &&
          input.allows('order_type', order.type) &&
          input.allows('conversion_id', order.id) &&
          input.allows('payment_sn', billOf(order)) &&
          input.allows('payment_id', paymentOf(order)) &&
          input.allows('uid1', uid1) &&
          input.allows('uid2', uid2) &&
          input.finds('order_id', order.number) &&
          input.finds('sku', line?.sku) &&
          input.finds('promo_code', order.coupon) &&
          // No sample order belongs to a creator's campaign.
          !input.has('acc_keywords') &&
          !input.has('acc_creator_keywords'),
      )
    // The lines of one order come together because they share the order object. The filter has
    // removed facts without an order, so the key is there. The newest order comes first.
    const orders = sorted(
      grouped(facts, ({ order }) => order!),
      'desc',
      ([order]) => order.time,
    )
    if (input.flag('excel'))
      return xlsxFile(
        'transactions.xlsx',
        orders.map((one) => transaction(...one)),
      )

    const { list, pageInfo } = pageOf(call, orders)
    // Covers the orders of all pages. total_sales is the number of orders, while amount is what
    // they add up to.
    const { sales, commission } = sumsOf(facts)
    return {
      list: list.map((one) => transaction(...one)),
      pageInfo,
      payment_currency: currencyAsked(call),
      site_list: channelsOf(call),
      total: { total_sales: orders.length, amount: sales, aff_brokerage: commission },
    }
  }),
})
