/*
 * Tries the order ticks, the commission cell and the check of amounts on a few small rows. The
 * ticks share one page of three orders: `mixed` has two pending SKU rows and a locked one, `bare`
 * has no SKU rows and is pending itself, and `locked` has nothing to tick.
 */
import { expect, it } from 'vitest'
import { useOrderSelection } from './orderSelection'
import type { BrandTransaction as Row } from './orders.api'
import { commissionCell, isSaleAmount } from './rows'

const sku = (id: number, status = 'new'): Row => ({ id_alias: `sku-${id}`, status })
const mixed: Row = { id_alias: 'a', status: 'mixed', sku_list: [sku(1), sku(2), sku(3, 'effective')] }
const bare: Row = { id_alias: 'b', status: 'new', sku_list: [] }
const locked: Row = { id_alias: 'c', status: 'effective', sku_list: [sku(4, 'effective')] }
/**
 * Made anew for each case, since presses change it. The page has 3 pending rows; 120 is the number
 * over all pages.
 */
const selection = () =>
  useOrderSelection(
    () => [mixed, bare, locked],
    () => 120,
  )

// In the second case a row is taken back after its order was pressed, so `a` is no longer named.
// The third reaches the whole order row by row, and in the last the press on `locked` does
// nothing.
it.each([
  [[mixed], 2, ['a', 'sku-1', 'sku-2']],
  [[mixed, sku(1)], 1, ['sku-2']],
  [[sku(1), sku(2)], 2, ['a', 'sku-1', 'sku-2']],
  [[bare, locked], 1, ['b']],
])('presses %# tick their pending rows', (pressed, count, keys) => {
  const ticks = selection()
  pressed.forEach((row) => ticks.toggle(row))
  expect([ticks.count.value, ticks.keys()]).toEqual([count, keys])
})

it('counts all pages less the exceptions, which outlast a page turn', () => {
  const ticks = selection()
  ticks.allPages.value = true
  // One exception leaves 120 - 1 = 119, and the page turn must not forget it.
  ticks.toggle(sku(1))
  ticks.turnPage()
  expect([ticks.count.value, ticks.exceptions(), ticks.isPartly(mixed)]).toEqual([119, ['a', 'sku-1'], true])
})

const comm_adj = {
  original_norm_id: 7,
  original_aff_ba: '5.50',
  original_aff_ba_unit: '$',
  aff_ba: '10.00',
  aff_ba_unit: '%',
}

// A coupon goes before an adjustment, as the first case has both. In the second, the adjustment
// comes from the only SKU row, `Number` shortens "5.50" to 5.5, and the missing percentage counts
// as 0.
it.each<[Partial<Row>, object]>([
  [{ tracking_coupon_id: 15, comm_adj }, { text: 'C15' }],
  [{ sku_list: [{ ...sku(1), comm_adj }] }, { text: '7', rule: 7, notes: ['$5.5 → 10%', 'Decrease of 0%'] }],
  [{ norm_id: 3, norm_display: 'Mix' }, { text: 'Mix' }],
  [
    { norm_id: 3, norm_display: '8%', norm_type: 'associate_acc' },
    { text: '3 (8%) ACC', rule: 3 },
  ],
  [{}, { text: '-' }],
])('the commission of %o', (row, cell) => {
  expect(commissionCell({ ...bare, ...row })).toEqual(cell)
})

// "0" is a decimal but no amount; "12abc" and "1e3" fail because the whole text has to match.
it('takes only whole decimals as amounts', () => {
  expect(['1,200', '12abc', '0', '', '1e3', '-5', '12.50'].filter(isSaleAmount)).toEqual(['-5', '12.50'])
})
