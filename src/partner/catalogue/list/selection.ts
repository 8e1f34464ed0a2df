import { computed, ref, shallowRef } from 'vue'
import type { BrandQuery } from '../brands.api'
import type { BrandListItem } from '../records'

type Row = BrandListItem

const has = (rows: Row[], { id }: Row) => rows.some((row) => row.id === id)
const toggled = (rows: Row[], row: Row) =>
  has(rows, row) ? rows.filter(({ id }) => id !== row.id) : [...rows, row]
export const joined = (rows: Row[], key: 'id' | 'm_id') => rows.map((row) => row[key]).join(',')

/** Rows ticked on this page; or all that the filter finds, on every page, but those unticked. */
export function useSelection(rows: () => Row[], total: () => number) {
  const allPageCheck = ref(false)
  const nowpage = shallowRef<Row[]>([])
  const exceptChecked = shallowRef<Row[]>([])

  const isSelectAll = computed(() => allPageCheck.value || nowpage.value.length > 0)
  const count = computed(() =>
    allPageCheck.value ? total() - exceptChecked.value.length : nowpage.value.length,
  )
  const isWhole = computed(() =>
    allPageCheck.value ? !exceptChecked.value.length : nowpage.value.length === rows().length,
  )

  const isChecked = (row: Row) =>
    allPageCheck.value ? !has(exceptChecked.value, row) : has(nowpage.value, row)
  function toggle(row: Row) {
    if (allPageCheck.value) exceptChecked.value = toggled(exceptChecked.value, row)
    else nowpage.value = toggled(nowpage.value, row)
  }

  function setAllPages(isOn: boolean) {
    allPageCheck.value = isOn
    nowpage.value = exceptChecked.value = []
  }
  const clear = () => setAllPages(false)
  /** Other rows are in sight: those ticked one by one are gone. */
  const turnPage = () => void (nowpage.value = [])

  /** The tick for everything: completes what is ticked in part, and takes back what is ticked whole. */
  function toggleWhole() {
    if (isWhole.value && isSelectAll.value) clear()
    else if (allPageCheck.value) exceptChecked.value = []
    else nowpage.value = rows()
  }

  /** Tells the back end which brands a change is for. */
  const inAllPages = (filter: BrandQuery) => ({
    ...filter,
    is_all_page: 1,
    except_m_ids: joined(exceptChecked.value, 'm_id'),
  })

  return {
    allPageCheck,
    nowpage,
    isSelectAll,
    isWhole,
    count,
    isChecked,
    toggle,
    toggleWhole,
    setAllPages,
    turnPage,
    clear,
    inAllPages,
  }
}

export type Selection = ReturnType<typeof useSelection>
