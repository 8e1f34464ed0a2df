/*
 * Names the metrics with their label and kind, and writes their values as text. The kind in the
 * table decides the format: `metricColumn` passes it to `figureText`, which settles missing and
 * non-numeric values before it formats a number. The key type is derived from the table, so a new
 * entry there widens the type as well.
 */
import { type Amount, formatMoney, toThousandsAndFixed2 } from '@/core/format'
import { t } from './texts'

export const accMetrics = {
  sales: { label: 'ACC_V3_KEY6', kind: 'money' },
  orders: { label: 'ACC_V3_KEY7', kind: 'count' },
  spend: { label: 'ACC_V3_KEY8', kind: 'money' },
  premium_support_fee: { label: 'ACC_V3_KEY9', kind: 'money' },
  revenue: { label: 'ACC_V3_KEY10', kind: 'money' },
  roi: { label: 'ACC_V3_KEY11', kind: 'percent' },
  clicks: { label: 'CLICKS', kind: 'count' },
  promoted_asins: { label: 'ACC_V3_KEY23', kind: 'count' },
  creators: { label: 'ACC_V3_KEY29', kind: 'count' },
  conversion_rate: { label: 'ACC_V3_KEY32', kind: 'percent' },
} as const

export type AccMetricKey = keyof typeof accMetrics
type Kind = (typeof accMetrics)[AccMetricKey]['kind']

export const MISSING = '—'
export const isMissing = (value: unknown) => value == null || value === ''
export const metricLabel = (key: AccMetricKey) => t(accMetrics[key].label)

/** Money is in dollars, whatever the account's currency. What is no number stays as it came. */
export function figureText(value: Amount, kind: Kind = 'count') {
  // This has to come before `Number`, which turns both null and an empty string into 0 and would
  // show a missing figure as a real zero.
  if (isMissing(value)) return MISSING
  const number = Number(value)
  // Text such as `n/a` or an already grouped `1,200` is not a number to `Number`, so it is shown
  // unchanged.
  if (Number.isNaN(number)) return String(value)
  // A percentage arrives already scaled: 3.456 is written as `3.456%` and is not multiplied by
  // 100.
  return kind === 'money'
    ? formatMoney(number, '$')
    : `${toThousandsAndFixed2(number, true)}${kind === 'percent' ? '%' : ''}`
}

export const metricColumn = <Key extends AccMetricKey>(key: Key, label = metricLabel(key)) => ({
  key,
  label,
  kind: 'number' as const,
  // The row needs to carry only this one metric, and may lack it: an absent figure is written as
  // the dash.
  text: (row: Partial<Record<Key, Amount>>) => figureText(row[key], accMetrics[key].kind),
})
