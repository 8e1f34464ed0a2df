/*
 * Runs sections and choices through `toQuery` and checks what the three request builders make of
 * the result: the normal search, the filtering of an AI result and the streamed search. The quick
 * tags are checked at the end, without a panel.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { categoryTree, toQuery } from '@/brand/partners'
import { collectFilterParams, collectSearchFilter, searchFields } from './fields'
import { channelSections, personSections } from './sections'

beforeEach(() => void setActivePinia(createPinia()))
/**
 * The test below chooses both children, 11 and 12, and expects the request to name their parent
 * alone, as '1'.
 */
const categories = categoryTree([{ id: 1, name: 'Living', children: [{ id: 11 }, { id: 12 }] }])

test("a publisher's filters in the three forms of request", () => {
  const panel = toQuery(channelSections(categories), {
    category_id: [11, 12],
    tag_name: ['Attribution', 'CC'],
    visits: [0, 900],
    follow_status: ['unfollowed'],
    group_ids: [1],
  })
  const shared = { category_id: '1', tag_name: 'Amazon,Attribution,CC', max_monthly_visits: 900 }
  expect(searchFields(panel)).toEqual({
    ...shared,
    min_monthly_visits: 0,
    follow_status: 'unfollowed',
    group_ids: 1,
  })
  // The lower bound of 0 is missing here because both AI forms drop falsy values, while the normal
  // search keeps it.
  expect(collectFilterParams('channel', panel)).toEqual({
    ...shared,
    follow_status: 'unfollowed',
    group_ids: 1,
  })
  // The streamed search has no `follow_status`, and it wants the group as text where the bound
  // stays a number.
  expect(collectSearchFilter('channel', panel)).toEqual({ ...shared, group_ids: '1' })
})

test("an influencer's filters in the three forms of request", () => {
  const panel = toQuery(personSections([], []), {
    platform: ['TikTok'],
    followers: [500, ''],
    campaign_status: ['7:joined'],
  })
  const shared = { platform: 'TikTok', campaign_status: ['7:joined'] }
  // The empty upper bound sends nothing. A single platform is repeated as `followers_platform`,
  // which two platforms, as in the last check, are not.
  expect(searchFields(panel)).toEqual({ ...shared, followers_min: 500, followers_platform: 'TikTok' })
  expect(collectFilterParams('influencer', panel)).toEqual({ ...shared, min_fans: 500, in_all_tab: 1 })
  expect(collectSearchFilter('influencer', panel)).toEqual({ platform: 'TikTok', followers_min: 500 })
  expect(searchFields({ platform: ['TikTok', 'Youtube'] })).toEqual({ platform: 'TikTok,Youtube' })
})

test.each([
  [['followed'], { follow_status: 'followed' }],
  [
    ['amazon_publishers', 'not_invited', 'top_performing'],
    { relationship_status: 'not_invited', quick_search: 'amazon_publishers,top_performing' },
  ],
])('the quick tags %j', (tags, fields) => {
  expect(searchFields({}, tags)).toEqual(fields)
})
