/*
 * Holds what the transaction report is showing and keeps its list and figures in step. A change
 * comes from the screen through choose or from the address through useEntry; both replace chosen
 * and then call on the order list. The list's request records its parameters in listed and starts
 * the figures, so both cover the same choice. A change of metric reloads the figures alone.
 */
import { isEqual, pick } from 'es-toolkit'
import { computed, ref, shallowRef, watch } from 'vue'
import type { LocationQuery } from 'vue-router'
import { useLoad } from '@/core/api'
import type { Params } from '@/core/api/address'
import { useBrandStore } from '@/core/session/brandStore'
import { useOrderList } from '../orders/useOrderList'
import { useEntry } from '../useEntry'
import { type Chosen, chosenBy, requestOf } from './address'
import { selectedBrandTypes, transactionFilterDefinitions } from './definitions'
import { type TransactionMetric, fetchTransactionStats, listTransactions } from './transactions.api'

/** What the transaction report is asked for, and which change loads what. */
export function useTransactions() {
  const ownBrand = useBrandStore().accountDetails.merchant.m_id
  const chosen = shallowRef(chosenBy({}, ownBrand))
  const metric = ref<TransactionMetric>('transactions')
  const types = computed(() => selectedBrandTypes(chosen.value.merchantIds))

  let listed: Params | undefined
  const stats = useLoad(() =>
    fetchTransactionStats({ ...listed, dimension: metric.value, compare_period: chosen.value.compareMode }),
  )
  watch(metric, () => stats.load())

  const orders = useOrderList({
    request(params) {
      // Set before the figures load, since their request reads it.
      listed = params
      void stats.load()
      return listTransactions(params)
    },
    filter: () => requestOf(chosen.value),
    pageSize: 20,
    // address is declared further down, so this may run only after useEntry has returned.
    settled: () => address.rewrite(() => ({})),
  })

  /** A filter that the brands no longer offer would be sent unseen. */
  function offered(next: Chosen): Chosen {
    const keys = transactionFilterDefinitions(selectedBrandTypes(next.merchantIds)).map(({ key }) => key)
    return {
      ...next,
      filters: pick(
        next.filters,
        Object.keys(next.filters).filter((key) => keys.includes(key)),
      ),
    }
  }

  function choose(change: Partial<Chosen>) {
    const next = offered({ ...chosen.value, ...change })
    // Ends the matter when the watch below calls choose({}) and no filter fell away, for instance
    // because the types are a new array with the same content.
    if (isEqual(next, chosen.value)) return
    chosen.value = next
    orders.narrow()
  }
  // The types also depend on the store's brands, so they can change without a choice being made.
  watch(types, () => choose({}))

  let entered: LocationQuery = {}
  const address = useEntry((query, isBack) => {
    // A kept page is found as it was left, unless a link leads there anew.
    const isWayBack = Boolean((history.state as { forward?: string } | null)?.forward)
    // A return without a query keeps the page as it is; so does one by the back button, seen in
    // history.state.forward, if the query is the one last read. Any other return reads the address
    // anew.
    if (isBack && (!Object.keys(query).length || (isWayBack && isEqual(query, entered)))) return
    entered = query
    chosen.value = offered(chosenBy(query, ownBrand))
    orders.selection.clear()
    orders.restart()
  })
  address.arrive()

  return {
    chosen,
    choose,
    types,
    metric,
    stats,
    orders,
    definitions: computed(() => transactionFilterDefinitions(types.value, orders.pages.list.data.value)),
  }
}

export type Transactions = ReturnType<typeof useTransactions>
