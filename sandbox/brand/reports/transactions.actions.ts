/*
 * Answers the transaction list, its export and its statistics, starting from what listedOrders
 * finds, so the same filters govern them. The list turns one page of orders into rows, while its
 * counts and filter options come from the whole result. The statistics add amounts up through
 * figuresOf in the currency of the acting brand, since the orders may belong to brands with
 * different ones.
 */
import dayjs from 'dayjs'
import { groupBy, mapValues, omit, orderBy, pick, uniq, uniqBy } from 'es-toolkit'
import type {
  TransactionListPage,
  fetchTransactionStats,
} from '@/brand/reports/transactions/transactions.api'
import {
  type BrandCall,
  type Order,
  type OrderLine,
  actions,
  brand,
  convert,
  csvFile,
  page,
  partsOf,
  startExport,
  sum,
  toCents,
  wholeAddress,
} from '~sandbox/core'
import { basicRule, pricedBy } from '~sandbox/world/reports/pricing'
import { type Listed, listedOrders, transactionRow } from './transactions'

function figuresOf(call: BrandCall, parts: { part: Order | OrderLine; currency: string }[]) {
  const money = (key: 'amount' | 'commission' | 'fee') =>
    toCents(
      parts.reduce(
        (total, { part, currency }) => total + toCents(convert(part[key], currency, call.brand.currency)),
        0,
      ),
    )
  // The total adds the two rounded figures, so it agrees with the cards beside it: 12.34 and 1.23
  // give 13.57.
  const [commissions, network_fee] = [money('commission'), money('fee')]
  return {
    transactions: parts.length,
    quantities: sum(
      parts.map(({ part }) => part),
      'quantity',
    ),
    sales: money('amount'),
    commissions,
    network_fee,
    total_spend: toCents(commissions + network_fee),
  }
}

const cardsOf = (call: BrandCall, listed: Listed[]) =>
  figuresOf(
    call,
    listed.map(({ order, brand }) => ({ part: order, currency: brand.currency })),
  )

function comparedSpan({ input }: BrandCall) {
  const span = [input.number('trans_time_start'), input.number('trans_time_end')] as const
  const mode = input.text('compare_period')
  if (!mode || !span[0]) return
  // 'pop' moves both ends back by the span's length, counting both end seconds: 1000 to 1999 is
  // 1000 seconds long and becomes 0 to 999. 'mom' goes back a calendar month, and any other mode a
  // year.
  return span.map((time) =>
    mode === 'pop'
      ? time - (span[1] - span[0] + 1)
      : dayjs
          .unix(time)
          .subtract(1, mode === 'mom' ? 'month' : 'year')
          .unix(),
  )
}

function optionsOf({ world }: BrandCall, listed: Listed[]) {
  // uniq compares the source objects themselves. A partner may have several channels, hence the
  // further uniqBy on uid below.
  const sources = uniq(listed.map(({ source }) => source))
  const amazon = listed.filter(({ order }) => order.marketplace).map(({ order }) => order)
  const rules = [...uniq(listed.map((one) => one.brand)).map(basicRule), ...world.get(pricedBy).values()]
  return {
    partners: uniqBy(
      sources.map(({ partner }) => ({ uid: partner.uid, nickname: partner.name })),
      ({ uid }) => uid,
    ),
    mediums: sources.map(({ channel }) => pick(channel, ['id', 'title'])),
    norms: Object.fromEntries(rules.map(({ id, name }) => [id, { id, display: name }])),
    amazon_shop_countries: uniq(amazon.map(({ marketplace }) => marketplace)).map((code) => ({
      code,
      domain: `${code.toLowerCase()}.amazon.example`,
    })),
    amazon_product_brands: uniq(amazon.flatMap(({ lines }) => lines.map(({ brand_name }) => brand_name))),
  }
}

export default actions({
  'transaction/list4': brand<TransactionListPage | null>((call) => {
    const listed = listedOrders(call)
    if (call.input.flag('export')) {
      const columns = [
        'oid',
        'trans_time',
        'channel_name',
        'quantity',
        'amount',
        'medium_commission',
        'total_spend',
        'status',
      ] as const
      // The export takes the whole filtered result, not one page. The day is spread in after the
      // picked columns, so it replaces the time in seconds.
      startExport(
        call,
        'Transactions',
        csvFile(
          'transactions.csv',
          listed.map((one) => ({ ...pick(transactionRow(call, one), columns), trans_time: one.order.day })),
        ),
      )
      return null
    }
    const cut = page(listed, call.input)
    return {
      ...omit(cut, ['data']),
      data: cut.data.map((one) => transactionRow(call, one)),
      new_count: listed.flatMap(({ order }) => partsOf(order)).filter(({ status }) => status === 'new')
        .length,
      ...optionsOf(call, listed),
    }
  }),

  'transaction/list_stats': brand<typeof fetchTransactionStats>((call) => {
    const listed = listedOrders(call)
    const span = comparedSpan(call)
    // Stays undefined without a comparison, and then every compare_value is undefined too.
    const past = span && cardsOf(call, listedOrders(call, span))
    const dimension = call.input.text('dimension', 'transactions') as keyof ReturnType<typeof cardsOf>
    const lines = listed.flatMap(({ order, brand }) =>
      order.lines.map((part) => ({ part, currency: brand.currency })),
    )
    // Groups by SKU across orders, so an order without lines adds to the cards but to no product.
    // A group has at least one line, which makes own[0] certain.
    const products = Object.entries(groupBy(lines, ({ part }) => part.sku)).map(([asin, own]) => ({
      asin,
      value: figuresOf(call, own)[dimension],
      product_image: wholeAddress(call, own[0]!.part.image),
    }))
    // 150 now against 120 before gives a growth_rate of 25. A past value of 0 gives null, which
    // avoids dividing by zero.
    return {
      ...mapValues(cardsOf(call, listed), (value, key) => ({
        value,
        compare_value: past?.[key],
        growth_rate: past?.[key] ? toCents((100 * (value - past[key])) / past[key]) : null,
      })),
      top_asin: { list: orderBy(products, ['value'], ['desc']).slice(0, 10) },
    }
  }),
})
