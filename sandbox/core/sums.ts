/** Half a cent goes up, in whatever order a sum was added. */
export const toCents = (value: number) => Math.round(value * 100 + 1e-6) / 100

/** The sum of one field, without the crumbs that adding cents leaves. */
export const sum = <Key extends string>(rows: readonly Record<Key, number>[], key: Key) =>
  toCents(rows.reduce((total, row) => total + row[key], 0))

/** The sums for each value of a field, such as its day. */
export function sumBy<Row, Key extends keyof Row>(
  rows: readonly Row[],
  key: Key,
  value: (row: Row) => number,
) {
  const sums = new Map<Row[Key], number>()
  for (const row of rows) sums.set(row[key], toCents((sums.get(row[key]) ?? 0) + value(row)))
  return sums
}

/** The texts of all days from the first to the last. */
export function daysBetween(from: string, to: string) {
  const count = Math.round((Date.parse(to) - Date.parse(from)) / 86_400_000) + 1
  return Array.from({ length: Math.max(0, count) }, (_, place) =>
    new Date(Date.parse(from) + place * 86_400_000).toISOString().slice(0, 10),
  )
}
