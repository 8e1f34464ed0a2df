import { type Ref, computed, nextTick, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/api'
import { onBus } from '@/core/bus'
import { readCarried } from '@/core/pages/carried'
import type { Id } from '@/core/session/records'
import type { PartnerSource } from './tabs'

/** A partner's record, and its tabs, each of which adds to the record once it is opened. */
export function usePartner<Partner extends object>(source: PartnerSource<Partner>, id: Id, tab: Ref<string>) {
  const route = useRoute()
  const detail = useLoad(source.load)
  const partner = detail.data

  const tabs = computed(() => source.tabs.filter(({ isShown }) => partner.value && isShown(partner.value)))
  const active = computed(() => tabs.value.find(({ key }) => key === tab.value))

  function adding(request: NonNullable<PartnerSource<Partner>['loadMore']>) {
    const addition = useLoad(request)
    watch(addition.data, (more) => {
      if (more && partner.value) partner.value = { ...partner.value, ...more }
    })
    return addition
  }
  const more = source.loadMore && adding(source.loadMore)
  const additions = new Map(source.tabs.flatMap(({ key, load }) => (load ? [[key, adding(load)]] : [])))

  const requested = new Set<string>()
  function loadTabData() {
    const { key = '' } = active.value ?? {}
    if (!requested.has(key)) void additions.get(key)?.load(id)
    requested.add(key)
  }
  watch(tab, loadTabData)

  /** For a tab that waits for no request. It is never busy: the page itself shows that the record loads. */
  const known = { ...detail, busy: ref(false) }
  /** What the open tab waits for: its own request, unless the record already holds what the tab draws. */
  const content = computed(() => {
    const { key = '', draws = [] } = active.value ?? {}
    const isKnown = draws.some((field) => Object.keys(partner.value?.[field] ?? {}).length)
    return (!isKnown && additions.get(key)) || known
  })

  /** The address may name a tab; one that the partner doesn't have gives way to the first. */
  async function fetchDetail() {
    const answer = await detail.load(id)
    if (!answer?.ok) return
    requested.clear()
    const asked = route.query.tab ?? readCarried<string>('tab')
    const offered = [asked, tab.value].find((name) => tabs.value.some(({ key }) => key === name))
    tab.value = String(offered ?? tabs.value[0]?.key)
    // The page's owner holds the tab, and hands it back with its next drawing.
    await nextTick()
    loadTabData()
    await more?.load(id)
  }
  void fetchDetail()

  onBus('refresh-partner-list', fetchDetail)
  onBus('native-pull-refresh', fetchDetail)
  onBus('fresh-follow', (news) => {
    if (partner.value) partner.value = source.withFollow(partner.value, news)
  })
  return { detail, tabs, active, content }
}
