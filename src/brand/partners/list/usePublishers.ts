/*
 * Keeps the reader's choices for a list of channels and turns them into requests. The tab is read
 * from the route, while the invite tab, keyword and filter are refs, and the function handed to
 * `usePartnerList` combines them all into query parameters. Setters change a ref first and then
 * ask the list to restart or turn to page 1. One watcher hands the current place on for a later
 * visit, another clears the search when the tab changes.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { keepCarried, readCarried } from '@/core/router/carried'
import { useBrandStore } from '@/core/session/brandStore'
import { type AppliedFilter, noFilter } from '../filter/applied'
import { listChannels } from '../partners.api'
import type { PartnerChannelRecord } from '../records'
import { type InviteTab, inviteTabs, tabOf } from './tabs'
import { usePartnerList } from './usePartnerList'

const byDate = (isOldestFirst: boolean) => ({
  sort_field: 'relationship_time',
  sort_type: isOldestFirst ? 'asc' : 'desc',
})

/** My Partners as the reader has it: tab, search, filter, order and page, all found again on the way back to it. */
export function usePublishers() {
  const route = useRoute()
  const { brandId } = useBrandStore()
  // What was carried counts only for the brand it was kept under. For another brand each key reads
  // as undefined, so the defaults below apply.
  const left = <T>(key: string) => (readCarried('brandId') === brandId ? readCarried<T>(key) : undefined)

  const tab = computed(() => tabOf(route.query.tab))
  const asked = inviteTabs.find((each) => each === route.params.inviteTab)
  // The carried tab wins over the one in the address, which counts only if `inviteTabs` has it;
  // otherwise it is 'await'.
  const inviteTab = ref(left<InviteTab>('inviteTab') ?? asked ?? 'await')
  const keyword = ref(left<string>('keyword') ?? '')
  const filter = shallowRef(
    (JSON.parse(left<string>('filter') ?? 'null') as AppliedFilter | null) ?? noFilter,
  )

  const publishers = usePartnerList(
    (query) => listChannels(query, tab.value === 'invited'),
    ({ id }: PartnerChannelRecord) => id,
    () => ({
      ...filter.value.query,
      keyword: keyword.value,
      list_type: tab.value === 'invited' ? inviteTab.value : tab.value,
    }),
    { page_num: left('page'), page_size: left('size') },
  )
  const { order, pager } = publishers
  const isOldestFirst = computed(() => order.value.sort_type === 'asc')
  // Set before the first `load()`, so that this request can already ask for the carried order.
  if (left('isOldestFirst')) order.value = byDate(true)
  void publishers.load()

  watch(
    () => ({
      brandId,
      inviteTab: inviteTab.value,
      keyword: keyword.value,
      filter: JSON.stringify(filter.value),
      isOldestFirst: isOldestFirst.value,
      page: pager.current,
      size: pager.pageSize,
    }),
    // Kept while another page is open, the list may still change.
    (place) => route.name === 'my_partners' && keepCarried(place),
  )

  watch(tab, () => {
    keyword.value = ''
    filter.value = noFilter
    publishers.restart()
  })

  return {
    ...publishers,
    tab,
    inviteTab,
    keyword,
    filter,
    isOldestFirst,
    // The page goes back to 1 because a narrower result may not reach the page that was open.
    applyFilter(applied: AppliedFilter) {
      filter.value = applied
      void publishers.turnTo(1)
    },
    changeInviteTab(name: InviteTab) {
      inviteTab.value = name
      publishers.restart()
    },
    search(word: string) {
      keyword.value = word
      void publishers.turnTo(1)
    },
    sortByDate: (isOldest: boolean) => publishers.sortBy(byDate(isOldest)),
  }
}
