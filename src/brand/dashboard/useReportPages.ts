/*
 * Builds page requests for two reports from the query that the caller passes. The one for
 * performance also carries the m_id of the current brand's merchant.
 */
import type { LocationQueryRaw } from 'vue-router'
import { useBrandStore } from '@/core/session/brandStore'
import { sameId } from '@/core/session/records'
import type { PageRequest } from '@/shared/global/brandPages'

const scope = 'view_reports_menu'

/** The reports, filtered to what was pressed on the dashboard. */
export function useReportPages() {
  const store = useBrandStore()
  // Looked up at each call, so it follows a change of brand; undefined when no merchant matches.
  const merchantId = () => store.merchants.find(({ id }) => sameId(id, store.brandId))?.m_id

  return {
    performance: (query: LocationQueryRaw): PageRequest => ({
      name: 'reports-performance',
      scope,
      query: { ...query, m_id: merchantId() },
    }),
    transactions: (query?: LocationQueryRaw): PageRequest => ({ name: 'reports-transaction', scope, query }),
  }
}
