/*
 * Loads a publisher's record and lets it grow: opening a tab asks for that tab's data and merges
 * the answer into the same record. `fetchDetail` runs at the start and again on both refresh
 * events; it settles which tab is open, then has `loadTabData` fetch for it. The tab's ref belongs
 * to the caller, who sees it changed from here.
 */
import { type Ref, computed, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import { onBus } from '@/core/bus'
import { readCarried } from '@/core/router/carried'
import type { Id } from '@/core/session/records'
import { withFollow } from '../actions/follow'
import { getChannel } from '../partners.api'
import type { PartnerChannelRecord } from '../records'
import { tabsOf } from './tabs'

/** A publisher's record, and its tabs, each of which adds to the record once it is opened. */
export function usePublisher(id: Id, tab: Ref<string>) {
  const route = useRoute()
  const detail = useLoad(getChannel)
  const partner = detail.data

  const tabs = computed(() => (partner.value ? tabsOf(partner.value) : []))
  const active = computed(() => tabs.value.find(({ key }) => key === tab.value))

  const requested = new Set<string>()
  const isTabLoading = ref(false)
  async function loadTabData() {
    const { key, load } = active.value ?? {}
    if (!key || !load || requested.has(key)) return
    // Marked before the request goes out, because `fetchDetail` and the watcher on `active` can
    // both call for the same tab; the second call then returns at once. A failed request stays
    // marked until the next refresh.
    requested.add(key)
    isTabLoading.value = true
    const answer = await load(id)
    isTabLoading.value = false
    if (answer.ok && answer.data && partner.value) partner.value = { ...partner.value, ...answer.data }
  }
  watch(active, loadTabData)

  /** The address may name a tab; one that the partner doesn't have gives way to the first. */
  async function fetchDetail() {
    const answer = await detail.load(id)
    if (!answer?.ok) return
    // A new record comes without what the tabs had added to the old one, so each of them has to be
    // free to ask again.
    requested.clear()
    const asked = route.query.tab ?? readCarried<string>('tab')
    const known = [asked, tab.value].find((name) => tabs.value.some(({ key }) => key === name))
    tab.value = String(known ?? tabs.value[0]?.key)
    await loadTabData()
  }
  void fetchDetail()

  onBus('refresh-partner-list', fetchDetail)
  onBus('native-pull-refresh', fetchDetail)
  onBus('fresh-follow', (news) => {
    if (partner.value) partner.value = withFollow<PartnerChannelRecord>(partner.value, news)
  })
  return { detail, tabs, active, isTabLoading }
}
