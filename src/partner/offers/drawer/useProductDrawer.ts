import { computed, shallowRef, watch } from 'vue'
import { type LocationQueryRaw, useRoute, useRouter } from 'vue-router'
import { type Answer, useLoad } from '@/core/api'
import { $bus } from '@/core/bus'
import { type Id, sameId } from '@/core/session/records'
import { getLinkChannels } from '../channels.api'
import { useHearts } from '../favorites'
import type { Product } from '../records'
import type { Standing } from '../standing'
import { type ProductDrawerQuery, Step, entryStep, productAsked, withoutDrawer } from './steps'

export interface ProductDetail {
  product: Product
  apply_style: Id
}

/** What differs between the sources of products. */
export interface ProductSource<Detail> {
  load: (id: Id, proposalId?: Id) => Promise<Answer<Detail>>
  standing: (detail: Detail, m_id: Id) => Standing
  /** Whether links can be made for the product at all. */
  hasLinks: (detail: Detail) => boolean
  /** The product is read anew on the way to its links. */
  asksAgainForLinks?: boolean
}

export function useProductDrawer<Detail extends ProductDetail>(source: ProductSource<Detail>) {
  const route = useRoute()
  const router = useRouter()

  // A page that is kept while another is shown must not take that one's id for a product's.
  const page = route.name
  const id = computed(() =>
    route.name === page ? productAsked(route.query as ProductDrawerQuery) : undefined,
  )

  /** Stays as it was while the drawer slides out. */
  const query = shallowRef<ProductDrawerQuery>({})
  watch(
    () => route.query,
    (now) => id.value && (query.value = now as ProductDrawerQuery),
    { immediate: true },
  )
  const step = computed(() => Number(query.value.step))
  const change = (more: LocationQueryRaw) => void router.replace({ query: { ...route.query, ...more } })

  const detail = useLoad(source.load)
  useHearts(() => (detail.data.value ? [detail.data.value.product] : []))
  watch(
    id,
    (asked) => {
      if (!asked) return
      detail.data.value = detail.failure.value = undefined
      void detail.load(asked, query.value.proposal_id)
    },
    { immediate: true },
  )
  watch([detail.data, query], () => {
    const shown = detail.data.value
    if (id.value && shown && !query.value.step) change(entryStep(shown.apply_style, query.value))
  })

  const mId = computed(() => detail.data.value?.product.m_id ?? query.value.m_id ?? '')
  const standing = computed(() => detail.data.value && source.standing(detail.data.value, mId.value))
  const hasLinks = computed(() => Boolean(detail.data.value && source.hasLinks(detail.data.value)))

  // A brand's channels serve all its products. An address that says "link" has them load with the product.
  const channels = useLoad(getLinkChannels)
  let channelsOf: Id | undefined
  watch(
    () => id.value && (standing.value?.isJoined ?? query.value.type === 'link') && mId.value,
    (brand) => {
      if (!brand || (sameId(brand, channelsOf) && !channels.failure.value)) return
      channelsOf = brand
      channels.data.value = channels.failure.value = undefined
      void channels.load(brand)
    },
    { immediate: true },
  )

  const close = () => void router.replace({ query: withoutDrawer(route.query) })

  return {
    id,
    query,
    step,
    detail,
    mId,
    standing,
    hasLinks,
    channels,
    close,
    goTo: (next: number) => change(next === Step.apply ? { type: 'join', step: next } : { step: next }),
    applied() {
      channelsOf = undefined
      close()
      $bus.emit('product-refresh')
    },
  }
}
