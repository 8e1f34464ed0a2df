/*
 * Holds the two rules for Back to their tables: an undefined `canGoBack` doesn't count as an empty
 * history, and the way to sign-in is stopped only from a named page outside it.
 */
import { expect, it } from 'vitest'
import { leadsToSignIn, leavesApp } from './backRules'

it.each([
  ['login', false, true, true],
  ['dashboard', true, true, true],
  ['dashboard', false, false, true],
  ['dashboard', false, undefined, false],
  ['detail', false, true, false],
])('Back on %s (first page: %s, history: %s) leaves the app: %s', (page, isRoot, canGoBack, leaves) =>
  expect(leavesApp({ page, isRoot, canGoBack })).toBe(leaves),
)

it.each([
  ['dashboard', 'login', true],
  ['login', 'signup', false],
  [undefined, 'login', false],
  ['dashboard', 'detail', false],
])('from %s to %s is stopped while signed in: %s', (from, to, isStopped) =>
  expect(leadsToSignIn(to, from)).toBe(isStopped),
)
