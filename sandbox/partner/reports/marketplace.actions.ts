/*
 * Builds the Amazon and Walmart reports, with their charts, downloads and filter choices, from a
 * partner's facts on clicks and orders. marketFacts checks the right and applies the filters, and
 * reportOf groups what is left into rows that keep names and figures apart. Figures stay numbers
 * until textsOf writes them for a page, so sorting, charts and downloads work with plain numbers.
 * The action names are put together from the market and the kind of report, which lets both
 * markets share the same handlers.
 */
import type {
  AmazonReportFilterOptions,
  ChartPoint,
  Market,
  ReportAnswer,
  ReportKind,
  Subcategories,
} from '@/partner/reports/marketplace/marketplace.api'
import {
  actions,
  channels,
  checkRight,
  day,
  Input,
  labelId,
  moneyText,
  page,
  partner,
  products,
  startExport,
  wholeAddress,
  xlsxFile,
  type PartnerCall,
} from '~sandbox/core'
import {
  type Fact,
  currencyAsked,
  factsOf,
  grouped,
  percentOf,
  sorted,
  sumsOf,
  weekOf,
} from '~sandbox/world/earnings/facts'

/**
 * A code that is not listed here appears in the filter under the code itself.
 */
const marketplaces: Record<string, string> = { US: 'United States', UK: 'United Kingdom', DE: 'Germany' }

/** The first SKU row is what the link led to; the others were bought with it. */
const conversionOf = ({ order, line }: Fact) => (line === order?.lines[0] ? 'Promoted' : 'Brand_Halo')

/**
 * since applies only when the call names no start_date. A fact without an order line is tested
 * with subcategory 0 and without a sku, so filters on those two decide whether plain clicks
 * remain.
 */
function marketFacts(call: PartnerCall, market: Market, since = '') {
  checkRight(call, `${market}_reports`)
  const { input, world } = call
  return factsOf(call, { from: input.text('start_date') || since, to: input.text('end_date') }).filter(
    (fact) =>
      fact.brand.special_type === market.toUpperCase() &&
      input.allows('mids', fact.brand.m_id) &&
      input.allows('domains', fact.marketplace) &&
      input.allows('channel_id', fact.channel) &&
      input.allows('uid1', fact.tags[0] ?? '') &&
      input.allows('uid2', fact.tags[1] ?? '') &&
      input.allows('conversion_type', conversionOf(fact)) &&
      input.allows('subcategory_ids', fact.line ? labelId(world, fact.line.category_name) : 0) &&
      input.finds(market === 'amazon' ? 'asin' : 'item_id', fact.line?.sku),
  )
}

/** Page views and carts follow from the clicks. */
function metricsOf(facts: Fact[]) {
  const sums = sumsOf(facts)
  // Rounding happens in each fact before adding, so the rows of a report add up to its totals. Two
  // facts of 3 clicks give 3 views each, 6 together, where one fact of 6 clicks would give 5. For
  // carts, 24 clicks with a quantity of 3 give 2 + 1 = 3.
  const added = (of: (fact: Fact) => number) => facts.reduce((total, fact) => total + of(fact), 0)
  return {
    ...sums,
    dpvs: added(({ clicks }) => Math.ceil(clicks * 0.8)),
    add_to_cart: added(({ clicks, quantity }) => Math.floor(clicks / 12) + Math.sign(quantity)),
    conversion_rate: percentOf(sums.orders, sums.clicks),
    avg_commission: percentOf(sums.commission, sums.sales),
  }
}

function textsOf(call: PartnerCall, metrics: Record<string, number>, prefix = '') {
  // The format is chosen by the bare name, and the prefix is put on afterwards, so total_sales is
  // still written as money. A rate of 12.5 becomes 12.50%, and a count of 1234 becomes 1,234.
  const write = (name: string, value: number) => {
    if (name === 'sales' || name === 'commission') return moneyText(value, currencyAsked(call))
    return name === 'conversion_rate' || name === 'avg_commission'
      ? `${value.toFixed(2)}%`
      : value.toLocaleString('en-US')
  }
  return Object.fromEntries(
    Object.entries(metrics).map(([name, value]) => [prefix + name, write(name, value)]),
  )
}

type Names = Record<string, string | number>
/**
 * A week is named by its first day, a month by the first seven characters of the day.
 */
const periods: Record<string, (day: string) => string> = {
  week: (day) => weekOf(day)[0],
  month: (day) => day.slice(0, 7),
}

