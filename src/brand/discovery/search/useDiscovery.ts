import { omit, xor } from 'es-toolkit'
import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { type Choices, type FilterSection, toQuery, usePartnerList } from '@/brand/partners'
import { onBus, onPull } from '@/core/bus'
import { useForceLangDataReload } from '@/core/language/useForceLangDataReload'
import type { Found, FoundPage } from '../discovery.api'
import { type Kind, idIn } from '../kinds'
import { usePicks } from '../usePicks'
import { quickFields, searchFields, sortFields } from './fields'
import { useAiList } from './useAiList'

/** A search that finds fewer gets picks under it, and no more than so many. */
const FEW = 20

/** A discovery page's state. Each mode has a list of its own, so that no late answer can land in the other. */
export function useDiscovery<Row extends Found>(kind: Kind<Row>, sections: () => FilterSection[]) {
  const idOf = idIn(kind)
  const searchMode = ref<'normal' | 'ai'>('normal')
  const isAi = computed(() => searchMode.value === 'ai')
  const keyword = ref('')
  /** What stands in the keyword box. */
  const typed = ref('')
  const quickSearch = shallowRef<string[]>([])
  const choices = shallowRef<Choices>({})
  const panel = computed(() => toQuery(sections(), choices.value))
  const sort = ref('')
  const filterVisible = ref(false)

  const normal = usePartnerList<Row, FoundPage<Row>>(
    kind.search,
    idOf,
    () => ({
      keyword: keyword.value,
      ...searchFields(panel.value, quickSearch.value),
      ...sortFields(sort.value),
    }),
    { debounceMs: kind.debounceMs },
  )
  const ai = useAiList(
    kind,
    () => panel.value,
    () => sortFields(sort.value),
  )
  const shown = computed(() => (isAi.value ? ai.found : normal))

  const hasFew = computed(
    () => Boolean(normal.list.data.value) && !normal.list.failure.value && normal.pager.total < FEW,
  )
  const picks = usePicks(kind, (all) => {
    const listed = new Set(normal.rows.value.map((row) => String(idOf(row))))
    return hasFew.value ? all.filter((row) => !listed.has(String(idOf(row)))).slice(0, FEW) : []
  })
  watch(normal.list.busy, (isBusy) => {
    if (isBusy) picks.selection.clear()
    else if (hasFew.value) void picks.list.load(panel.value.campaign_status)
  })

  const ticked = computed(() =>
    [shown.value, picks].flatMap(({ rows, selection }) => rows.value.filter(selection.isPicked)),
  )
  const clearTicks = () => [shown.value, picks].forEach(({ selection }) => selection.clear())

  const load = (page = shown.value.pager.current) => (isAi.value ? ai.load(page) : void normal.turnTo(page))

  /** Begins anew, also in the mode that is shown. The order and the page size stay. */
  function handleModeChange(mode: 'normal' | 'ai', word = '') {
    searchMode.value = mode
    keyword.value = typed.value = word
    quickSearch.value = []
    choices.value = {}
    filterVisible.value = false
    normal.forget()
    ai.forget()
    load(1)
    if (isAi.value) void ai.fetchSearchHistory()
  }

  const route = useRoute()
  const page = route.name
  const followAddress = () =>
    handleModeChange(route.query.mode === 'ai' ? 'ai' : 'normal', String(route.query.quid ?? ''))
  followAddress()
  if (!isAi.value) void ai.fetchSearchHistory()
  // A notice or the chat may name somebody while the page is open or kept; the way back to it changes nothing.
  let named = route.query.quid
  watch(
    () => route.query,
    ({ quid }) => {
      if (route.name !== page || quid === named) return
      named = quid
      if (quid) followAddress()
    },
  )

  function handleFilters() {
    keyword.value = typed.value.trim()
    quickSearch.value = []
    load(1)
  }

  onBus('fresh-follow', (news) => shown.value.patch((row) => kind.withFollow(row, news)))
  onBus('refresh-discovery-list', () => {
    clearTicks()
    load()
  })
  onBus('refresh-partner-list', () => load())
  onPull(load)
  useForceLangDataReload(() => load(1))

  const isNarrowed = computed(() =>
    Boolean(keyword.value || quickSearch.value.length || Object.keys(panel.value).length),
  )

  return {
    searchMode,
    isAi,
    typed,
    quickSearch,
    choices,
    panel,
    sort,
    filterVisible,
    isNarrowed,
    shown,
    ai,
    picks,
    ticked,
    clearTicks,
    handleModeChange,
    handleFilters,
    handleFilterPanelApply(applied: Choices) {
      choices.value = { ...applied }
      handleFilters()
    },
    /** A tag takes the place of the panel's choice of its kind, for good. */
    handleQuickSearch(tag: string) {
      quickSearch.value = xor(quickSearch.value, [tag])
      if (quickFields[tag]) choices.value = omit(choices.value, [quickFields[tag]])
      load(1)
    },
    handleSort(order: string) {
      sort.value = order
      load(1)
    },
  }
}

export type Discovery<Row extends Found> = ReturnType<typeof useDiscovery<Row>>
