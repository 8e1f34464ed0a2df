import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import type { Answer } from '@/core/api'
import { useInSight } from '@/core/inSight'
import type { Id } from '@/core/session/records'
import { keepCarried, readCarried } from '@/core/pages/carried'
import { useBrandStore } from '@/core/session/brandStore'
import type { Sort } from '@/shared/reports/table'
import { type AppliedFilter, noFilter } from '../filter/applied'
import type { PartnerPage, PartnerQuery } from '../partners.api'
import { type InviteTab, type ListTab, inviteTabs, tabOf } from './tabs'
import { usePartnerList } from './usePartnerList'

interface Kind<Row> {
  request: (query: PartnerQuery, areInvited: boolean) => Promise<Answer<PartnerPage<Row>>>
  idOf: (row: Row) => Id
  /** What the tab's date is sorted by. */
  dateField: (tab: ListTab) => string
}

/** My Partners as the reader has it: tab, search, filter, order and page, all found again on the way back to it. */
export function useMyPartners<Row>({ request, idOf, dateField }: Kind<Row>) {
  const route = useRoute()
  const { brandId } = useBrandStore()
  const left = <T>(key: string) => (readCarried('brandId') === brandId ? readCarried<T>(key) : undefined)

  const tab = computed(() => tabOf(route.query.tab))
  const asked = inviteTabs.find((each) => each === route.params.inviteTab)
  const inviteTab = ref(left<InviteTab>('inviteTab') ?? asked ?? 'await')
  const keyword = ref(left<string>('keyword') ?? '')
  const filter = shallowRef(
    (JSON.parse(left<string>('filter') ?? 'null') as AppliedFilter | null) ?? noFilter,
  )

  const byDate = (sort_type?: Sort['order']) =>
    sort_type ? { sort_field: dateField(tab.value), sort_type } : {}

  const partners = usePartnerList(
    (query) => request(query, tab.value === 'invited'),
    idOf,
    () => ({
      ...filter.value.query,
      keyword: keyword.value,
      list_type: tab.value === 'invited' ? inviteTab.value : tab.value,
    }),
    { page_num: left('page'), page_size: left('size') },
  )
  const { order, pager } = partners
  /** Until one was chosen, the server's own. */
  const dateOrder = computed(() => order.value.sort_type as Sort['order'] | undefined)
  order.value = byDate(left<Sort['order']>('dateOrder'))
  void partners.load()

  // Kept while another page is open, the list may still change.
  const isInSight = useInSight()
  watch(
    () =>
      isInSight.value && {
        brandId,
        inviteTab: inviteTab.value,
        keyword: keyword.value,
        filter: JSON.stringify(filter.value),
        dateOrder: dateOrder.value ?? '',
        page: pager.current,
        size: pager.pageSize,
      },
    (place) => place && keepCarried(place),
  )

  watch(tab, () => {
    keyword.value = ''
    filter.value = noFilter
    order.value = byDate(dateOrder.value)
    partners.restart()
  })

  return {
    ...partners,
    tab,
    inviteTab,
    keyword,
    filter,
    dateOrder,
    applyFilter(applied: AppliedFilter) {
      filter.value = applied
      void partners.turnTo(1)
    },
    changeInviteTab(name: InviteTab) {
      inviteTab.value = name
      partners.restart()
    },
    search(word: string) {
      keyword.value = word
      void partners.turnTo(1)
    },
    sortByDate: (chosen?: Sort['order']) => partners.sortBy(byDate(chosen)),
  }
}

export type MyPartners<Row> = ReturnType<typeof useMyPartners<Row>>