/**
 * Names a product's row from the first of its facts, so the group must not be empty and its facts
 * need an order line. reportOf drops facts without a line for this kind of report.
 */
function productNames(call: PartnerCall, market: Market, facts: Fact[]): Names {
  const { brand, line, marketplace } = facts[0]!
  const { sku, name, image, product, category_name } = line!
  // The days sort as text, which puts the earliest first. A product that is no longer found gives
  // an empty product_url.
  const both = {
    brand_name: brand.sitename,
    m_id: brand.m_id,
    product_image: wholeAddress(call, image),
    product_url: call.world.get(products).find(({ id }) => id === product)?.url ?? '',
    // Noon of its first day is that day nearly everywhere.
    begin_timestamp: Date.parse(`${facts.map(({ day }) => day).sort()[0]}T12:00Z`) / 1000,
  }
  if (market === 'walmart') return { item_id: sku, item_name: name, brand_id: brand.id, ...both }
  // Each type is named once, in alphabetical order. replace changes just the first underscore,
  // which is enough since only Brand_Halo has one: the result can be 'Brand Halo, Promoted'.
  const conversion_type = [...new Set(facts.map(conversionOf))].sort().join(', ').replace('_', ' ')
  return {
    asin: sku,
    product_name: name,
    id: brand.id,
    subcategory: category_name,
    country_code: marketplace,
    conversion_type,
    ...both,
  }
}

/** A report's rows, each with what names it and its figures, and the facts that they add up. */
function reportOf(call: PartnerCall, market: Market, kind: ReportKind) {
  // Without days, the sources are those of the last thirty.
  const facts = marketFacts(call, market, kind === 'source' ? day(30) : '').filter(
    ({ line }) => kind !== 'product' || line,
  )
  const arrangedBy = call.input.text('arranged_by')
  // Without week or month, String returns the day as it is, so the rows are single days.
  const periodOf = periods[arrangedBy] ?? String
  const hostOf = (channel: number) => call.world.get(channels).find(({ id }) => id === channel)!.host
  // For each kind, key says which facts belong in one row and names describes that row from its
  // facts.
  const kinds = {
    product: {
      // The brand is part of the key, so the same sku sold by two brands stays in two rows.
      key: ({ brand, line }: Fact) => `${brand.id} ${line?.sku}`,
      names: (own: Fact[]) => productNames(call, market, own),
    },
    performance: {
      // Brands are grouped by id, so two brands with the same name do not merge.
      key: ({ brand, day }: Fact) => (arrangedBy === 'brand' ? String(brand.id) : periodOf(day)),
      names: ([first]: Fact[]): Names => {
        const { brand, day } = first!
        if (arrangedBy !== 'brand') return { group: periodOf(day), date: periodOf(day) }
        return { group: brand.sitename, brand_id: brand.id, default_commission: `${brand.commission}%` }
      },
    },
    source: {
      // Missing tags join as empty texts, so clicks without them form one row per channel.
      key: ({ channel, tags: [uid1, uid2] }: Fact) => [channel, uid1, uid2].join(),
      names: ([first]: Fact[]): Names => {
        const {
          channel,
          tags: [uid1 = '', uid2 = ''],
        } = first!
        return { site_host: hostOf(channel), site_id: channel, uid1, uid2 }
      },
    },
  }
  const rows = grouped(facts, kinds[kind].key).map(([, own]) => ({
    names: kinds[kind].names(own),
    metrics: metricsOf(own) as Record<string, number>,
  }))
  // default_commission is a text such as '8%', and parseFloat makes 10% rank above 8%, which text
  // order would not. Other fields are looked for among the figures first and then among the names;
  // an unknown one gives every row the same empty value.
  const sortedBy = (field: string, order: string) =>
    sorted(rows, order, ({ names, metrics }) =>
      field === 'default_commission'
        ? parseFloat(String(names[field]))
        : (metrics[field] ?? names[field] ?? ''),
    )
  // sortedBy is handed out too, so that a chart can put the same rows in another order without
  // grouping again.
  return { facts, sortedBy, rows: sortedBy(call.input.text('sort_field'), call.input.text('sort')) }
}

