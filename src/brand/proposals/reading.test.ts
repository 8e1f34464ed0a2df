/*
 * Checks how stored records of cards and proposals are read into routes, search queries, merged
 * cards and table texts. Each case hands a plain object to the imported functions and compares the
 * result, so the tables below show which field wins when several are there.
 */
import { expect, it } from 'vitest'
import { commissionRange, mergeRateCardDetail } from './discovery/card'
import { discoveryQuery, restoreFilters } from './discovery/filters'
import { modelLines, shippingInfo, taskLines } from './cells'
import { partnerDetailRoute } from './pages'

// A channel id can stand for the publisher: of the channels 5 on instagram and 9 on "other", 9 is
// taken. For an influencer, partner_id 42 goes before channel_id 1. A publisher with just a uid
// has no page.
it.each([
  [{ partner_type: 'Publisher', site_id: 88 }, 'publisher_detail 88'],
  [
    { tasks: [{}, { platform: 'Website' }], deliverables: [{ platform: 'youtube', channel_id: 4 }] },
    'publisher_detail 4',
  ],
  [
    {
      deliverables: [
        { platform: 'instagram', channel_id: 5 },
        { platform: 'other', channel_id: 9 },
      ],
    },
    'publisher_detail 9',
  ],
  [{ partner_type: 'publisher', uid: 3 }, undefined],
  [{ partner_type: 'Influencer', partner_id: 42, channel_id: 1 }, 'influencer_detail 42'],
  [{ platforms: 'x' }, undefined],
])('the partner of %j', (record, page) => {
  const route = partnerDetailRoute(record)
  // Without a route this stays undefined, which is what the cases without a page expect.
  expect(route && `${route.name} ${route.params!.id}`).toBe(page)
})

// Stored values may be bare or wrapped in { value }. Blanks and null drop out of a list, but a
// price of 0 is kept. Of two partner types the first is asked for.
it.each([
  [
    { moreFilterValues: { platform: [{ value: 'tiktok' }, '', null, 'youtube'], price_min: 0 } },
    { platforms: 'tiktok,youtube', price_min: 0 },
  ],
  [
    { filter: { partner_type: ['Publisher', 'Influencer'] }, priceMax: 50, visitsMin: 9 },
    { partner_type: 'Publisher', price_max: 50, min_monthly_visits: 9 },
  ],
  ['nonsense', { search_word: '', platforms: '', price_min: null }],
])('asks again for the stored %j', (stored, query) => {
  const { keyword, filters } = restoreFilters(stored)
  expect(discoveryQuery(keyword, filters)).toMatchObject(query)
})

// An empty id or list gives way to the listed card, while 0 is an answer and replaces the 5.
it("keeps of the list's card what the answer leaves empty", () => {
  const listed = { id: 1, rate_card_id: 1, deliverables: [{ price: 5 }], cps_rate_min: 5, case_text: 'Old' }
  const answer = { id: '', rate_card_id: '', deliverables: [], cps_rate_min: 0, case_text: 'New' }
  expect(mergeRateCardDetail(answer, listed)).toEqual({ ...listed, cps_rate_min: 0, case_text: 'New' })
})

it('writes a range with one end as that end', () =>
  expect([{ cps_rate_min: 5 }, { cps_rate_min: 0, cps_rate_max: 8 }].map(commissionRange)).toEqual([
    '5%',
    '0% ~ 8%',
  ]))

// The flat fee comes first whatever the order of the models.
it("words a row's models, tasks and address", () => {
  expect(modelLines({ collaboration_models: ['CPAi', 'Flat Fee'], price: 1200 })).toEqual([
    'Flat Fee $1,200',
    'CPAi',
  ])
  // A cps_amount adds its own line even if the models don't name it, and "2.50" loses its last
  // zero.
  expect(modelLines({ collaboration_models: ['Flat Fee'], cps_amount: '2.50' })).toEqual([
    'Flat Fee',
    'CPS 2.5%',
  ])
  // The empty task gives no line, and a missing quantity counts as 1.
  expect(
    taskLines({
      tasks: [
        {},
        { deliverable: 'Deal', platform: 'Other', channel_name: 'Blog' },
        { platform: 'x', quantity: 2 },
      ],
    }),
  ).toEqual(['Deal x1 · Blog', '— x2 · x'])
  // Just the first comma separates the name, so the address keeps its own.
  expect(shippingInfo({ shipping_address: 'Receiver, 12 High Street, Lyon' })).toEqual({
    name: 'Receiver',
    address: '12 High Street, Lyon',
    country: 0,
  })
})
