import { computed, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { keepCarried, readCarried } from '@/core/router/carried'
import { useBrandStore } from '@/core/session/brandStore'
import { listChannels } from '../partners.api'
import type { PartnerChannelRecord } from '../records'
import { type InviteTab, inviteTabs, tabOf } from './tabs'
import { usePartnerList } from './usePartnerList'

const byDate = (isOldestFirst: boolean) => ({
  sort_field: 'relationship_time',
  sort_type: isOldestFirst ? 'asc' : 'desc',
})

/** My Partners as the reader has it: tab, search, order and page, all found again on the way back to it. */
export function usePublishers() {
  const route = useRoute()
  const { brandId } = useBrandStore()
  const left = <T>(key: string) => (readCarried('brandId') === brandId ? readCarried<T>(key) : undefined)

  const tab = computed(() => tabOf(route.query.tab))
  const asked = inviteTabs.find((each) => each === route.params.inviteTab)
  const inviteTab = ref(left<InviteTab>('inviteTab') ?? asked ?? 'await')
  const keyword = ref(left<string>('keyword') ?? '')

  const publishers = usePartnerList(
    (query) => listChannels(query, tab.value === 'invited'),
    ({ id }: PartnerChannelRecord) => id,
    () => ({ keyword: keyword.value, list_type: tab.value === 'invited' ? inviteTab.value : tab.value }),
    { page_num: left('page'), page_size: left('size') },
  )
  const { order, pager } = publishers
  const isOldestFirst = computed(() => order.value.sort_type === 'asc')
  if (left('isOldestFirst')) order.value = byDate(true)
  void publishers.load()

  watch(
    () => ({
      brandId,
      inviteTab: inviteTab.value,
      keyword: keyword.value,
      isOldestFirst: isOldestFirst.value,
      page: pager.current,
      size: pager.pageSize,
    }),
    // Kept while another page is open, the list may still change.
    (place) => route.name === 'my_partners' && keepCarried(place),
  )

  watch(tab, () => {
    keyword.value = ''
    publishers.restart()
  })

  return {
    ...publishers,
    tab,
    inviteTab,
    keyword,
    isOldestFirst,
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
