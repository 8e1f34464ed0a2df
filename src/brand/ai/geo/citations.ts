/*
 * Works out what the tab of citations shows: rows with their shares, the part of the brand's own
 * domains, the slices of the ring and the top five domains. The rows come from `domains_detail`,
 * or from `top_domains` when there are no details. The slices come from the report's own source
 * types, or else from sums over those rows.
 */
import { sumBy } from 'es-toolkit'
import { numberOf } from '../report/figures'
import { sourceTypeLabel } from './formats'
import type { DomainRow, Figure, GeoCitationsSection, SourceCount } from './records'

const countOf = (row: DomainRow) => numberOf(row.citation_count)

function sourceCounts(
  { source_types }: GeoCitationsSection,
  rows: DomainRow[],
): [name: string, count: number][] {
  const count = (entry: Figure | SourceCount) =>
    numberOf(
      entry && typeof entry === 'object' ? (entry.citation_count ?? entry.count ?? entry.value) : entry,
    )
  // An empty list falls through to the sums below, while an empty object returns no counts at all.
  if (Array.isArray(source_types)) {
    if (source_types.length)
      return source_types.map((entry) => [
        sourceTypeLabel(entry.source_type || entry.type || entry.name),
        count(entry),
      ])
  } else if (source_types) {
    return Object.entries(source_types).map(([code, entry]) => [sourceTypeLabel(code), count(entry)])
  }
  // Types with the same label add up, and rows without a type are left out.
  const sums = new Map<string, number>()
  for (const row of rows.filter(({ source_type }) => source_type)) {
    const name = sourceTypeLabel(row.source_type)
    sums.set(name, (sums.get(name) ?? 0) + countOf(row))
  }
  return [...sums]
}

/** All that the tab shows. Older reports have no details of their domains. */
export function readCitations(section: GeoCitationsSection = {}) {
  const total = numberOf(section.total_citation_count)
  const details = section.domains_detail ?? []
  const hasDetail = details.length > 0
  // Undefined, not 0, when no share can be worked out, so that a row can fall back on the
  // percentage sent with it. 2 of 8 give 25.
  const shareOf = (count: number) => (hasDetail && total > 0 ? (count / total) * 100 : undefined)

  const rows = (hasDetail ? details : (section.top_domains ?? [])).map((row): DomainRow => ({
    ...row,
    citation_share_percentage: hasDetail
      ? (shareOf(countOf(row)) ?? row.citation_percentage ?? 0)
      : (row.citation_share_percentage ?? row.citation_percentage),
  }))
  const owned = sumBy(
    details.filter(({ source_type }) => source_type === 'owned'),
    countOf,
  )
  // Zero counts go first, so `ring` is above 0 wherever a slice is divided by it. Shares are parts
  // of the ring and not of `total`: 1 and 2 give 33.33 and 66.67.
  const counts = sourceCounts(section, rows).filter(([, value]) => value > 0)
  const ring = sumBy(counts, ([, value]) => value)

  return {
    hasDetail,
    rows,
    owned,
    ownedShare: shareOf(owned),
    slices: counts.map(([name, value]) => ({
      name,
      value,
      share: Number(((value / ring) * 100).toFixed(2)),
    })),
    topDomains: rows
      .map((row) => ({ domain: row.domain ?? '', count: countOf(row) }))
      .filter(({ domain, count }) => domain && count > 0)
      .sort((one, other) => other.count - one.count)
      .slice(0, 5),
  }
}
