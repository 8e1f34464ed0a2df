export interface BarChartRow {
  name?: string | null
  value?: number | string
  image?: string
  subtitle?: string
  /** The creator is a partner here too, and can be opened. */
  qxJoined?: boolean
}

const MOST = 10
const valueOf = (row?: BarChartRow) => Number(row?.value) || 0

/** The leading rows with their values now and before, and the share of the track that each takes, in percent. */
export function ranking<Row extends BarChartRow>(rows: Row[], compared: BarChartRow[]) {
  const leading = rows
    .filter((row) => row?.name != null)
    .sort((one, other) => valueOf(other) - valueOf(one))
    .slice(0, MOST)
    .map((row) => ({
      row,
      now: valueOf(row),
      before: valueOf(compared.findLast(({ name }) => name === row.name)),
    }))
  const scale = Math.max(0, ...leading.map(({ now, before }) => now + before)) || 1
  const share = (value: number) => (100 * Math.max(0, value)) / scale
  return leading.map((bar) => ({ ...bar, shares: [share(bar.now), share(bar.before)] }))
}
