import { omit } from 'es-toolkit'
import { type PartnerQuery, usePartnerList } from '@/brand/partners'
import { type Answer, reading } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { fetchAiRecommendList, loadAiPage } from '../ai/ai.api'
import { t } from '../ai/texts'
import { useAiSearch } from '../ai/useAiSearch'
import type { FoundPage } from '../discovery.api'
import { type Kind, idIn } from '../kinds'
import { collectFilterParams, collectSearchFilter } from './fields'

/**
 * The stream doesn't say for which of the account's brands it searches. With several, only the keys of its result
 * count: what the partners are to this brand comes from the request that filters them. Unknown counts as several.
 */
const hasOneBrand = () => useBrandStore().merchants.length === 1
const ofOneBrand = ['relationship_status', 'group_ids']

/** What AI mode lists: the picks, then a search's result. The server filters, sorts and pages the keys held here. */
export function useAiList<Row extends { score?: unknown }>(
  kind: Kind<Row>,
  panel: () => PartnerQuery,
  order: () => PartnerQuery,
) {
  let aiSearchItems: unknown[] = []

  async function request(query: PartnerQuery): Promise<Answer<FoundPage<Row>>> {
    // The picks come whole, so they have no pager.
    if (!ai.state.hasAiSearched)
      return reading(await fetchAiRecommendList<Row>(kind.name), (data) => ({ data, total_size: 0 }))
    const answer = await loadAiPage<Row>(kind.name, aiSearchItems, query)
    if (answer.outcome === 'unanswered') return { ...answer, message: t('AI_SEARCH_FAILED') }
    return reading(answer, (page) => ({ data: page?.list ?? [], total_size: page?.total ?? 0 }))
  }

  const found = usePartnerList<Row, FoundPage<Row>>(request, idIn(kind), (): PartnerQuery => ({
    ...collectFilterParams(kind.name, panel()),
    ...(ai.state.hasAiSearched && order()),
  }))

  const ai = useAiSearch<Row>(kind.name, ({ list = [], all_items = [], total = 0, page_size }) => {
    found.forget()
    aiSearchItems = all_items
    found.pager.pageSize = Number(page_size) || found.pager.pageSize
    const isOwn = hasOneBrand() || !all_items.length
    found.list.data.value = isOwn ? { data: list, total_size: total } : undefined
    // The stream knows no order and only some filters, and both may have changed while it ran.
    if (!isOwn || Object.keys({ ...panel(), ...order() }).length) load()
  })

  /** During a search, and after one that found nothing, there is nothing to ask about. */
  function load(page = found.pager.current) {
    if (!ai.state.hasAiSearched || aiSearchItems.length) void found.turnTo(page)
  }

  function forget() {
    ai.abortAiSearch()
    found.forget()
    aiSearchItems = []
  }

  function ask(query: string) {
    forget()
    const filter = collectSearchFilter(kind.name, panel())
    void ai.handleAiSearch(query, found.pager.pageSize, hasOneBrand() ? filter : omit(filter, ofOneBrand))
  }

  return { ...ai, found, load, forget, ask }
}
