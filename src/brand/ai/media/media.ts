/*
 * Gathers what the media insight pages share: loading that follows a reactive query, the access
 * check with the names in the address, the route to the article list and a percentage.
 */
import { computed, watch, watchEffect } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { type Answer, useLoad } from '@/core/api'
import { isSet } from '@/core/session/records'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'

/** A section's own data, asked for again whenever its question changes. */
export function useSection<Data, Query>(
  request: (query: Query) => Promise<Answer<Data>>,
  query: () => NoInfer<Query>,
) {
  const section = useLoad(request)
  // Being a getter, the query is tracked through whatever reactive values it reads; `immediate`
  // makes the first request.
  watch(query, (asked) => section.load(asked), { immediate: true })
  return section
}

/** Sends an account without media insights away, and reads whom the address names. */
export function useMediaPage() {
  const { accountDetails } = useBrandGlobal()
  const route = useRoute()
  const router = useRouter()
  const isAllowed = computed(() => isSet(accountDetails.value.has_cap))
  watchEffect(() => {
    // Until the merchant has an id, an unset `has_cap` proves nothing, so nobody is sent away yet.
    if (accountDetails.value.merchant.id && !isAllowed.value) void router.replace({ name: 'page404' })
  })
  // A repeated field arrives as an array, and its first value counts; an absent one gives an empty
  // text.
  const named = (field: string) => computed(() => [route.query[field]].flat()[0] ?? '')
  return { isAllowed, mediaName: named('media'), competitorName: named('competitor') }
}

export const articlesOf = (query: { media: string } | { competitor: string }) =>
  ({ name: 'ai_publisher_insight_articles', query }) as const

/**
 * An empty whole gives 0 instead of a division by zero; 1 of 3 gives 33.
 */
export const percentOf = (part: number, whole: number) => (whole > 0 ? Math.round((part / whole) * 100) : 0)
