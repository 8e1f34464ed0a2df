/*
 * Checks both meanings of a selection's marks: the ticked rows, or the exceptions once all pages
 * are chosen.
 */
import { expect, test } from 'vitest'
import { ref } from 'vue'
import { useSelection } from './selection'

function twoPages() {
  const rows = ref<{ id: number | string }[]>([{ id: 1 }, { id: 2 }])
  const selection = useSelection(
    () => rows.value,
    () => 4,
    ({ id }) => id,
  )
  // The rows must change before `turnPage`, as a list would do it.
  function turnTo(...ids: (number | string)[]) {
    rows.value = ids.map((id) => ({ id }))
    selection.turnPage()
  }
  return { ...selection, turnTo }
}

test('ticks made one by one end with their page', () => {
  const { toggle, togglePage, count, isWhole, turnTo } = twoPages()
  toggle({ id: 1 })
  togglePage()
  expect([count.value, isWhole.value]).toEqual([2, true])
  turnTo(3, 4)
  expect(count.value).toBe(0)
})

test('what is unticked among all pages stays so on other pages and after a reload', () => {
  const { allPages, toggle, picked, excepted, count, turnTo } = twoPages()
  allPages.value = true
  toggle({ id: 1 })
  turnTo(3, 4)
  picked.value = [{ id: 4 }]
  // Picking only 4 unticks 3 as well, so the total of 4 less two exceptions leaves 2.
  expect([count.value, excepted.value]).toEqual([2, [{ id: 1 }, { id: 3 }]])
  // Keys are compared as text, so the exception made for the number 1 still holds for '1'.
  turnTo('1', '2')
  expect(picked.value).toEqual([{ id: '2' }])
})
