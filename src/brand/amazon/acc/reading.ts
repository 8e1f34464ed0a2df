/*
 * Turns the varied answers of the service into the fixed shapes that lists, bars, options and
 * charts use. Rows may carry the same fact under several names, so most readers try the members in
 * order of preference and end in a harmless default. `pageOf` builds on `rowsOf`, while
 * `partnerQuery` and `barOf` share `isJoined`; all of them leave their input unchanged.
 */
import { DAY, inZone } from '@/core/dates'
import type { Amount } from '@/core/format'
import type { Id } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import type { SelectOption } from '@/shared/selectors/options'
import { type AccMetricKey, MISSING } from './metrics'
import type { AccRow, ChartAnswer, ChartQuery, Compared, Listing, Subject, Summary, Trend } from './records'

export function rowsOf<Row>(listing: Listing<Row>): Row[] {
  // `data` wins over `list`, and `list` over `options`. The check below turns null, or a member
  // that is no array, into an empty list, so callers can iterate without a test of their own.
  const rows = Array.isArray(listing) ? listing : (listing?.data ?? listing?.list ?? listing?.options)
  return Array.isArray(rows) ? rows : []
}

export function pageOf<Row>(listing: Listing<Row>) {
  const data = rowsOf(listing)
  // `??` keeps a reported total of 0; only a missing or null total is replaced by the number of
  // rows at hand.
  return { data, total_size: (Array.isArray(listing) ? undefined : listing?.total_size) ?? data.length }
}

export const isJoined = ({ qx_joined }: Pick<AccRow, 'qx_joined'>) =>
  ([true, 1, '1', 'yes', 'Yes'] as unknown[]).includes(qx_joined)

/** What the address needs to lead to a joined creator's partner page. */
export function partnerQuery(row: AccRow) {
  // The type picks the id before anything is checked, so a type 1 row without a site id gives
  // nothing even if it has a `publisher_uid`.
  const query = Number(row.atype) === 1 ? { cid: row.publisher_site_id } : { uid: row.publisher_uid }
  return isJoined(row) && (query.cid || query.uid) ? query : undefined
}

/**
 * `in` asks whether the metric is there at all, so a present but null metric counts as 0 and does
 * not fall back to `metric_value`. `|| 0` also catches text that is no number, which would
 * otherwise become NaN.
 */
export const barOf = (row: AccRow, metric: AccMetricKey) => ({
  name: row.name || row.creator_name || row.product_name || row.campaign_name || MISSING,
  value: Number(metric in row ? row[metric] : row.metric_value) || 0,
  image: row.image || row.avatar || row.product_image,
  subtitle: String(row.asin || row.creator_id || row.campaign_id || ''),
  qxJoined: isJoined(row),
  row,
})

export const daysQuery = ([start_date, end_date]: DayRange) => ({ start_date, end_date })
/**
 * Both ends are included, hence `count - 1`: seven days ending on 10 April start on 4 April. With
 * a count of 1 both ends are today.
 */
export const lastDays = (count: number) =>
  daysQuery([
    inZone()
      .subtract(count - 1, 'day')
      .format(DAY),
    inZone().format(DAY),
  ])

/** Several choices travel as one parameter; none is left out. */
export const joined = (values: Id[]) => values.filter((value) => value !== '').join(',') || undefined

export type OptionRow = AccRow & { value?: Id; acc_id?: Id; title?: string; text?: string }

export function optionOf(subject: Subject, row: OptionRow): SelectOption {
  // The whole table is built for each call and one pair is picked by subject. A campaign's label
  // is composed only if it has a name or an id; otherwise the empty result lets the later
  // fallbacks speak instead of a bare ` ()`.
  const [value, label] = {
    campaign: [
      row.id ?? row.acc_id ?? row.campaign_id,
      (row.campaign_name || row.campaign_id) && `${row.campaign_name ?? ''} (${row.campaign_id ?? ''})`,
    ],
    asin: [row.asin, `${row.asin ?? ''} ${row.product_name ?? ''}`.trim()],
    creator: [row.creator_name_md5, row.creator_name],
  }[subject]
  // Values become strings, so that 77 and `77` make the same option. Without any id the key is an
  // empty string.
  const key = String(value ?? row.value ?? '')
  return { value: key, label: String(row.label || label || row.name || row.title || row.text || key) }
}

/**
 * Metric and comparison are taken from the query that was asked, not from the answer, and absent
 * series become empty arrays.
 */
export const trendOf = (answer: ChartAnswer | null, { metric, compare_period }: ChartQuery): Trend => ({
  metric,
  compare: compare_period,
  categories: answer?.categories ?? answer?.date ?? [],
  series: answer?.series ?? [],
  compareSeries: answer?.compare_series ?? [],
})

export const comparedIn = (summary: Summary | null | undefined, key: AccMetricKey): Compared => {
  // The truth test matters because `typeof null` is also `object`. A bare figure such as 120 is
  // wrapped as `{ value: 120 }`.
  const member = summary?.[key]
  return member && typeof member === 'object' ? member : { value: member }
}

/** A campaign's sums come without their growth. */
export function comparedSums({ sum, compare_sum }: ChartAnswer, key: AccMetricKey): Compared {
  const isBare = key === 'spend' || key === 'premium_support_fee'
  // For most metrics `total_orders` is tried before `orders`; the two bare ones skip the prefixed
  // name and are read under their own key only.
  const read = (sums?: Record<string, Amount> | null) =>
    (isBare ? null : sums?.[`total_${key}`]) ?? sums?.[key]
  const [value, compare_value] = [read(sum) ?? 0, read(compare_sum)]
  // A missing earlier sum gives NaN and an earlier zero gives 0; both are falsy, so the growth is
  // null rather than a division by zero. Dividing by the absolute value keeps a rise positive even
  // from a negative base.
  const before = Number(compare_value)
  return {
    value,
    compare_value,
    growth_rate: before ? ((Number(value) - before) / Math.abs(before)) * 100 : null,
  }
}
