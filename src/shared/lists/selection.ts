import { unionBy } from 'es-toolkit'
import { computed, shallowRef } from 'vue'
import type { Id } from '@/core/session/records'

/** Rows ticked one by one; or, with `allPages`, all that the filter finds less those in `excepted`. */
export function useSelection<Row>(rows: () => Row[], total: () => number, idOf: (row: Row) => Id) {
  const isAllPages = shallowRef(false)
  /** The ticked rows or, over all pages, the unticked ones. */
  const marked = shallowRef<Row[]>([])
  const keyOf = (row: Row) => String(idOf(row))
  const marks = computed(() => new Set(marked.value.map(keyOf)))

  const isPicked = (row: Row) => marks.value.has(keyOf(row)) !== isAllPages.value
  const count = computed(() => (isAllPages.value ? total() - marked.value.length : marked.value.length))
  const isWhole = computed(() => rows().length > 0 && rows().every(isPicked))

  function tick(some: Row[], isOn: boolean) {
    const keys = new Set(some.map(keyOf))
    marked.value =
      isOn === isAllPages.value
        ? marked.value.filter((row) => !keys.has(keyOf(row)))
        : unionBy(marked.value, some, keyOf)
  }

  function setAllPages(isOn: boolean) {
    isAllPages.value = isOn
    marked.value = []
  }

  return {
    allPages: computed({ get: () => isAllPages.value, set: setAllPages }),
    /** The ticked rows at hand, as a table's model; over all pages, those of the page in sight. */
    picked: computed({
      get: () => (isAllPages.value ? rows().filter(isPicked) : marked.value),
      set(next) {
        tick(isAllPages.value ? rows() : marked.value, false)
        tick(next, true)
      },
    }),
    excepted: computed(() => (isAllPages.value ? marked.value : [])),
    count,
    /** Every row in sight is ticked. */
    isWhole,
    isPicked,
    toggle: (row: Row) => tick([row], !isPicked(row)),
    togglePage: () => tick(rows(), !isWhole.value),
    clear: () => setAllPages(false),
    /** Other rows are in sight: those ticked one by one are gone. */
    turnPage() {
      if (!isAllPages.value) marked.value = []
    },
  }
}

export type Selection<Row> = ReturnType<typeof useSelection<Row>>
