/*
 * Translates the filter for broken links into the fields of its request, and the reasons in the
 * rows into words. `brokenFields` joins the chosen options, the days, the URL and the sorting, and
 * its return type is what the request accepts.
 */
import type { Id } from '@/core/session/records'
import type { Chosen } from '@/partner/offers'
import type { DayRange } from '@/shared/dates/days'
import type { Sort } from '@/shared/reports/table'
import { t } from './texts'

/** In the filter's order. */
export const reasons = () => [
  { value: 5, label: t('BROKEN_REASON_TEXT5') },
  { value: 4, label: t('BROKEN_REASON_TEXT4') },
  { value: 1, label: t('BROKEN_REASON_TEXT1') },
  { value: 6, label: t('BROKEN_REASON_TEXT6') },
  { value: 3, label: t('BROKEN_REASON_TEXT3') },
  { value: 13, label: t('BROKEN_REASON_TEXT8') },
  { value: 7, label: t('BROKEN_REASON_TEXT7') },
  { value: 2, label: t('BROKEN_REASON_TEXT2') },
]

/**
 * Compared as text, so 5 and "5" find the same label. A reason that matches no code, such as one
 * already in words, is returned as it is.
 */
export const reasonText = (reason: Id) =>
  reasons().find(({ value }) => String(value) === String(reason))?.label ?? reason

/**
 * Maps the table's column keys to the names the request sorts by; a new sortable column needs an
 * entry here.
 */
const sortFields = { brokenDay: 'broken_day', clickTotal: 'click_total' }
export type BrokenSort = Sort<keyof typeof sortFields>

/**
 * Nothing typed, a numeric 0 and "max" all mean no limit and give null; "12.7" becomes 12.
 */
const bound = (typed: Id) => (typed && typed !== 'max' ? Math.trunc(Number(typed)) : null)

export function brokenFields(
  chosen: Chosen,
  [start_date = '', end_date = '']: DayRange,
  url: string,
  sort?: BrokenSort,
) {
  // An empty choice gives undefined rather than an empty list.
  const valuesOf = (field: string) =>
    chosen[field]?.length ? chosen[field].map(({ value }) => value) : undefined
  // Without a range both limits stay undefined, while an open end within a range is null.
  const clicks = chosen.clicks?.[0]?.range
  return {
    start_date,
    end_date,
    site_ids: valuesOf('site_ids'),
    brand_id: valuesOf('brand_id'),
    reason: valuesOf('reason'),
    click_nums_min: clicks && bound(clicks[0]),
    click_nums_max: clicks && bound(clicks[1]),
    url,
    sortField: sort && sortFields[sort.key],
    sortType: sort?.order.toUpperCase(),
  }
}
/**
 * Derived from the function, so a field added there reaches the request's type by itself.
 */
export type BrokenFields = ReturnType<typeof brokenFields>
