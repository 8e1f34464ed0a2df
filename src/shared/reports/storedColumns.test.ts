/*
 * Puts raw strings into `localStorage`, as an earlier visit would have left them, and checks which
 * column keys `useStoredColumns` and `chosenColumns` make of them together.
 */
import { expect, it } from 'vitest'
import { chosenColumns } from './columnChoice'
import { useStoredColumns } from './storedColumns'

const keys = { order: 'REPORTS_BRB_DRAGGABLE', hidden: 'CACHE_NO_DISPLAY_BRB' } as const
const columns = [{ key: 'name', fixed: true }, { key: 'clicks' }, { key: 'bonus' }, { key: 'sales' }]
const restored = () => chosenColumns(columns, useStoredColumns(keys).value).map(({ key }) => key)

// A column missing from the stored order keeps its own place: `bonus` is third in `columns`, so it
// stays third between `sales` and `clicks`.
it.each([
  [
    'whole columns',
    '[{"dataIndex":"sales","title":"销售额"},{"key":"clicks"}]',
    '[]',
    'name,sales,bonus,clicks',
  ],
  [
    'columns that are gone',
    '[{"dataIndex":"site_id"},{"key":"bonus"},{"key":"clicks"}]',
    '["x"]',
    'name,bonus,clicks,sales',
  ],
  ['hidden ones', '[]', '["name","bonus"]', 'name,clicks,sales'],
  ['nonsense', '[null,7,{}]', '{"broken', 'name,clicks,bonus,sales'],
])('restores from %s', (_, order, hidden, shown) => {
  localStorage.setItem(keys.order, order)
  localStorage.setItem(keys.hidden, hidden)
  expect(restored().join()).toBe(shown)
})

it('stores a change before the page can be left', () => {
  // Nothing is awaited before the second read, so this passes only while the watcher writes
  // synchronously.
  useStoredColumns(keys).value = { order: ['sales', 'bonus', 'clicks'], hidden: ['bonus'] }
  expect(restored()).toEqual(['name', 'sales', 'clicks'])
})
