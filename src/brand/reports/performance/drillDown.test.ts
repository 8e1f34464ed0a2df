/*
 * Pins down how a report row narrows the query for the transactions behind it. The table runs one
 * shared report through different groupings and compares the result with the query of the totals
 * plus what the row changes. A last case covers a report with neither days nor brands.
 */
import { expect, it } from 'vitest'
import { transactionQuery } from './drillDown'

/**
 * `partner_type` is filtered here but missing from `whole`, because the query has no entry for it.
 */
const shown = {
  start: 100,
  end: 200,
  merchantIds: [61842, 61843],
  filters: { partner_id: [7], partner_type: [1], status: ['paid'] },
}
const whole = {
  trans_time_start: '100',
  trans_time_end: '200',
  m_id: ['61842', '61843'],
  partner_id: ['7'],
  trans_status: ['paid'],
}

// An `undefined` expectation means the key is gone, since `toEqual` ignores undefined properties:
// a publisher row without an id must not fall back to the filter's partner 7. Id 0 has to survive
// as "0".
it.each([
  ['publisher', undefined, {}],
  ['publisher', { u_id: 9 }, { partner_id: ['9'] }],
  ['publisher', {}, { partner_id: undefined }],
  ['mid', { m_id: 61843 }, { m_id: ['61843'] }],
  ['mid', {}, { m_id: '' }],
  ['time', { start_date: 120, end_date: 130 }, { trans_time_start: '120', trans_time_end: '130' }],
  ['product', { sku_id: '' }, { trans_keywords: '-' }],
  ['channel', { site_id: 5 }, { partner_channel_id: ['5'] }],
  ['partner_group', { partner_group_id: 0 }, { partner_group: ['0'] }],
  ['custom_group', { custom_group_id: 0 }, { custom_group: ['0'] }],
  ['device', { group: 'iPhone' }, { trans_client_device: ['mobile'] }],
  ['device', { group: 'merchant_admin' }, { trans_client_device: ['pc'] }],
] as const)('by %s, the row %o narrows to %o', (grouping, row, narrowed) => {
  expect(transactionQuery(shown, grouping, row)).toEqual({ ...whole, ...narrowed })
})

// No row is given, so the grouping "time" adds nothing. The absent days leave no keys, while group
// 0 stays.
it('keeps the default group, and says that no brand is chosen', () => {
  const query = transactionQuery(
    { merchantIds: [], compareMode: 'mom', filters: { partner_group: [0] } },
    'time',
  )
  expect(query).toEqual({ m_id: '', compare_period: 'mom', partner_group: ['0'] })
})
