/*
 * Holds the filter and the pages of a rate-card list, for whichever rows `request` fetches.
 * `usePages` gets the filter's part of the query through a callback, a watcher turns to page 1 on
 * a change, and `onPull` is given the reload.
 */
import { computed, reactive, watch } from 'vue'
import type { Answer } from '@/core/api'
import { onPull } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { usePages } from '@/shared/lists/usePages'
import type { ListQuery } from '../proposals.api'
import { t } from '../texts'

export interface ListFilter {
  keyword: string
  status: Id[]
  models: Id[]
}

/** The proposals or the tasks of rate cards. Every change of the filter begins at page 1. */
export function useCollabList<Row>(
  request: (query: ListQuery) => Promise<Answer<{ data: Row[]; total_size?: Id }>>,
  keyword = '',
) {
  const filter = reactive<ListFilter>({ keyword, status: [], models: [] })
  const pages = usePages(request, () => ({
    search_word: filter.keyword.trim(),
    collaboration_type: 'RateCard' as const,
    collaboration_models: filter.models,
    status: filter.status,
  }))
  // `immediate` makes the first request, so a caller needn't start the loading.
  watch(filter, () => pages.turnTo(1), { immediate: true })
  onPull(pages.load)

  /** Stands in the rows' place. */
  const noRows = computed(() => ({
    isNarrowed: Object.values(filter).some(({ length }) => length),
    title: t('RATE_CARD_NO_PROPOSALS'),
    text: t('RATE_CARD_NO_PROPOSALS_HINT'),
    from: 'cards' as const,
    // Emptied in place, since the watcher and the caller share this very object. The three writes
    // set off the watcher once.
    onClear: () => void Object.assign(filter, { keyword: '', status: [], models: [] }),
  }))
  return { ...pages, filter, noRows }
}
