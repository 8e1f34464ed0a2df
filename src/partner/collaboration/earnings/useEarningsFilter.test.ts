/*
 * Checks that a text search and a menu writing the same field replace each other instead of adding
 * up.
 */
import { expect, it } from 'vitest'
import type { EarningsSource } from './earnings'
import { useEarningsFilter } from './useEarningsFilter'

it('of a search and a menu for the same field only the later one is shown and sent', () => {
  const origin = { field: 'proposal_id', options: 'proposals', title: 'Collaboration' }
  const { filter, first, searched, menus } = useEarningsFilter({ origin } as EarningsSource)
  first.value = { proposals: { 7: 'Linen' } }
  // Looked up afresh each time, since `menus` is computed and an earlier object would keep the old
  // `selected`.
  const menu = () => menus.value.find(({ title }) => title === origin.title)!

  menu().onSelected(menu().options)
  expect(filter.proposal_id).toBe('7')
  searched.value = '12'
  expect([filter.proposal_id, menu().selected]).toEqual(['12', []])
  menu().onSelected(menu().options)
  expect([filter.proposal_id, searched.value]).toEqual(['7', ''])
})
