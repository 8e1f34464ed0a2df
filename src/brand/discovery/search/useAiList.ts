import { type PartnerQuery, usePartnerList } from '@/brand/partners'
import { type Answer, reading } from '@/core/api'
import { fetchAiRecommendList, loadAiPage } from '../ai/ai.api'
import { t } from '../ai/texts'
import { useAiSearch } from '../ai/useAiSearch'
import type { FoundPage } from '../discovery.api'
import { type Kind, idIn } from '../kinds'
import { collectFilterParams, collectSearchFilter } from './fields'

/** What AI mode lists: the picks, then a search's result. The server filters, sorts and pages the keys held here. */
export function useAiList<Row extends { score?: unknown }>(
  kind: Kind<Row>,
  panel: () => PartnerQuery,
  order: () => PartnerQuery,
) {
  let aiSearchItems: unknown[] = []
  /** The picks are shown whole until a page is turned. */
  let isPaged = false

  async function initAiRecommend() {
    return reading(await fetchAiRecommendList<Row>(kind.name), (picks) => {
      if (!isPaged) aiSearchItems = picks.map((row) => ({ [kind.key]: row[kind.key], score: row.score }))
      // Only the influencers' picks have a pager.
      return { data: picks, total_size: kind.name === 'influencer' ? picks.length : 0 }
    })
  }

  async function request(query: PartnerQuery): Promise<Answer<FoundPage<Row>>> {
    isPaged ||= query.page_num !== 1
    if (!isPaged) return initAiRecommend()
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
    found.list.data.value = { data: list, total_size: total }
    // The stream knows no order and only some filters, and both may have changed while it ran.
    if (Object.keys({ ...panel(), ...order() }).length) load()
  })

  /** During a search, and after one that found nothing, there is nothing to ask about. */
  function load(page = found.pager.current) {
    if (!ai.state.hasAiSearched || aiSearchItems.length) void found.turnTo(page)
  }

  function forget() {
    ai.abortAiSearch()
    found.forget()
    aiSearchItems = []
    isPaged = false
  }

  function ask(query: string) {
    forget()
    isPaged = true
    void ai.handleAiSearch(query, found.pager.pageSize, collectSearchFilter(kind.name, panel()))
  }

  return { ...ai, found, load, forget, ask }
}
