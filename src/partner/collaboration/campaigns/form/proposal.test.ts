/*
 * Checks the proposal form's rules against one campaign with one task, one free product and custom
 * coupons. The base is a saved proposal that passes every check; most tables lay small changes
 * over it or over a blank coupon and name the fields that must then be wrong. The clock is faked
 * for each test, because the open days depend on today.
 */
import { mapValues, merge, pickBy } from 'es-toolkit'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { byPath } from '@/shared/forms/problems'
import type { OwnProposal, PartnerCampaign } from '../records'
import { t } from '../texts'
import { cleanAmount, couponProblems, couponValues } from './coupon'
import { openDays, proposalOf, proposalProblems, proposalValues } from './proposal'

/**
 * Months count from 0, so 2 is March, and the division turns milliseconds into the seconds that
 * the records use. Noon lies twelve hours from either midnight, which leaves room for a shift
 * between time zones.
 */
const noon = (day: number) => new Date(2030, 2, day, 12).getTime() / 1000
/**
 * The draft may be promised for March 1 to 10 and the post for March 5 to 20, so the windows
 * overlap and the order of draft and post matters.
 */
const campaign = {
  id: 7,
  cps_type: 'percent',
  is_custom_coupon: 1,
  is_coupon_attribution: 1,
  product_list: [{ id: 5, is_free_product: 1 }],
  task_list: [
    {
      id: 70,
      platform: ['X'],
      deadline_review_start: noon(1),
      deadline_review_end: noon(10),
      deadline_post_start: noon(5),
      deadline_post_end: noon(20),
    },
  ],
} as unknown as PartnerCampaign
/**
 * Both deadlines equal the ends of their windows. Sending the form again must therefore give noon
 * and not the end of the day.
 */
const task = { task_id: 70, platform: 'X', deadline_for_review: noon(10), deadline_for_post: noon(20) }
/**
 * The price and the sample start ticked, while the empty cps_amount leaves CPS unticked.
 */
const sent = {
  tasks: [task],
  price_money_amount: '49.50',
  cps_amount: '',
  price_free_product_list: '5',
  shipping_address_id: 9,
} as OwnProposal
// The fake clock takes milliseconds, hence the factor of 1000.
beforeEach(() => void vi.useFakeTimers({ now: noon(1) * 1000 }))
afterEach(() => void vi.useRealTimers())

/**
 * merge writes into its first argument and goes through arrays place by place, so a case can
 * change one field of a task. Each call builds new values, which keeps the cases apart.
 */
const changed = (changes: object) => merge(proposalValues(campaign, sent), changes)

// March 11 is one day after the review window, and March 4 is both before the post window and
// before the draft. The amount "." isn't a number and "0" isn't positive; 100 percent is still
// allowed, 100.01 is not.
it.each([
  [{}, []],
  [{ tasks: [{ isTaken: false }] }, ['tasks']],
  [
    { tasks: [{ platform: 'TikTok', review: '2030-03-11', post: '2030-03-04' }] },
    ['tasks.0.platform', 'tasks.0.review', 'tasks.0.post'],
  ],
  [{ pay: { price: { isOn: false }, samples: { isOn: false } } }, ['pay']],
  [{ pay: { price: { amount: '.' }, gift: { isOn: true, amount: '0' } } }, ['pay.price', 'pay.gift']],
  [
    { pay: { cps: { isOn: true, amount: '100.01' }, samples: { address: '' } } },
    ['pay.cps', 'pay.samples.address'],
  ],
  [{ pay: { cps: { isOn: true, amount: '100' } } }, []],
])('with %j these are wrong: %j', (changes, wrong) => {
  const found = byPath(proposalProblems(changed(changes), campaign))
  expect(found.flatMap(([path, problem]) => (problem ? path : []))).toEqual(wrong)
})

// In turn: before the window, inside it, past the start of the post window, held back by the
// draft's day, and after the window, where its last day stays open.
it.each([
  ['2030-02-01', 'review', null, '2030-03-01'],
  ['2030-03-08', 'review', null, '2030-03-08'],
  ['2030-03-08', 'post', null, '2030-03-08'],
  ['2030-03-02', 'post', '2030-03-10', '2030-03-10'],
  ['2030-03-12', 'review', null, '2030-03-10'],
] as const)('on %s the first open day for the %s, with a draft on %s, is %s', (today, kind, draft, first) => {
  vi.setSystemTime(`${today}T12:00`)
  expect(openDays(campaign.task_list![0]!, kind, draft)[0]).toBe(first)
})

it('sends only what is ticked, and no deadline after its window', () => {
  // The typed CPS amount of 5 was never ticked, so it must not be sent. toEqual ignores keys that
  // are undefined, which is why they aren't listed below.
  const values = changed({ pay: { cps: { amount: '5' }, samples: { isOn: false } } })
  expect(proposalOf(values, campaign, 3)).toEqual({
    ...{ campaign_id: 7, proposal_id: 3, tasks: [task], proposal_price: '49.50' },
    ...{ product_ids: [], apply_content: '', media_kit: '' },
  })
})

it.each([
  [{}, {}],
  [{ discount: '5' }, { code: 'CAMPAIGN_APPLY_STEP1_RULE10' }],
  [{ code: 'A' }, { discount: 'CAMPAIGN_APPLY_STEP1_RULE11' }],
  [{ code: 'A', discount: '100' }, {}],
  [{ code: 'A', discount: '0.5' }, { discount: 'CAMPAIGN_APPLY_STEP1_RULE12' }],
  [{ code: 'A', discount: '101' }, { discount: 'CAMPAIGN_APPLY_STEP1_RULE12' }],
  [{ code: 'A', discount: ' ', type: 'flat_amount' }, { discount: 'CAMPAIGN_APPLY_STEP1_RULE11' }],
  [{ code: 'A', discount: '5', isAttributed: true }, { commission: 'CAMPAIGN_APPLY_STEP1_RULE11' }],
] as const)('the coupon %j: %j', (fields, wrong) => {
  // A blank coupon gives undefined, which the spread turns into an empty object; pickBy then drops
  // the checks that passed.
  const problems = couponProblems({ ...couponValues(), ...fields }, campaign)
  expect(pickBy({ ...problems }, Boolean)).toEqual(mapValues(wrong, (key) => t(key)))
})

it('keeps an amount unsigned, with one point and two decimals', () => {
  expect(['12.345', '1.2.3', 'a1b2.c3', '-3.2', '1,000.5', '.5', '5.'].map(cleanAmount).join(' ')).toBe(
    '12.34 1.23 12.3 3.2 1000.5 .5 5.',
  )
})
