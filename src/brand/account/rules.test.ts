/*
 * Checks the rules behind the account pages by calling them with plain values, without a page or a
 * server: addresses, limits, permissions, phone steps and the password mask.
 */
import { expect, it } from 'vitest'
import { asFilterNode, toggled } from '@/shared/selectors/permissions'
import { stepBefore } from './login/phoneSteps'
import { withoutMask } from './mail/mailbox'
import { commissionProblem, isLockDate } from './programme/limits'
import { newSiteFault, withScheme } from './siteAddress'
import { entriesOf, mid2scopes } from './users/access'

// The columns are the typed text, what is sent and the fault. 'httpshop.example' starts with http
// but lacks '://', so it still gets a scheme; a host can't hold a space, hence 'format'.
it.each([
  [' httpshop.example ', 'https://httpshop.example', undefined],
  ['http://no site', 'http://no site', 'format'],
  ['www.amazon.de/stores/page', 'https://www.amazon.de/stores/page', 'noStore'],
  ['https://www.amazon.de/stores/Rye/page/1', 'https://www.amazon.de/stores/Rye/page/1', undefined],
])('the address "%s"', (typed, sent, fault) =>
  expect([withScheme(typed), newSiteFault(typed, 'default')]).toEqual([sent, fault]),
)

it.each([
  ['www.amazon.com/shops/rye', undefined],
  ['amazon.com/shops/rye', 'notAmazon'],
  ['www.rye.example', 'notAmazon'],
])('the address "%s" of a store from Kestrom', (typed, fault) =>
  expect(newSiteFault(typed, 'kestrom')).toBe(fault),
)

it('bounds commissions and lock dates', () => {
  expect(['4.9', '5', '100', '100.1', '-5'].filter((rate) => !commissionProblem(rate, '%', 5))).toEqual([
    '5',
    '100',
  ])
  // Both ends are allowed. '30.5', '030' and the empty text already fail the pattern, before the
  // range is looked at.
  expect(['14', '15', '90', '91', '30.5', '030', ''].filter(isLockDate)).toEqual(['15', '90'])
})

it('grants a group with its first child, and takes it with the last', () => {
  const tree = [
    {
      scope: 'group',
      title: '',
      children: [
        { scope: 'a', title: '' },
        { scope: 'b', title: '' },
      ],
    },
  ]
  expect(mid2scopes([{ key: 1, merchantIds: ['7', '8'], scopes: ['b'] }], tree)).toEqual({
    7: ['group', 'b'],
    8: ['group', 'b'],
  })
  const nodes = tree.map(asFilterNode)
  const [a, b] = nodes[0]!.children
  // The inner call takes `a` away and the outer one `b`. The group goes with its last child, while
  // 'other', which isn't in the tree, stays.
  expect(toggled(nodes, toggled(nodes, ['other', 'group', 'a', 'b'], a!, false), b!, false)).toEqual([
    'other',
  ])
  expect(entriesOf({ uid: 1, nickname: '', uname: '', scopes: {} })).toHaveLength(1)
})

it("goes back past the former number's code", () => {
  expect((['newCode', 'newNumber', 'code', 'number'] as const).map(stepBefore)).toEqual([
    'newNumber',
    'number',
    'number',
    undefined,
  ])
})

// The mask has four stars. In '**x**' two are taken from the front, which leaves two to take from
// the end.
it.each([
  ['****x', 'x'],
  ['**x**', 'x'],
  ['***', ''],
  ['pasted', 'pasted'],
])('the mask edited to "%s" leaves "%s"', (edited, left) => expect(withoutMask('****', edited)).toBe(left))
