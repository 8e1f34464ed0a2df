/*
 * Checks the rules of the report tables without drawing one: how clicks on heads change the sort,
 * what an empty cell says, and which columns a choice leaves in which order.
 */
import { expect, test } from 'vitest'
import { type ColumnChoice, chosenColumns } from './columnChoice'
import { type Sort, type SortSteps, cellText, nextSort } from './table'

test.each<[SortSteps, string, string]>([
  [['desc', 'asc'], 'a a a b', 'a:desc a:asc a:desc b:desc'],
  [['desc', 'asc', 'none'], 'a a a a', 'a:desc a:asc - a:desc'],
  [['asc', 'desc', 'none'], 'a a b', 'a:asc a:desc b:asc'],
])('heads sort in the steps %j', (steps, clicks, expected) => {
  let sort: Sort | undefined
  // Each click starts from the sort the last one left. With two steps, the third click on `a`
  // gives place 2, and 2 % 2 is 0, so `desc` comes round again.
  const seen = clicks.split(' ').map((key) => (sort = nextSort(sort, key, steps)))
  expect(seen.map((one) => (one ? `${one.key}:${one.order}` : '-')).join(' ')).toBe(expected)
})

test('only what is missing is a dash', () => {
  const texts = [0, '', null, undefined].map((value) => cellText({ key: 'value', label: '' }, { value }))
  expect(texts).toEqual(['0', '-', '-', '-'])
})

// Hiding the fixed `name` has no effect, unknown keys are passed over, and a key listed twice
// counts once.
test.each<[ColumnChoice, string]>([
  [{}, 'name a b c'],
  [{ hidden: ['name', 'b', 'gone'] }, 'name a c'],
  [{ hidden: ['b'], showsAll: true }, 'name a b c'],
  [{ order: ['c', 'name', 'b', 'a'] }, 'name c b a'],
  [{ order: ['gone', 'c', 'c', 'a'] }, 'name c b a'],
])('the choice %j leaves %s', (choice, expected) => {
  const columns = [{ key: 'name', fixed: true }, { key: 'a' }, { key: 'b' }, { key: 'c' }]
  expect(chosenColumns(columns, choice).map(({ key }) => key)).toEqual(expected.split(' '))
})
