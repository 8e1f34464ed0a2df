/*
 * Turns a channel's traffic figures into data for charts. The nested form is first flattened into
 * `TrafficAnalysis`, from which the other functions each take one field. Maps pass through
 * `entriesOf`, which drops values that are no numbers, and then get sorted, labelled and scaled
 * from fractions to percentages.
 */
import dayjs from 'dayjs'
import { inZone } from '@/core/dates'
import { formatMDY } from '@/core/format'
import type { Id } from '@/core/session/records'
import type { TrafficAnalysis } from '../records'
import { countryCodes } from './countryNumbers'

/** As the older profile gets it. */
export interface NestedTraffic {
  general_data?: Pick<TrafficAnalysis, 'estimated_monthly_visits' | 'top_country_shares'> & {
    global_rank?: { rank?: Id }
    category_rank?: { rank?: Id }
    engagments?: { visits?: Id }
  }
  demographics_age?: TrafficAnalysis['age']
  demographics_gender?: TrafficAnalysis['gender']
}

/**
 * The spread comes first, so that the plain ranks replace the nested rank objects of the same
 * names.
 */
export const flatTraffic = ({
  general_data: general,
  demographics_age,
  demographics_gender,
}: NestedTraffic): TrafficAnalysis => ({
  ...general,
  global_rank: general?.global_rank?.rank,
  category_rank: general?.category_rank?.rank,
  visits: general?.engagments?.visits,
  age: demographics_age,
  gender: demographics_gender,
})

/** The figures are bought in: what is no map of numbers leaves its own chart empty, and no other. */
const entriesOf = (map: unknown) =>
  Object.entries(map && typeof map === 'object' ? map : {}).flatMap(([key, value]): [string, number][] =>
    Number.isNaN(Number(value)) ? [] : [[key, Number(value)]],
  )

/**
 * Gives text with one decimal: 0.1234 becomes '12.3'.
 */
const percent = (share: Id) => (100 * Number(share)).toFixed(1)

export function visitSeries({ estimated_monthly_visits }: TrafficAnalysis) {
  // The map's own order needn't follow the calendar, so months are sorted by date before axis and
  // series are split; both then keep the same order.
  const months = entriesOf(estimated_monthly_visits).sort(([one], [other]) => dayjs(one).diff(other))
  return {
    xAxis: months.map(([date]) => formatMDY(inZone(date).unix())),
    series: months.map(([, count]) => count),
  }
}

/** The last group takes what the others leave, so that all add up to 100. */
export function ageSeries({ age }: TrafficAnalysis) {
  // Both 'age_18_to_24' and 'age_18_24' become '18-24'. Sorting goes by the number a name begins
  // with.
  const groups = entriesOf(age)
    .map(([key, share]) => ({
      name: key.replace(/^age_/, '').replace('_to_', '_').replace('_', '-'),
      tenths: Math.round(1000 * share),
    }))
    .sort((one, other) => Number.parseInt(one.name) - Number.parseInt(other.name))
  // Counted in whole tenths of a percent to avoid fractions: 1000 - 333 - 333 leaves 334, shown as
  // 33.4. A single group always gets 100, and without groups the series stays empty.
  const rest = groups.slice(0, -1).reduce((left, { tenths }) => left - tenths, 1000)
  return {
    xAxis: groups.map(({ name }) => name),
    series: groups.map(({ tenths }, place) => (place < groups.length - 1 ? tenths : rest) / 10),
  }
}

export const genderShares = ({ gender }: TrafficAnalysis) =>
  entriesOf(gender).map(([name, share]) => ({ name, value: percent(share) }))

/** A number that the table lacks is shown as it came. */
export const countryShares = (
  { top_country_shares: shares }: TrafficAnalysis,
  nameOf = (code: string) => code,
) =>
  (Array.isArray(shares) ? shares : []).filter(Boolean).map(({ country, value }) => {
    // `Number` drops leading zeros, so '036' and 36 find the same entry.
    const code = countryCodes.get(Number(country))
    return { name: code ? nameOf(code) : String(country), value: percent(value) }
  })
