/*
 * Checks what `toQuery` sends for choices made in the real sections of publishers and influencers,
 * so a change to the sections shows up here as well as one to the sending.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { inZone } from '@/core/dates'
import { type Choices, toQuery } from './choices'
import { categoryTree, influencerSections, publisherSections } from './sections'

// The sections read the brand store while they are built, which needs an active Pinia.
beforeEach(() => void setActivePinia(createPinia()))

/**
 * Ticking 21 and 22 takes in all of category 2, so 2 is sent in their place, while 12 is only half
 * of category 1 and goes by itself. It comes first because 'apparel' sorts before 'Beauty'.
 */
const categories = categoryTree([
  { id: 2, name: 'Beauty', children: [{ id: 21 }, { id: 22 }] },
  { id: 1, en_name: 'apparel', children: [{ id: 11 }, { id: 12 }] },
])

test.each<[string, Choices, object]>([
  ['joined', { c_id: [], tag_name: [] }, {}],
  ['joined', { category_id: [21, 22, 12] }, { category_id: [12, 2] }],
  [
    'joined',
    { tag_name: ['CC', 'Attribution', 'wmt_attribution'] },
    { tag_name: ['Amazon', 'Attribution', 'CC', 'wmt_attribution'] },
  ],
  ['joined', { follow_status: ['followed'], group_ids: [1] }, { follow_status: 'followed', group_ids: 1 }],
  ['invited', { group_ids: [1] }, {}],
])('on %s the choices %j ask for %j', (tab, choices, query) => {
  expect(toQuery(publisherSections(tab, categories), choices)).toEqual(query)
})

test('a range is whole days, and a campaign is named with each of its statuses', () => {
  const sections = influencerSections('joined', [], [{ id: 7, name: 'Spring' }])
  // The end is one second before the 7th begins, so all of the 6th is in the range.
  expect(toQuery(sections, { date: ['2024-01-05', '2024-01-06'], campaign_status: ['7:joined'] })).toEqual({
    campaign_status: ['7:joined'],
    start_time: inZone('2024-01-05').unix(),
    end_time: inZone('2024-01-07').unix() - 1,
  })
})
