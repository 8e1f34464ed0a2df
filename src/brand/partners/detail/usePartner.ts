import { type Ref, computed, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import { onBus } from '@/core/bus'
import { readCarried } from '@/core/router/carried'
import type { Id } from '@/core/session/records'
import type { PartnerSource } from './tabs'

/** A partner's record, and its tabs, each of which adds to the record once it is opened. */
export function usePartner<Partner extends object>(source: PartnerSource<Partner>, id: Id, tab: Ref<string>) {
  const route = useRoute()
  const detail = useLoad(source.load)
  const partner = detail.data

  const tabs = computed(() => source.tabs.filter(({ isShown }) => partner.value && isShown(partner.value)))
  const active = computed(() => tabs.value.find(({ key }) => key === tab.value))

  async function addFrom(request: PartnerSource<Partner>['loadMore']) {
    const answer = await request?.(id)
    if (answer?.ok && answer.data && partner.value) partner.value = { ...partner.value, ...answer.data }
  }

  const requested = new Set<string>()
  const isTabLoading = ref(false)
  async function loadTabData() {
    const { key, load } = active.value ?? {}
    if (!key || !load || requested.has(key)) return
    requested.add(key)
    isTabLoading.value = true
    await addFrom(load)
    isTabLoading.value = false
  }
  watch(active, loadTabData)

  /** The address may name a tab; one that the partner doesn't have gives way to the first. */
  async function fetchDetail() {
    const answer = await detail.load(id)
    if (!answer?.ok) return
    requested.clear()
    const asked = route.query.tab ?? readCarried<string>('tab')
    const known = [asked, tab.value].find((name) => tabs.value.some(({ key }) => key === name))
    tab.value = String(known ?? tabs.value[0]?.key)
    await Promise.all([loadTabData(), addFrom(source.loadMore)])
  }
  void fetchDetail()

  onBus('refresh-partner-list', fetchDetail)
  onBus('native-pull-refresh', fetchDetail)
  onBus('fresh-follow', (news) => {
    if (partner.value) partner.value = source.withFollow(partner.value, news)
  })
  return { detail, tabs, active, isTabLoading }
}
