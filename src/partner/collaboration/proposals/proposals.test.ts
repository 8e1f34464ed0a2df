/*
 * Pins down the rules for proposals: which actions are offered where, which page an action leads
 * to, whose id an address carries, what the rate card fills in, and how shipments, contacts and
 * tasks are read. `proposal` builds a minimal record, so a case names only the fields that matter
 * to it.
 */
import { expect, it } from 'vitest'
import { agreedRights } from '@/shared/collab/details/facts'
import { actionPage, counterParty, proposalActions } from './actions'
import { askedProposalId, completeProposal, shipmentsOf } from './detail/proposal'
import type { ReceivedDetail } from './records'
import { taskAmong } from './tasks'

const proposal = (more: object) => ({ proposal_id: 7, tasks: [], ...more }) as ReceivedDetail
/**
 * One signed and one unsigned file: a single missing signature is enough to make signing due.
 */
const unsigned = { contract_required: 1, contract: { files: [{ my_signed: 1 }, { my_signed: 0 }] } }
const answers = ['accept', 'decline', 'counter']

// The columns are the fields, the list's actions after 'view', and the page's actions. 'Pending
// Partner Signature' comes without a contract here, so the list offers signing and the page
// doesn't.
it.each([
  [{ display_status: 'Pending' }, answers, answers],
  [{ status: 'Applied', rate_card_status: 'Applied' }, ['cancel', 'edit'], answers],
  [{ display_status: 'Sign Required', rate_card_status: 'Sign Required', ...unsigned }, ['sign'], ['sign']],
  [
    { display_status: 'Pending Partner Signature', rate_card_status: 'Pending Partner Signature' },
    ['sign'],
    [],
  ],
  [{ display_status: 'Pending Brand Signature', ...unsigned }, [], []],
  [{}, [], []],
])('%j offers %j in the list and %j on its page', (fields, inList, onPage) => {
  expect(proposalActions(proposal(fields), 'list')).toEqual(['view', ...inList])
  expect(proposalActions(proposal(fields), 'page')).toEqual(onPage)
})

// The first case has no type and gets 'RateCard'. `toEqual` passes over keys that are undefined,
// such as an absent `section`.
it.each([
  [
    'view',
    { display_status: 'Participating' },
    'collab_proposal_detail',
    { type: 'RateCard', section: 'tasks' },
  ],
  ['edit', { collaboration_type: 'Campaign' }, 'proposal_detail', { edit: 1 }],
] as const)('%s on %j leads to %s', (action, fields, name, query) =>
  expect(actionPage(action, proposal(fields))).toEqual({ name, query: { proposal_id: 7, ...query } }),
)

// In the last case `id` is a product's, so no proposal is asked for.
it.each([
  [{ id: '42', type: 'RateCard' }, '42'],
  [{ proposal_id: '42', id: '9', type: 'Campaign' }, '42'],
  [{ id: '9', m_id: '3', type: 'link' }, ''],
])('the address %j asks for "%s"', (query, id) => expect(askedProposalId(query)).toBe(id))

// A flag of 0 and a missing one both withhold the card's rights. The proposal has no models of its
// own, so 'Flat Fee' must reach `models` from the card.
it.each([
  [0, undefined],
  [undefined, undefined],
  [1, { price: 200 }],
])("with enable_content_rights %s the card's rights are %j", (enable_content_rights, rights) => {
  const rate_card = { collaboration_models: ['Flat Fee'], content_rights: { price: 200 } }
  const whole = completeProposal(proposal({ enable_content_rights, rate_card }))
  expect(agreedRights(whole)).toEqual(rights)
  expect(whole.models).toEqual(['Flat Fee'])
})

// Product 11 is found among the free ones; 12 is unknown and keeps its id as the name.
it("names a shipment's products from the proposal, and finds whom to write to", () => {
  const free_products = [{ id: 11, name: 'Bowl', sku: 'B' }]
  expect(
    shipmentsOf(proposal({ free_products, fulfillments: [{ product_ids: ' 11, 12,' }] }))[0]!.product_list,
  ).toEqual([
    { name: 'Bowl', sku: 'B' },
    { name: '12', sku: '' },
  ])
  // Neither '0' nor 0 counts as an id, so the search goes on to the brand's 5.
  expect(counterParty({ m_id: '0', uid: 0 }, { brand: { m_id: 5 } })).toBe(5)
})

// 'Snapchat' isn't among the campaign platforms and becomes 'Other'. The task lacks a deliverable,
// so its format stands in, and the contact comes from the brand.
it.each([
  ['youtube', 'Youtube'],
  ['Xiaohongshu', 'RED'],
  ['Snapchat', 'Other'],
])('the drawer calls %s %s', (platform, name) =>
  expect(taskAmong([{ id: 1, platform, format: 'Reel' }], '1', { brand: { m_id: 5 } }).data).toMatchObject({
    platform: name,
    deliverable: 'Reel',
    brand_uid: 5,
  }),
)