const reportActions = (market: Market, kind: ReportKind) => ({
  [`${market}_report/${kind}_report`]: partner<ReportAnswer>((call) => {
    const { facts, rows } = reportOf(call, market, kind)
    const { data, total_size, total_page } = page(rows, call.input)
    // Taken from the facts of the whole report and not from the page, so the totals stay the same
    // on every page.
    const totals = textsOf(call, metricsOf(facts), 'total_')
    return {
      ...totals,
      conversion_rate: totals.total_conversion_rate,
      data: data.map(({ names, metrics }) => ({ ...names, ...textsOf(call, metrics) })),
      total_size,
      total_page,
    }
  }),

  [`${market}_report/${kind}_chart_data`]: partner<ChartPoint[] | { data: ChartPoint[] }>((call) => {
    const metric = call.input.text('chart_type')
    const { sortedBy } = reportOf(call, market, kind)
    // A performance chart runs along the dates, while the others show the twenty rows with the
    // highest value of the chosen figure.
    const rows = kind === 'performance' ? sortedBy('date', 'asc') : sortedBy(metric, 'desc').slice(0, 20)
    // A conversion rate is held in percent and goes out as a fraction: 12.5 becomes 0.125. A
    // figure that the rows do not have is drawn as 0.
    const points = rows.map(({ names, metrics }) => ({
      ...names,
      value: (metrics[metric] ?? 0) / (metric === 'conversion_rate' ? 100 : 1),
    }))
    return kind === 'product' ? { data: points } : points
  }),

  [`${market}_report/download_${kind}_report`]: partner(async (call) => {
    const { payment_currency, arranged_by, sort, sort_field, download_type } = call.input.fields
    // Downloading all drops the filters and days but keeps the currency, the arrangement and the
    // sorting. The source report still begins thirty days back, because reportOf sets that start
    // when none is given.
    const input =
      download_type === 'all' ? new Input({ payment_currency, arranged_by, sort, sort_field }) : call.input
    // The changed input goes in with a copy of the call, as everything below reads its filters
    // from call.input. The sheet gets plain numbers, not the texts of the page.
    const rows = reportOf({ ...call, input }, market, kind).rows.map(({ names, metrics }) => ({
      ...names,
      ...metrics,
    }))
    const title = `${market === 'amazon' ? 'Amazon' : 'Walmart'} ${kind} report`
    startExport(call, title, await xlsxFile(`${market}-${kind}.xlsx`, rows))
  }),
})

/**
 * Drops repeated and empty texts, keeps those that match the keyword and sorts them.
 */
const found = ({ input }: PartnerCall, texts: (string | undefined)[]) =>
  [...new Set(texts)].filter((text): text is string => Boolean(text) && input.finds('keyword', text)).sort()

/**
 * The place is the tag's index: 0 for uid1, 1 for uid2.
 */
const uidsOf = (call: PartnerCall, market: Market, place: number) =>
  found(
    call,
    marketFacts(call, market).map(({ tags }) => tags[place]),
  )

const marketActions = (market: Market) => ({
  ...reportActions(market, 'product'),
  ...reportActions(market, 'performance'),
  [`${market}_report/filter`]: partner<AmazonReportFilterOptions>((call) => {
    // The brands are made distinct by object, which relies on the facts of one brand sharing the
    // same brand record.
    const facts = marketFacts(call, market)
    return {
      brand: [...new Set(facts.map(({ brand }) => brand))].map(({ sitename, id, m_id }) => ({
        brand_name: sitename,
        id,
        m_id,
      })),
      amazonDomains: found(
        call,
        facts.map(({ marketplace }) => marketplace),
      ).map((code) => ({ code, name: marketplaces[code] ?? code })),
      channelList: call.world
        .get(channels)
        .filter(({ uid, status }) => uid === call.partner.uid && status === 1)
        .map(({ id, host, isdefault }) => ({ id, host, isdefault })),
    }
  }),
  [`${market}_report/product_filter_uids`]: partner<{ list: string[] }>((call) => ({
    list: uidsOf(call, market, call.input.text('type') === 'uid2' ? 1 : 0),
  })),
})

/**
 * Reports by source, and the filters for uid1 and subcategories, exist for Amazon alone.
 */
export default actions({
  ...marketActions('amazon'),
  ...marketActions('walmart'),
  ...reportActions('amazon', 'source'),
  'amazon_report/filter_uids': partner<{ uid1List: string[] }>((call) => ({
    uid1List: uidsOf(call, 'amazon', 0),
  })),
  'amazon_report/filter_subcategory': partner<Subcategories>((call) => ({
    subcategory: found(
      call,
      marketFacts(call, 'amazon').map(({ line }) => line?.category_name),
    ).map((name) => ({
      product_subcategory_name: name,
      product_subcategory_id: labelId(call.world, name),
    })),
  })),
})
