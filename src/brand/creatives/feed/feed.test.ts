/*
 * Walks one selection through ticking, choosing all pages, turning a page and unticking, and reads
 * the resulting query after the steps; then checks how raw ranks become display lines.
 */
import { expect, it } from 'vitest'
import { nextTick, ref } from 'vue'
import { useProductChoice } from './choice'
import { rankLines } from './ranks'

it('names a selection over all pages by its filter and what was unticked', async () => {
  const shown = ref({ data: [{ id: 1 }, { id: 2 }], total: 3, filter: { keywords: 'bowl' } })
  const { selection, choiceOf } = useProductChoice(() => shown.value)
  selection.toggle({ id: 2 })
  expect(choiceOf()).toEqual({ keywords: 'bowl', ids: '2', all_page: 0 })

  // With all pages chosen the shown rows count as ticked, so toggling 1 unticks it and puts it in
  // except_ids.
  selection.allPages.value = true
  selection.toggle({ id: 1 })
  await nextTick()
  expect(choiceOf()).toEqual({ keywords: 'bowl', ids: '2', all_page: 1, except_ids: '1' })
  expect(choiceOf({ id: 1 })).toEqual({ keywords: 'bowl', ids: '1', all_page: 0 })

  selection.toggle({ id: 2 })
  shown.value.data = [{ id: 3 }]
  // What was unticked on the earlier page stays excepted, and row 3 of the new page starts out
  // ticked.
  selection.turnPage()
  expect(choiceOf()).toMatchObject({ ids: '3', except_ids: '1,2' })
  // Unticking 3 leaves none of the 3 products in total, which ends the choice of all pages.
  selection.togglePage()
  await nextTick()
  expect(selection.allPages.value).toBe(false)
})

it.each([
  [5, 12, '#5', 'up', '7'],
  ['12', '5', '#12', 'down', '7'],
  [4, 4, '#4', 'flat', ''],
  ['', 4, '-', 'flat', ''],
  [4, null, '#4', 'flat', ''],
  ['soon', 4, '-', 'flat', ''],
])('rank %s after %s', (now, prev_rank, rank, trend, change) => {
  expect(rankLines([{ rank: now, prev_rank }])).toEqual([{ name: '-', rank, trend, change }])
})

it('draws two ranks at most, and none of what is no list', () => {
  expect(rankLines([{}, {}, {}])).toHaveLength(2)
  expect(rankLines('' as never)).toEqual([])
})
