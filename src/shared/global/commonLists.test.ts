import { expect, it } from 'vitest'
import { categoryTree, currenciesToPick } from './commonLists'

const flat = [
  { id: 1, pid: '', name: '家居', en_name: 'Home' },
  { id: 2, pid: '1', name: '' },
]
const nested = [{ id: 1, name: '家居', en_title: 'Home', children: [{ id: 2, name: '' }] }]

it.each([{ unified_categories: flat }, { unified_categories: nested }, { categories_tree: nested }])(
  'finds the same named categories in %j',
  (config) =>
    expect(categoryTree(config)).toMatchObject([{ en_title: 'Home', children: [{ id: 2, en_title: '2' }] }]),
)

const currencies = [
  { id: 1, simple_name: 'USD' },
  { id: 9, simple_name: 'MIX' },
]

it.each([
  [undefined, [1]],
  [1, [1]],
  ['9', [1, 9]],
  ['MIX', [1, 9]],
])('a picker that stands on %j has the currencies %j', (present, ids) =>
  expect(currenciesToPick(currencies, present).map(({ id }) => id)).toEqual(ids),
)
