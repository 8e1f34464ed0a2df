/*
 * Checks a rate card's way from its stored form to the form's values, problems and payload, and
 * the options that deliverables are chosen from. `opened` lays a case's fields over a valid card,
 * so an expected problem is due to those fields alone.
 */
import { expect, it } from 'vitest'
import type { RateCard } from '@/shared/collab/records'
import { byPath } from '@/shared/forms/problems'
import { cardPayload, cardProblems, valuesOf } from './card'
import { buildOptionGroups, deliverableGroupsFor, editorChannel } from './options'

const offer = { channel_id: 5, deliverable: 'Deal', price: 10 }
const address = {
  country_id: 1,
  full_name: 'I',
  phone: '1',
  address1: 'a',
  city: 'c',
  state: 's',
  zip_code: 'z',
}
/**
 * With no options and no channels the stored ids are kept as they are: channel 5 and category 100
 * stay, though nothing matches them.
 */
const opened = (card: Partial<RateCard>) =>
  valuesOf(
    { id: 1, collaboration_models: ['Flat Fee'], deliverables: [offer], category_ids: [100], ...card },
    {},
    [],
  )

// Undefined means no problem. A range from 0 to 0 passes, and '10' to '5' fails only because both
// are read as numbers; as text '10' would sort before '5'. A price of 0 passes for 'CPAi' but not
// for 'Flat Fee', and a blank state leaves an address incomplete.
it.each<[Partial<RateCard>, string | undefined]>([
  [{ collaboration_models: [], category_ids: [] }, 'models'],
  [{ collaboration_models: ['CPAi'], cps_rate_min: 5 }, 'rates'],
  [{ collaboration_models: ['CPAi'], cps_rate_min: '10', cps_rate_max: '5' }, 'rates'],
  [
    {
      collaboration_models: ['CPAi'],
      cps_rate_min: 0,
      cps_rate_max: 0,
      deliverables: [{ ...offer, price: 0 }],
    },
    undefined,
  ],
  [{ collaboration_models: ['Free Sample'], shipping_address: { ...address, state: ' ' } }, 'address'],
  [{ collaboration_models: ['Free Sample'], shipping_address: address }, undefined],
  [{ deliverables: [offer, { ...offer, price: 0 }] }, 'rows.1.price'],
  [{ deliverables: [] }, 'rows.0.channel_id'],
  [{ category_ids: [] }, 'categoryIds'],
  [{ content_rights: { price: 5, channels: ['Print'] } }, 'rights.duration'],
  [{ content_rights: { price: 0, duration: 0, channels: ['Print'] } }, undefined],
])('the first problem of %j is %s', (card, path) =>
  expect(byPath(cardProblems(opened(card))).find(([, problem]) => problem)?.[0]).toBe(path),
)

// 'Podcast' isn't on offer and reopens as a custom deliverable under that name; 'Link in bio' is
// on offer and stays. All three are sent under the name the partner sees.
it.each([
  [{ deliverable: 'Custom', custom_name: 'Live hour' }, 'Custom', 'Live hour'],
  [{ deliverable: 'Podcast' }, 'Custom', 'Podcast'],
  [{ deliverable: 'Link in bio' }, 'Link in bio', 'Link in bio'],
])('%j reopens as %s and is sent as %s', (stored, shown, sent) => {
  const values = opened({ deliverables: [{ ...offer, ...stored }] })
  expect([values.rows[0]!.deliverable, cardPayload(values).deliverables![0]!.deliverable]).toEqual([
    shown,
    sent,
  ])
})

// The address belongs to 'Free Sample' and the rates to 'CPAi', neither of which is chosen.
// `toEqual` passes over keys that are undefined.
it('sends nothing of a model that is not chosen', () =>
  expect(cardPayload(opened({ shipping_address: address, cps_rate_min: 1, cps_rate_max: 2 }))).toEqual({
    id: 1,
    collaboration_models: ['Flat Fee'],
    deliverables: [offer],
    category_ids: [100],
    case_text: '',
  }))

// Options may come as a list or as JSON text. Loose entries gather under 'Own', and those that
// name nothing, such as `true`, are dropped. Whole-number keys are read in ascending order, so 2
// stands before 10. The usual groups return when nothing is readable, but not for a group that is
// given and empty.
it.each([
  [['A', { value: 'B', label: 'Bee' }, { name: 'x' }, { value: {} }, true], 'Own: A=A B=Bee x=x'],
  ['{"10":"Last","2":"First"}', 'Own: First=First Last=Last'],
  [['A', { group: 'YouTube', items: '["Film"]' }, { items: [7] }], 'YouTube: Film=Film,Own: 7=7'],
  [[{ group: 'YouTube', items: [] }], ''],
  [[true], 'Usual: '],
  ['[broken', 'Usual: '],
])('the option groups of %j', (given, written) => {
  const groups = buildOptionGroups(given, [{ group: 'Usual', items: [] }], 'Own')
  expect(
    groups
      .map(
        ({ group, items }) => `${group}: ${items.map(({ value, label }) => `${value}=${label}`).join(' ')}`,
      )
      .join(),
  ).toBe(written)
})

it.each([
  [{ host: 'https://www.X.com/me' }, ['Instagram', 6]],
  [{ host: 'netflix.com' }, ['Publisher', 1]],
  [{ host: 'blog.example/instagram.com' }, ['Publisher', 1]],
  [{ host: 'x.com', property_type: 'MOBILE' }, ['Publisher', 7]],
])('the channel %j gets its own deliverables', (channel, found) => {
  // The second channel is there to be passed over: the last argument asks for channel 1.
  const groups = deliverableGroupsFor({}, [editorChannel({ id: 1, ...channel }), editorChannel({ id: 2 })], 1)
  expect([groups[0]!.group, groups.length]).toEqual(found)
})

it('reopens on its channel, though the list writes the id as text', () => {
  const card = { id: 1, deliverables: [{ ...offer, channel_id: '5' }] }
  // The result must be the channel's number 5 and not the stored '5', which `toBe` tells apart.
  expect(valuesOf(card, {}, [editorChannel({ id: 5 })]).rows[0]!.channel_id).toBe(5)
})
