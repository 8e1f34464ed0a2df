/*
 * Pins down the rules of collaborations between brands and creators: what a request needs, what a
 * status offers, and how platforms, terms and contracts are read. Many cases use the mixed forms
 * in which the same field can arrive, such as a list, JSON text or words between commas.
 */
import { expect, it, vi } from 'vitest'
import { standardContractsFor } from './contracts'
import { fittingPills } from './pills'
import { platformGroups, platformItems } from './platforms'
import { readProposal } from './records'
import { needing } from './requests'
import { collabAttentionChips, revisionChancesLeft, taskActionKey } from './status'
import { addressText, sortCollabModels } from './terms'

// The first gap decides the message: a blank `uid` comes before the empty deliverables, and the
// models before them too. An id of 0 counts as given, while a key that is there but undefined
// counts as missing.
it.each([
  [{ uid: '', deliverables: [] }, 'Unable to complete'],
  [{ id: 0, collaboration_models: [], deliverables: [] }, 'Collaboration Model'],
  [{ collaboration_models: ['CPAi'], deliverables: undefined }, 'Deliverable'],
])('refuses %j without asking', async (needed, words) => {
  // A spy in place of the request, to show that nothing is sent.
  const send = vi.fn()
  expect(await needing(needed, send)).toMatchObject({ code: -1, message: expect.stringContaining(words) })
  expect(send).not.toHaveBeenCalled()
})

// Known models have a fixed order of their own; "Gift" goes last although it came second.
it('puts unknown models last', () =>
  expect(sortCollabModels(['CPAi', 'Gift', 'Flat Fee', 'Free Sample'])).toEqual([
    'Flat Fee',
    'Free Sample',
    'CPAi',
    'Gift',
  ]))

// A chip can come from the rate card's status or from the list. Known entries get a short label,
// unknown ones keep their words and blank ones are dropped.
it.each([
  [{ collaboration_type: 'RateCard', display_status: '', rate_card_status: 'Payment Required' }, ['Pay']],
  [
    { display_status: 'Sign Required', need_attention_chips: ['Add Tracking Code', 'Other', ''] },
    ['Tracking', 'Other'],
  ],
  [{ display_status: 'Completed', need_attention_chips: [] }, []],
])('the chips of %j', (proposal, labels) =>
  expect(collabAttentionChips(proposal).map(({ label }) => label)).toEqual(labels),
)

// The draft's number goes before the proposal's and never falls below zero, so -3 gives 0 despite
// the 2. A blank counts as not given, and the default then depends on the type.
it.each([
  [{ draft: { revision_chance_left: -3 }, revision_chance_left: 2 }, 'Influencer', 0],
  [{ revision_chance_left: '0' }, 'Influencer', 0],
  [{ revision_chance_left: '' }, 'Influencer', 2],
  [{}, 'Publisher', 1],
])('the revision chances of %j', (proposal, type, left) =>
  expect(revisionChancesLeft(proposal, type)).toBe(left),
)

// Three pills of 50 would take 150 of 160, yet two are shown, so more than bare widths is counted.
// One is shown even where it doesn't fit.
it.each([
  [[50, 50], 103, 2],
  [[50, 50, 50, 50], 160, 2],
  [[300, 50], 200, 1],
])('of pills %j a line of %i shows %i', (widths, room, count) =>
  expect(fittingPills(widths, room)).toBe(count),
)

it('shows a platform by an account that opens, and in the table by those with followers', () => {
  const entries = [
    { platform: 'Instagram', fans: 900 },
    { type: 'instagram', followers: '20', host: 'a.example' },
    { platform: 'instagram' },
    { platform: 'x' },
  ]
  // Letter case and the field that holds the name make no difference, so three entries form one
  // group. It shows 20 fans, from the entry with a host, not the larger 900.
  expect(platformGroups(entries)).toMatchObject([{ fans: 20, group: { length: 3 } }, { platform: 'x' }])
  // The Instagram entry without followers gives way to those with some; the two forms of X,
  // neither with followers, leave a single item.
  expect(platformItems([...entries, 'X']).map(({ fans }) => fans)).toEqual([900, 20, 0])
})

it('reads an address and models in each of their forms', () => {
  const place = {
    name: 'Ida',
    address_1: '1 Quay',
    province: 'Munster',
    postal_code: 'T12',
    country: 'Ireland',
  }
  expect(addressText(place)).toBe('Ida, 1 Quay, Munster, T12, Ireland')
  // The cast lets through forms that the declared type rules out.
  const models = (collaboration_models: unknown) =>
    readProposal({ collaboration_models: collaboration_models as string[] }).collaboration_models
  // Undefined stays undefined rather than turning into an empty list.
  expect([models(['CPAi']), models('["Flat Fee"]'), models('Flat Fee, CPAi'), models(undefined)]).toEqual([
    ['CPAi'],
    ['Flat Fee'],
    ['Flat Fee', 'CPAi'],
    undefined,
  ])
})

// The task's own status is the same in both cases; the proposal's decides.
it.each([
  ['Participating', 'COLLAB_UPDATE_POST'],
  ['Completed', undefined],
])('a completed task of a %s proposal offers %s', (rate_card_status, key) =>
  expect(taskActionKey({ status: 'completed', rate_card_status })).toBe(key),
)

// A price of "0" buys no content rights. CPAi alone gets the free sample contract.
it.each([
  [{ models: 'Free Sample, Flat Fee', content_rights_price: '0' }, ['FlatFee', 'FreeSample']],
  [{ collaboration_models: '["Flat Fee"]', content_rights: { enabled: true } }, ['FlatFee_ContentRights']],
  [{ collaboration_models: ['CPAi'] }, ['FreeSample']],
])('the standard contracts of %j', (proposal, names) =>
  expect(standardContractsFor(proposal).map(({ file_name }) => file_name)).toEqual(
    names.map((name) => `Standard_${name}_Contract.docx`),
  ),
)
