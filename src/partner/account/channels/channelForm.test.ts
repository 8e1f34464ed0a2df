/*
 * Checks the way of a channel from record to form values and on to the request bodies, along with
 * the judging of addresses and tags. Most cases name just the fields that matter, and the helpers
 * `values` and `stored` fill in the rest.
 */
import { expect, it } from 'vitest'
import {
  type ChannelValues,
  addressProblem,
  categoryDisplayPaths,
  cleanTags,
  createBody,
  newChannel,
  storedChannel,
  updateBody,
} from './channelForm'
import type { ChannelRecord } from './channels.api'

/**
 * One parent with a child and one without, which is enough to tell "everything" from a narrower
 * choice.
 */
const categories = [
  { id: 1, en_title: 'Beauty', children: [{ id: 11, en_title: 'Hair' }] },
  { id: 2, en_title: 'Pets' },
]
const values = (more: Partial<ChannelValues>) => ({ ...newChannel('WEBSITE'), partnerType: 3, ...more })
/**
 * The cast lets a case leave out record fields that the form doesn't need.
 */
const stored = (more: Partial<ChannelRecord>) =>
  storedChannel(
    { property_type: 'SOCIAL_NETWORK', c_name: '', host: '', ...more } as ChannelRecord,
    categories,
  )

// Both parents without a child count as everything, so no ids are sent: '' when creating,
// undefined when updating. Adding child 11 narrows Beauty to Hair, and the ids are sent again.
it.each([
  [['1', '2'], 1, '', undefined, ['Beauty', 'Pets']],
  [['1', '11', '2'], 0, '1,11,2', '1,11,2', ['Beauty > Hair', 'Pets']],
  [['2'], 0, '2', '2', ['Pets']],
])('sends and shows the categories %j', (chosen, is_all_promotable, created, updated, paths) => {
  const form = values({ categories: chosen })
  expect(createBody(form, categories)).toMatchObject({ is_all_promotable, category_ids: created })
  expect(updateBody(7, form, categories)).toMatchObject({ id: 7, is_all_promotable, category_ids: updated })
  expect(categoryDisplayPaths(categories, chosen)).toEqual(paths)
})

// The host's letters become small while the path keeps its capitals. A social network sends no
// partner type even though `values` sets 3.
it.each<[Partial<ChannelValues>, object]>([
  [
    { host: ' https://Porch.example/Notes ', tags: ['a', 'b'] },
    { host: 'https://porch.example/Notes', type: '', platform: 'ios', partner_type_id: 3, tags: 'a,b' },
  ],
  [
    { kind: 'SOCIAL_NETWORK', network: 'youtube' },
    { property_type: 'SOCIAL_NETWORK', type: 'Youtube', partner_type_id: null, tags: '' },
  ],
  [{ kind: 'SOCIAL_NETWORK', network: 'twitter' }, { type: 'X' }],
  [
    { kind: 'MOBILE', platform: 'android' },
    { property_type: 'MOBILE', platform: 'android', type: '' },
  ],
])('creates %j', (form, body) => {
  expect(createBody(values(form), categories)).toMatchObject(body)
})

// The capital in X.com stays, as an update only trims the address. `is_all_promotable` outweighs
// the stored '2': the form gets both parents, which again counts as everything.
it('sends a stored channel back as it came, without a list of tags that it never had', () => {
  const form = stored({
    host: 'https://X.com/Ida',
    is_all_promotable: 1,
    c_category_ids: '2',
    customer_reach: [4],
  })
  expect(updateBody(7, form, categories)).toMatchObject({
    host: 'https://X.com/Ida',
    is_all_promotable: 1,
    tags: undefined,
    customer_reach: [4],
  })
})

// An address has to fit the channel's own network or app store, start with the link itself and
// include the protocol.
it.each<[Partial<ChannelRecord>, boolean]>([
  [{ c_name: 'X', host: 'https://x.com/ida' }, true],
  [{ c_name: 'Wechat', host: 'https://www.wechat.com/ida' }, true],
  [{ c_name: 'Instagram', host: 'https://www.facebook.com/ida' }, false],
  [{ property_type: 'MOBILE', c_name: 'ios', host: 'https://apps.apple.com/app/id1' }, true],
  [{ property_type: 'MOBILE', c_name: 'ios', host: 'see https://apps.apple.com/app/id1' }, false],
  [{ property_type: 'MOBILE', c_name: 'android', host: 'https://apps.apple.com/app/id1' }, false],
  [{ property_type: 'WEBSITE', host: 'porch.example' }, false],
])('judges the address of %j', (channel, isSound) => {
  // `addressProblem` returns an empty text for a good address.
  expect(!addressProblem(stored(channel))).toBe(isSound)
})

it('keeps each tag once', () => {
  expect(cleanTags([' ', 'tea', ' tea '])).toEqual(['tea'])
})
