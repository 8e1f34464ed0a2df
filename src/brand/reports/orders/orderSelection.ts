/*
 * Keeps the ticks of a table in which orders and their SKU rows are ticked together. Only pending
 * rows are given to `useSelection`, by their `id_alias`; whether an order is ticked is worked out
 * from the rows under it and not stored. `keys` and `exceptions` turn the ticks into the ids that
 * a batch sends.
 */
import { uniq } from 'es-toolkit'
import { computed } from 'vue'
import { useSelection } from '@/shared/lists/selection'
import type { BrandTransaction as Row } from './orders.api'
import { canOrderAct, partsOf } from './rows'

/** What is ticked are pending SKU rows, and pending orders without any; an order's tick stands for its rows. */
export function useOrderSelection(orders: () => Row[], pendingCount: () => number) {
  // An order without SKU rows is its own only part. A mixed order with two new rows and a locked
  // one gives the two.
  const pendingIn = (row: Row) => (canOrderAct(row) ? partsOf(row).filter(canOrderAct) : [])
  const parts = computed(() =>
    orders().flatMap((order) =>
      pendingIn(order).map(({ id_alias }) => ({ key: id_alias, order: order.id_alias })),
    ),
  )
  const byKey = computed(() => new Map(parts.value.map((part) => [part.key, part])))
  const selection = useSelection(
    () => parts.value,
    pendingCount,
    ({ key }) => key,
  )

  // Found by id, not by object, so a copy of a row works too; a row that isn't among the listed
  // orders gives nothing.
  const under = (row: Row) => pendingIn(row).flatMap(({ id_alias }) => byKey.value.get(id_alias) ?? [])
  const pickedIn = (row: Row) => under(row).filter(selection.isPicked).length
  // Without the first test, a row with nothing pending would count as ticked, 0 of 0.
  const isPicked = (row: Row) => pickedIn(row) > 0 && pickedIn(row) === under(row).length

  function endIfEmpty() {
    if (selection.count.value <= 0) selection.clear()
  }

  return {
    allPages: selection.allPages,
    count: selection.count,
    isWhole: selection.isWhole,
    clear: selection.clear,
    turnPage: selection.turnPage,
    ofChildren: true,
    canPick: canOrderAct,
    isPicked,
    // Measured against all parts, locked ones too: with both pending rows of three ticked, the
    // order is picked and partly picked at once.
    isPartly: (row: Row) => pickedIn(row) > 0 && pickedIn(row) < partsOf(row).length,
    toggle(row: Row) {
      // Read once before the loop, as each toggle can change the answer. A half-ticked order
      // counts as off, so a press ticks the rest; only a fully ticked one is emptied.
      const wasOn = isPicked(row)
      for (const part of under(row)) if (selection.isPicked(part) === wasOn) selection.toggle(part)
      endIfEmpty()
    },
    togglePage() {
      selection.togglePage()
      endIfEmpty()
    },
    /** An order is named only with all its pending rows. */
    keys: () =>
      uniq(
        orders().flatMap((order) =>
          [order, ...partsOf(order)].filter(isPicked).map(({ id_alias }) => id_alias),
        ),
      ),
    // Names the order beside the row: taking `sku-1` out of `a` gives `['a', 'sku-1']`. For an
    // order without SKU rows both ids are the same, and `uniq` leaves one.
    exceptions: () => uniq(selection.excepted.value.flatMap(({ key, order }) => [order, key])),
  }
}
