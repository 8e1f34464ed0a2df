/*
 * Checks which payment models a merchant may use, by shop type and flags, and which typed rates
 * are refused.
 */
import { expect, it } from 'vitest'
import { modelsOf, rateFault } from './rule'

// An empty type matches each kind of shop, so with `cpc_open` set it keeps all five models.
it.each([
  [{ special_type: 'Amazon_VC', cpc_open: 1 }, 'cps associate'],
  [{ special_type: 'walmart' }, 'cps walmart_associate'],
  [{ special_type: 'DTC', cpc_open: '0' }, 'cps cpi'],
  [{ special_type: 'SHOP', cpc_open: '1' }, 'cps cpi cpc'],
  [{ special_type: '', cpc_open: 1 }, 'cps cpi cpc associate walmart_associate'],
  [{ special_type: 'AMAZON', is_bw: true }, 'cps'],
])('a merchant %j pays by %s', (merchant, all) => expect(modelsOf(merchant).join(' ')).toBe(all))

it.each(['', '5.', '.5', '1,000', '-5', '1e3', ' 5'])('"%s" is no rate', (rate) =>
  expect(rateFault(rate, 'ORIC')).toBe('format'),
)

// Both bounds are included: 10 passes a floor of 10, and 100 passes too. `ORIC` skips them, so 250
// is accepted.
it.each([
  ['0', '%', 0, undefined],
  ['100', '%', 0, undefined],
  ['100.5', '%', 0, 'range'],
  ['9.99', '%', 10, 'range'],
  ['10', '%', 10, undefined],
  ['250', 'ORIC', 10, undefined],
] as const)('%s %s over a floor of %d: %s', (rate, unit, floor, fault) =>
  expect(rateFault(rate, unit, floor)).toBe(fault),
)
