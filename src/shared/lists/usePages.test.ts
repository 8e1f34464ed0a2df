/*
 * Runs `usePages` against a small list in memory that can shrink, be searched or refuse.
 * `partners` records each request as keyword and page number, so the tests can tell what was asked
 * as well as what was shown.
 */
import { expect, it } from 'vitest'
import { done, failed } from '@/core/answer'
import { usePages } from './usePages'

/** Seven partners, some of whom may leave. */
function partners() {
  let all = [1, 2, 3, 4, 5, 6, 7]
  let word = 'a'
  const asked: string[] = []
  const pages = usePages(
    async ({ page_num, page_size, keyword }: { page_num: number; page_size: number; keyword: string }) => {
      asked.push(`${keyword}${page_num}`)
      if (keyword === 'bad') return failed('refused', 'No such word')
      const data = all.slice((page_num - 1) * page_size, page_num * page_size)
      // The total goes out as text, so the tests also cover its conversion to a number.
      return done({ data, total_size: String(all.length) })
    },
    () => ({ keyword: word }),
    { page_size: 3 },
  )
  return {
    pages,
    asked,
    // The word changes before the turn, because the filter is read anew at each load.
    search: (next: string) => {
      word = next
      return pages.turnTo(1)
    },
    keep: (count: number) => void (all = all.slice(0, count)),
  }
}

it('turns pages, and asks for what is wanted by then', async () => {
  const { pages, asked, search } = partners()
  await pages.load()
  await pages.pager.onPageNumChange(3)
  expect([pages.rows.value, pages.total.value]).toEqual([[7], 7])
  // Page 2 with 4 to a page begins at the fifth partner.
  await pages.pager.onShowSizeChange(2, 4)
  expect(pages.rows.value).toEqual([5, 6, 7])
  await search('b')
  expect(asked).toEqual(['a1', 'a3', 'a2', 'b1'])
})

it('goes back to the last page there is, and has no pages when the list did not come', async () => {
  const { pages, search, keep } = partners()
  await pages.turnTo(3)
  keep(4)
  // Page 3 is now empty: 4 partners at 3 a page make 2 pages, so `load` asks again for page 2.
  await pages.load()
  expect([pages.pager.current, pages.rows.value]).toEqual([2, [4]])
  await search('bad')
  expect([pages.total.value, pages.list.failure.value?.message]).toEqual([0, 'No such word'])
})
