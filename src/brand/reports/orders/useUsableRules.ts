/*
 * Asks which rules fit a channel, a time and perhaps a SKU whenever the query changes, and offers
 * them with the basic rule first. An incomplete query asks nothing.
 */
import { computed, watch } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import { rateText } from '@/shared/commission/rule'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'
import { type RuleQuery, listUsableRules } from './orders.api'

/** The rules that may price a channel's sale at a time, as options. Those of another question are never offered. */
export function useUsableRules(query: () => RuleQuery) {
  const { symbol } = useBrandGlobal()
  const { data, load } = useLoad(listUsableRules)
  const canAsk = () => Boolean(query().medium_id && query().trans_time)

  // Watched as text, so a new object with the same values doesn't ask again.
  watch(
    () => JSON.stringify(query()),
    async () => {
      // Emptied before asking, so the former query's rules are gone while the new ones load.
      data.value = undefined
      const answer = canAsk() ? await load(query()) : undefined
      if (answer && !answer.ok) sayFailure(answer)
    },
    { immediate: true },
  )

  return computed(() => {
    // Asked again here, since a query that has just become incomplete may be read before the
    // watcher has emptied `data`.
    const { basic, special = [] } = (canAsk() && data.value) || {}
    return [...(basic ? [basic] : []), ...special].map((rule) => ({
      value: String(rule.id),
      name: rule.name,
      rate: rateText(rule, symbol.value),
    }))
  })
}
