/*
 * Checks a channel's entry against the filter fields of a brand's request. Each field has a
 * function that lists the entry's own values, and fitsFilter wants at least one of them allowed
 * for every field that the request has.
 */
import { uniq } from 'es-toolkit'
import type { BrandCall } from '~sandbox/core'
import { channelRow, type Entry } from './partners'

/** What channels write about; children have the ids after their parent's. */
export const subjectTree = Object.entries({
  Living: ['Home', 'Garden', 'Interiors', 'Family'],
  Leisure: ['Travel', 'Books', 'Outdoors'],
  'Food & drink': [],
  Shopping: [],
}).map(([en_title, below], nth) => {
  // Living is 10 and its Garden 12, Leisure is 20. A parent has room for nine children before
  // their ids reach the next parent.
  const id = 10 * (nth + 1)
  return { id, en_title, children: below.map((name, place) => ({ id: id + place + 1, en_title: name })) }
})

/**
 * "Home" gives 10 and 11, so a filter on the parent finds it too. A top subject would pair with
 * itself, hence uniq.
 */
const categoryIds = (name: string) =>
  subjectTree.flatMap((top) =>
    [top, ...top.children].flatMap((one) => (one.en_title === name ? uniq([top.id, one.id]) : [])),
  )

const tagValues: Record<string, string> = { dtc: 'DTC', 'Walmart Attribution': 'wmt_attribution' }

/** `more` gives the values of further fields, or other ones for these. */
export function fitsFilter(call: BrandCall, entry: Entry, more?: Record<string, () => (string | number)[]>) {
  const { input } = call
  // Without a relation the time is 0, so any start_time above 0 rules the channel out.
  const time = entry.relation?.updated ?? 0
  // Kept as a function, so that no row is built unless a requested field needs it.
  const row = () => channelRow(call, entry)
  const values: Record<string, () => (string | number)[]> = {
    category_id: () => row().category_ratio.flatMap(({ name }) => categoryIds(name)),
    c_id: () => [entry.channel.main_c_id],
    sales_reach: () => row().target_region_ratio.map(({ code }) => code),
    language: () => [entry.partner.country === 'DE' ? 'de' : 'en'],
    follow_status: () => [row().follow ? 'followed' : 'not_followed'],
    tag_name: () =>
      row()
        .tag_name.split(/,\s*/)
        .map((tag) => tagValues[tag] ?? tag),
    group_ids: () => [row().mpg_id ?? 0],
    ...more,
  }
  return (
    time >= input.number('start_time') &&
    time <= input.number('end_time', Infinity) &&
    Object.entries(values).every(
      ([field, own]) => !input.has(field) || own().some((one) => input.allows(field, one)),
    )
  )
}
