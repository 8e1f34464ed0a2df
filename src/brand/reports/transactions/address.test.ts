/*
 * Checks the way from an address query to request parameters by running chosenBy and requestOf
 * together, with 5 as the own brand.
 */
import { expect, it } from 'vitest'
import type { LocationQuery } from 'vue-router'
import { chosenBy, requestOf } from './address'

it.each<[LocationQuery, object]>([
  [{ payment_id: '9' }, { payment_id: '9' }],
  [{ metric: 'sales', m_id: '' }, {}],
  [
    { m_id: '3, 7', custom_group: ['0'] },
    { m_id: ['3', '7'], custom_group: ['0'] },
  ],
  [
    { partner_group: '0,12', trans_comm_adj: ['1', '0'] },
    { partner_group: [0, 12], trans_comm_adj: '1' },
  ],
])('the address %o asks for %o', (query, request) => {
  // toEqual ignores keys whose value is undefined, so the time bounds that requestOf leaves
  // undefined need no mention here.
  expect(requestOf(chosenBy(query, 5))).toEqual(request)
})

it("asks for the brand's own last 30 days without a query", () => {
  expect(requestOf(chosenBy({}, 5))).toMatchObject({
    m_id: [5],
    trans_time_start: expect.any(Number) as number,
  })
})
